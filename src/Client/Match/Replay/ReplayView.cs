namespace EmberAndOath.Client;

/// <summary>The bar below a replay: the current round, and the buttons that control the replay.</summary>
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
        playButton.Interactable = position < rounds;
        nextButton.Interactable = position < rounds;
        roundLabel.Text = Localization.Say(LocKey.ROUND, attackRound);
        track.Progress = (position, rounds);
    }
}
