using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Night falls, and skeletons rise in one territory after the other. They reinforce its troops or attack them.</summary>
public sealed class SkeletonArmyActionViewController : CardActionViewController<SkeletonArmyAction>
{
    private const float DUSK_SECONDS = 0.25f, RISE_SECONDS = 0.7f, PAUSE = 0.5f;

    private static readonly SoundClip undeadAudioClip = ActionStage.Sound("UNDEAD");

    private readonly List<SkeletonArm> arms = [];

    protected override Nation? CardKeepsClearOf => null;

    protected override IEnumerator _Approach()
    {
        yield break;
    }

    protected override IEnumerator _Show()
    {
        ActionStage.Play(undeadAudioClip);
        Sky sky = Stage.Add(new Sky());
        sky.Night();
        yield return Wait.Seconds(DUSK_SECONDS);

        Places.ForEach(nation => Stage.Add(new Souls(), Stage.PlaceOf(nation)));
        ExecuteAction(Game);
        yield return Wait.Seconds(RISE_SECONDS);
        foreach ((int i, Nation nation) in Places.Index())
        {
            arms.Add(Stage.Add(new SkeletonArm { Owner = Actor }, Stage.PlaceOf(nation)));
            if (Move.AttackOutcomes[i] is { } attack)
                yield return _Attack(nation, attack);
            else
                Reinforce(nation, Move.TroopsInNations[i]);
            yield return Wait.Seconds(RISE_SECONDS);
        }

        yield return Wait.Seconds(PAUSE);
        sky.Day();
        DestroyArms();
        yield return Wait.Seconds(PAUSE);
    }

    private IEnumerator _Attack(Nation nation, AttackOutcome attack)
    {
        Stage.Mark(nation, TerritoryMarkType.TARGET);
        yield return Landing._Animate(Stage, attack);
        if (attack.conquest)
            yield return Stage.ViewOf(nation).AnimateConquest(Stage.Parameters, fromConquest: null, Actor, attack.defender);
        Stage.ShowTroops(nation);
        if (attack.conquest)
            Stage.ViewOf(nation).UpdateConnections();
    }

    private void Reinforce(Nation nation, int troops)
    {
        Stage.Mark(nation, TerritoryMarkType.SELECTED);
        Stage.ShowTroops(nation);
        Stage.ShowChange(nation, troops, nation.Owner, number: number => number.Side = -number.Side);   // below the place, as the arm is above it
    }

    private void DestroyArms()
    {
        arms.ForEach(arm => arm.SceneObject.Destroy());
        arms.Clear();
    }
}
