namespace EmberAndOath.Client;

/// <summary>The bar below a replay: where it stands, and the buttons that move it.</summary>
public sealed class ReplayView : View
{
    public Seal playButton = null!, pauseButton = null!;
    public RoundButton previousButton = null!, nextButton = null!;
    public Caption roundLabel = null!;
    public ReplayTrack track = null!;
    public DropDown speed = null!;

    public void Show(bool isRunning, int attackRound, int position, int rounds)
    {
        playButton.Active = !isRunning;
        pauseButton.Active = isRunning;
        playButton.Interactable = nextButton.Interactable = position < rounds;
        roundLabel.Text = Localization.Say(LocKey.ROUND, attackRound);
        track.Progress = (position, rounds);
    }
}
