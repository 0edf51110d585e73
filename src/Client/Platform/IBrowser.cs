namespace EmberAndOath.Client;

/// <summary>Shows web pages outside the game.</summary>
public interface IBrowser
{
    /// <summary>Opens secure web addresses. Anything else is refused: texts that others wrote lead here too.</summary>
    void Open(string address);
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
}
