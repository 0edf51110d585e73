namespace EmberAndOath.Client;

/// <summary>What the console said so far, and the line to type the next command in.</summary>
public sealed class ConsoleView : View
{
    private const float BOTTOM = 0.01f;

    public ScrollView scrollRect = null!;
    public Label outputLabel = null!;
    public TextField commandInput = null!;

    private bool followsOutput;

    /// <summary>The newest line stays in sight unless the player has scrolled away from it.</summary>
    public void Write(string text)
    {
        followsOutput = scrollRect.Range.Y <= 0 || scrollRect.VerticalPosition <= BOTTOM;
        outputLabel.Text = text;
    }

    /// <summary>For the label, which finds its new height some time after it got its text.</summary>
    public sealed class Follower(ConsoleView view) : Component
    {
        protected override void OnResized()
        {
            if (view.followsOutput)
                view.scrollRect.VerticalPosition = 0;
        }
    }
}
