/*
 * Plays a parachute landing that either reinforces or attacks, depending on whether the action has
 * an attack outcome. Prepare records the stakes before the action is applied; _Strike shows the
 * jump, hands a fight to Landing, and shows a conquest itself. Keys and continents are reported
 * last, by comparing the game with those stakes.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Troops jump from a plane. They reinforce a territory of their own team, and attack any other.</summary>
public sealed class ParatroopersActionViewController : AirStrikeViewController<ParatroopersAction>
{
    private const float AIM_SECONDS = 0.7f;

    private static readonly SoundClip parachuteAudioClip = ActionStage.Sound("PARACHUTE");

    private Stakes stakes = null!;

    protected override string PlanePicture => "Transport";

    protected override bool IsShotDown => Move.Failed;

    protected override bool IsShown => Target.IsVisible(null) || IsOfLocalTeam;

    /// <summary>
    /// Fog is ignored here, but IsShown does test it, with an exception for the plane's own team.
    /// </summary>
    public override bool IsVisible(Game game, Player? playerPov) => true;

    protected override void Prepare()
    {
        stakes = new Stakes(Game, Target, Actor);
        Stage.Light(Target);
    }

    protected override IEnumerator _Strike()
    {
        yield return Wait.Seconds(AIM_SECONDS);
        Stage.Add(new Parachutists { Owner = Actor, Count = Card.Read(Card.PARATROOPERS_COUNT), From = Plane.Position },
            Stage.PlaceOf(Target));
        ActionStage.Play(parachuteAudioClip);
        // The descent takes two falls of 1 second each: the flak stops after the first, and the
        // troops arrive after the second.
        yield return Wait.Seconds(FALL_SECONDS);
        CeaseFire();
        yield return Wait.Seconds(FALL_SECONDS);

        Stage.Leave(new Arrival { Owner = Actor }, Stage.PlaceOf(Target));
        if (Move.AttackOutcome is { } attack)
            yield return Landing._Animate(Stage, attack);
        // Also false for a reinforcement, whose attack outcome is null.
        bool isTaken = Move.AttackOutcome is { conquest: true };
        if (isTaken)
            Stage.ViewOf(Target).AnimateConquest(Stage.Parameters, fromConquest: null, Actor, Move.AttackOutcome!.defender);
        Stage.ShowTroops(Target);
        yield return Wait.While(() => Plane.IsFlying);

        if (isTaken)
            Stage.ViewOf(Target).UpdateConnections();
        // Reported with or without a conquest; it stays silent unless the item was still to be
        // collected before the action.
        stakes.TellOfKey();
        if (isTaken)
            stakes.TellOfConquest();
    }
}
