namespace EmberAndOath.Client;

/// <summary>The console's output, and the text field for the next command.</summary>
public sealed class ConsoleView : View
{
    private const float BOTTOM = 0.01f;

    public ScrollView scrollRect = null!;
    public Label outputLabel = null!;
    public TextField commandInput = null!;

    private bool followsOutput;

    /// <summary>Keeps the newest line visible, unless the player has scrolled away from it.</summary>
    public void Write(string text)
    {
        followsOutput = scrollRect.Range.Y <= 0 || scrollRect.VerticalPosition <= BOTTOM;
        outputLabel.Text = text;
    }

    /// <summary>Scrolls when the label gets its new height, which is later than its text.</summary>
    public sealed class Follower(ConsoleView view) : Component
    {
        protected override void OnResized()
        {
            if (view.followsOutput)
                view.scrollRect.VerticalPosition = 0;
        }
    }
}
