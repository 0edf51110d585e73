/*
 * Plays a single rocket from launcher to target. _Animate records the impact, moves the camera and
 * applies the action, so the outcome is known before the rocket is fired, but the damage is shown
 * only after its flight. The launcher's icons and the state of the continent are updated at the
 * very end.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A launcher fires one rocket. All players see it, even with fog.</summary>
public sealed class RocketAttackActionViewController : ActionViewController
{
    private const float AIM_SECONDS = 0.3f, FLIGHT_SECONDS = 1.5f, SMOKE_SECONDS = 1.5f;

    private static readonly SoundClip launchAudioClip = ActionStage.Sound("ROCKETS");

    private RocketAttackAction Move => (RocketAttackAction)Action;

    /// <summary>
    /// Seeing either end of the flight is enough.
    /// </summary>
    public override bool IsVisible(Game game, Player? playerPov) =>
        Move.GetNation(game).IsVisible(playerPov) || Move.GetTarget(game).IsVisible(playerPov);

    public override void Preview(RunParameters runParameters) =>
        runParameters.mapViewController.GetNationViewController(Move.targetId)!.UpdateIcons();

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Nation nation = Move.GetNation(Game);
        Player player = Move.GetActionOrigin(Game)!;
        // Has to precede ExecuteAction, since the impact keeps the target's old owner.
        var impact = new Impact(Stage, Move.GetTarget(Game), player);
        yield return _MoveCamera(runParameters, nation);
        ExecuteAction(Game);
        impact.Outcome = Move.Outcome;

        Stage.Light(nation, impact.Target);
        Stage.Mark(impact.Target, TerritoryMarkType.TARGET);
        Gun rocketGo = Stage.Add(new Gun { Owner = player, Picture = CardType.ROCKETS.GetSprite() }, Stage.PlaceOf(nation));
        rocketGo.Aim(impact.Place);
        yield return Wait.Seconds(AIM_SECONDS);

        rocketGo.Fire(impact.Place);
        ActionStage.Play(launchAudioClip);
        Stage.Add(new Missile
        {
            Owner = player, Picture = "Rocket", Size = 250, Target = impact.Place, Seconds = FLIGHT_SECONDS, Height = 420,
            Pace = Missile.FALLING,
        }, rocketGo.cannonTip);
        Stage.Shake(magnitude: 1);
        // Matches the missile's flight time, so the explosion doesn't come early or late.
        yield return Wait.Seconds(FLIGHT_SECONDS);

        impact.Explode();
        Stage.Shake(magnitude: 3);
        // Starts the number without waiting, so that the damage appears and the launcher
        // disappears while it is shown.
        Routine losses = impact.ShowLosses();
        impact.ShowDamage();
        rocketGo.Hide();
        // Only a failed attack waits for the number to finish before the smoke time starts;
        // otherwise the two overlap.
        if (Move.Failed)
            yield return losses;
        yield return Wait.Seconds(SMOKE_SECONDS);
        Stage.ViewOf(nation).UpdateIcons();   // the launcher has one rocket less, even if a bunker has absorbed it
        impact.Settle();
    }
}
