namespace EmberAndOath.Client;

/// <summary>Shows web pages outside the game.</summary>
public interface IBrowser
{
    /// <summary>Opens secure web addresses. Anything else is refused: texts that others wrote lead here too.</summary>
    void Open(string address);

    /// <summary>Begins a mail in the player's own program; without an address nothing happens.</summary>
    void WriteMail(string address, string body);
}

/// <summary>The browser that the player's system opens pages with.</summary>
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
