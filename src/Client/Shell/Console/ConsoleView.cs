namespace EmberAndOath.Client;

/// <summary>What the console said so far, and the line to type the next command in.</summary>
internal sealed class ConsoleView : View
{
    private const float BOTTOM = 0.01f;

    public ScrollView scrollRect = null!;
    public Label outputLabel = null!;
    public CommandLine commandInput = null!;

    /// <summary>Whether the newest line is in sight, so that a newer one should be, too.</summary>
    public bool IsAtBottom => scrollRect.Range.Y <= 0 || scrollRect.VerticalPosition <= BOTTOM;

    public void ScrollToBottom() => scrollRect.VerticalPosition = 0;
}
