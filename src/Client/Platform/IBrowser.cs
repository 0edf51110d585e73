namespace EmberAndOath.Client;

/// <summary>Shows web pages outside the game.</summary>
public interface IBrowser
{
    /// <summary>Opens https addresses only, because some addresses come from texts of other players.</summary>
    void Open(string address);

    /// <summary>Opens a new mail in the player's mail program. Does nothing when the address is empty.</summary>
    void WriteMail(string address, string body);
}

/// <summary>Uses the default browser of the operating system.</summary>
public sealed class SystemBrowser(Action<Uri>? open = null) : IBrowser
{
    private readonly Action<Uri> open = open ?? Desktop.OpenPage;

    public void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? page) && page.Scheme == Uri.UriSchemeHttps)
            open(page);
        else
            Log.Warning("Refused to open something that is no secure web address");
    }

    public void WriteMail(string address, string body)
    {
        if (address.Length > 0)
            open(new Uri($"mailto:{address}?body={Uri.EscapeDataString(body)}"));
    }
}
