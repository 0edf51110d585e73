namespace EmberAndOath.Client;

/// <summary>Offers the player's other apps to send a text.</summary>
public interface IShareSheet
{
    /// <summary>True when the text is only copied to the clipboard. As nothing opens then, the player must be told.</summary>
    bool OnlyCopies { get; }

    void Share(string text);
}

/// <summary>For desktops, which have no share sheet.</summary>
public sealed class ClipboardSharing : IShareSheet
{
    public bool OnlyCopies => true;

    public void Share(string text) => TextControl.Clipboard = text;
}
