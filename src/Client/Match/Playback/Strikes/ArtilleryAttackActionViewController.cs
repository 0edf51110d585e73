/*
 * Plays an artillery attack in two passes over the targets: all shells are fired first, then all
 * hits follow in the same order. _Animate creates the impacts and reads the ammunition before
 * ExecuteAction changes the game, while _Hit takes each outcome from the action afterwards. The
 * impacts are settled together once the smoke has gone and the gun is hidden.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A gun fires one shell at each of its targets, and they come down one after the other.</summary>
public sealed class ArtilleryAttackActionViewController : ActionViewController
{
    private const float LOAD_SECONDS = 1, BETWEEN_SHOTS = 0.3f, SILENCE = 0.4f, SMOKE_SECONDS = 1.5f, HIDE_SECONDS = 0.2f;

    private static readonly SoundClip artilleryShotAudioClip = ActionStage.Sound("ARTILLERY_SHOT");

    private ArtilleryAttackAction Move => (ArtilleryAttackAction)Action;

    public override bool IsVisible(Game game, Player? playerPov) => Move.GetTargets(game).Exists(target => target.IsVisible(playerPov));

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        if (!IsVisible(Game, null))
            yield break;

        Nation nation = Move.GetNation(Game);
        Player player = Move.GetActionOrigin(Game)!;
        List<Impact> impacts = Move.GetTargets(Game).ConvertAll(target => new Impact(Stage, target, player));
        int artilleryAmmo = nation.ArtilleryAmmo;
        yield return _MoveCamera(runParameters, nation);
        ExecuteAction(Game);

        Stage.Light([nation, .. impacts.Select(impact => impact.Target)]);
        Gun artillery = Stage.Add(new Gun { Owner = player, Picture = Artwork.MapPiece("Prop_Gun") }, Stage.PlaceOf(nation));
        artillery.Load(artilleryAmmo, nation.ArtilleryLevel);
        // There is at least one impact here, because IsVisible is false for an empty list of
        // targets and the routine has then already ended.
        artillery.Aim(impacts[0].Place);
        yield return Wait.Seconds(LOAD_SECONDS);

        // The flight time makes the first shell land just after the last shot. With 3 targets it
        // is 3 * 0.3 + 0.4 = 1.3 seconds: the shots take 0.9, the silence 0.4, and then the hits
        // follow 0.3 apart, as the shots did.
        foreach (Impact impact in impacts)
            yield return _Fire(artillery, impact, impacts.Count * BETWEEN_SHOTS + SILENCE);
        yield return Wait.Seconds(SILENCE);
        foreach (Impact impact in impacts)
            yield return _Hit(impact, nation);

        yield return Wait.Seconds(SMOKE_SECONDS);
        artillery.Hide();
        yield return Wait.Seconds(HIDE_SECONDS);
        Stage.ViewOf(nation).UpdateIcons();
        impacts.ForEach(impact => impact.Settle());
    }

    private IEnumerator _Fire(Gun artillery, Impact impact, float flightSeconds)
    {
        artillery.Fire(impact.Place);
        ActionStage.Play(artilleryShotAudioClip);
        Stage.Add(new Missile
        {
            Owner = artillery.Owner, Picture = "Shell", Size = 120, Target = impact.Place, Seconds = flightSeconds, Height = 380,
        }, artillery.cannonTip);
        Stage.Mark(impact.Target, TerritoryMarkType.TARGET);
        Stage.Shake();
        yield return Wait.Seconds(BETWEEN_SHOTS);
    }

    private IEnumerator _Hit(Impact impact, Nation gun)
    {
        // Must come before Explode, which shows a bunker if the outcome is null. A target without
        // an entry in Outcomes gets null.
        impact.Outcome = Move.Outcomes.GetValueOrDefault(impact.Target.NationId);
        impact.Explode();
        // Not waited for, so the numbers of several hits can be on screen together.
        impact.ShowLosses(awayFrom: gun);
        Stage.Shake();
        impact.ShowDamage();
        yield return Wait.Seconds(BETWEEN_SHOTS);
    }
}
