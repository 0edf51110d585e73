using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Lets the player read what a new round brings.</summary>
public sealed class TutorialStartTurnNode : TutorialNode
{
    private const float SPEAKING_DELAY = 0.15f;

    public TutorialStartTurnNode() => widgetSpokenOf = match => match.startTurnViewController.Sheet;

    protected override IEnumerator Run()
    {
        // The round opens without its panel where that is switched off.
        yield return Wait.Until(() => Match.startTurnViewController.IsOpen || !Match.RoundStartAnimating);
        yield return Wait.Seconds(SPEAKING_DELAY);
        LetGeneralSpeak();
        yield return Wait.While(() => Match.startTurnViewController.IsOpen || General.IsVisible());
    }
}
