using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Waits while the player reads the panel at the start of a round.</summary>
public sealed class TutorialStartTurnNode : TutorialNode
{
    private const float SPEAKING_DELAY = 0.15f;

    public TutorialStartTurnNode() => widgetSpokenOf = match => match.startTurnViewController.Sheet;

    protected override IEnumerator Run()
    {
        // The player may have switched the panel off. Then the round starts without it.
        yield return Wait.Until(() => Match.startTurnViewController.IsOpen || !Match.Opening.IsRunning);
        yield return Wait.Seconds(SPEAKING_DELAY);
        LetGeneralSpeak();
        yield return Wait.While(() => Match.startTurnViewController.IsOpen || General.IsVisible());
    }
}
