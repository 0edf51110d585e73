namespace EmberAndOath.Client;

/// <summary>Hands a text to whatever the player sends messages with.</summary>
public interface IShareSheet
{
    /// <summary>Nothing opens: the text is only ready to be pasted, and the player must be told so.</summary>
    bool OnlyCopies { get; }

    void Share(string text);
}

/// <summary>A desktop has no sheet for sharing.</summary>
public sealed class ClipboardSharing : IShareSheet
{
    public bool OnlyCopies => true;

    public void Share(string text) => TextControl.Clipboard = text;
}
