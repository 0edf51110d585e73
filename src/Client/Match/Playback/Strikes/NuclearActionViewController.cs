/*
 * Plays a nuclear strike with one impact for the target and one for each indirect target. Prepare
 * creates them before the action is applied, and _Strike fills in their outcomes afterwards. Once
 * the bomb has hit, the damage and then the losses appear in steps, and all impacts are settled
 * when the plane has left.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A bomber drops a nuclear bomb, which hits a territory and its neighbours.</summary>
public sealed class NuclearActionViewController : AirStrikeViewController<NuclearAction>
{
    private const float AIM_SECONDS = 0.7f, WAVE_SECONDS = 0.5f, CLOUD_SECONDS = 2;

    private static readonly SoundClip sirenAudioClip = ActionStage.Sound("SIREN"), explosionAudioClip = ActionStage.Sound("EXPLOSION");

    private Impact impact = null!;
    private List<Impact> neighbours = [];

    protected override string PlanePicture => "Bomber";

    protected override bool IsShotDown => Move.Failed;

    protected override bool IsShown => base.IsShown || IsOfLocalTeam;

    /// <summary>
    /// It is enough to see one neighbour of the target, since the blast reaches beyond the target
    /// itself.
    /// </summary>
    public override bool IsVisible(Game game, Player? playerPov) =>
        base.IsVisible(game, playerPov) || Move.GetTarget(game).ConnectingNations.Exists(neighbour => neighbour.IsVisible(playerPov));

    protected override void Prepare()
    {
        impact = new Impact(Stage, Target, Actor);
        neighbours = Game.Map.GetNations(Move.indirectTargetIds).ConvertAll(neighbour => new Impact(Stage, neighbour, Actor));
        ActionStage.Play(sirenAudioClip);
        Stage.Add(new Sky()).RedAlert(impact.Place);
    }

    protected override IEnumerator _Strike()
    {
        impact.Outcome = Move.Outcome;
        // Outcomes are matched by position, so the neighbours must stay in the order of the
        // action's indirect outcomes. A neighbour left over would keep a null outcome and show no
        // damage.
        foreach ((Impact neighbour, DamageOutcome outcome) in neighbours.Zip(Move.IndirectOutcomes))
            neighbour.Outcome = outcome;
        List<Impact> all = [impact, .. neighbours];
        yield return Wait.Seconds(AIM_SECONDS);
        // Uses _Drop instead of _Bomb, because _Bomb shows the damage of a single impact at once.
        // _Drop also stops the flak.
        yield return _Drop("NuclearBomb", 220);

        Stage.Shake(magnitude: 3, roughness: 5, fadeIn: 1, fadeOut: 4);
        Stage.Light(Target);
        ActionStage.Play(explosionAudioClip);
        Stage.Leave(new MushroomCloud(), impact.Place);
        yield return Wait.Seconds(WAVE_SECONDS);

        all.ForEach(hit => hit.ShowDamage());
        neighbours.ForEach(hit => Stage.Mark(hit.Target, TerritoryMarkType.ATTACKABLE));
        yield return Wait.Seconds(WAVE_SECONDS);

        // Not waited for, so these numbers run alongside the target's, which is the one the
        // routine waits for.
        neighbours.ForEach(hit => hit.ShowLosses(awayFrom: Target));
        yield return impact.ShowLosses(Move.damage!.damage, awayFrom: Target);   // away from itself: this number stays in the middle
        yield return Wait.Seconds(CLOUD_SECONDS);
        yield return Wait.While(() => Plane.IsFlying);
        all.ForEach(hit => hit.Settle());
    }
}
