/*
 * Replaces the inherited landing with a shot whose outcome decides what follows: only a conquest
 * is animated and has its connections redrawn after the pause.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A sniper shoots the general of a territory.</summary>
public sealed class KillTheGeneralActionViewController : BadgeViewController<KillTheGeneralAction>
{
    private const float PAUSE = 1;

    private static readonly SoundClip shootAudioClip = ActionStage.Sound("SHOOT"), bloodAudioClip = ActionStage.Sound("BLOOD");

    protected override float Zoom => 1;

    protected override (Sprite? Picture, int Count) Brings => (null, 0);

    protected override IEnumerator _Land()
    {
        // Created before the action is applied, so that it starts from the match as it was before
        // the shot.
        var stakes = new Stakes(Game, Target, Actor);
        ActionStage.Play(shootAudioClip);
        ActionStage.Play(bloodAudioClip);
        Stage.Leave(new SniperShot(), View.GetTroopPosition());
        ExecuteAction(Game);
        View.UpdateAll();
        // Read only after ExecuteAction, since the outcome is a result of applying the action.
        DamageOutcome outcome = Move.Outcome!;
        if (outcome.conquest)
            View.AnimateConquest(Stage.Parameters, fromConquest: null, newOwner: null, outcome.defender);
        yield return Wait.Seconds(PAUSE);

        if (outcome.conquest)
            View.UpdateConnections();
        stakes.TellOfLostContinent();
    }
}
