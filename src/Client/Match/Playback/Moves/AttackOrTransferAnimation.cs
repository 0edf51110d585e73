using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Animates troops that go from one territory to another. The action was applied before, so the numbers on the map come from its outcome
/// during the animation, and from the match again at the end.
/// </summary>
public sealed class AttackOrTransferAnimation : Component
{
    private const float PAUSE = 0.5f;

    private readonly Arrow arrow = Arrow.Build(goesByLand: true);

    // One for each side, so that the losses of both are visible at the same time.
    private readonly TroopChange troopChange = TroopChange.Build(lingers: true), attackersChange = TroopChange.Build(lingers: true);
    private NationViewController? target;

    protected override void Awake()
    {
        SceneObject.AddChild(arrow.SceneObject);
        SceneObject.AddChild(troopChange.SceneObject);
        SceneObject.AddChild(attackersChange.SceneObject);
    }

    protected override void OnDisable() => Mark(null);

    /// <summary>Shows the arrow of a planned move.</summary>
    public void Preview(ActionViewController.RunParameters runParameters, Player? origin, Nation fromNation, Nation toNation, int troops)
    {
        var way = new Way(runParameters.mapViewController, fromNation, toNation);
        bool isLocal = runParameters.game.IsPlayerLocal(origin);
        arrow.AnimateAttackPreview(way.Start, way.End, way.Up, troops, origin,
            offensive: isLocal ? !Player.SameTeam(fromNation.Owner, toNation.Owner) : null);
        if (isLocal)
            PlaySound();
    }

    public IEnumerator _AnimateAttack(ActionViewController.RunParameters runParameters, AttackOutcome outcome)
    {
        var way = new Way(runParameters.mapViewController, outcome.fromNation!, outcome.toNation);
        int survivors = outcome.attackingTroops - outcome.attackersKilledByMinefield - outcome.attackingLosses;
        Mark(way.To);
        Light(runParameters, way);
        PlaySound();
        way.From.SetTroopLabel(outcome.fromNationTroops - outcome.attackingTroops);
        yield return arrow.AnimateAttackIn(way.Start, way.End, way.Up, outcome.attackingTroops, outcome.attacker);

        if (outcome.attackersKilledByMinefield > 0)
            yield return _AnimateAttackersKilledByMinefield(runParameters, outcome, way.To);
        if (outcome.defensiveLosses > 0 || outcome.attackingLosses > 0)
            PlayExplosionVFX(runParameters, outcome, way.End);
        if (outcome.bunkerLosses > 0)
            yield return _AnimateBunkerLosses(way.To, outcome);
        if (outcome.defensiveLosses > 0)
        {
            way.To.SetTroopLabel(outcome.toNationTroops - outcome.defensiveLosses + outcome.militiaLosses,
                outcome.toNationMillitiaTroops - outcome.militiaLosses);
            yield return troopChange._AnimateTroopChange(way.End, -outcome.defensiveLosses, outcome.defender, autoDestroy: false);
        }

        if (outcome.attackingLosses > 0)
            yield return LoseAttackers(outcome.attackingLosses, survivors, outcome.attacker);

        if (outcome.conquest)
        {
            PlaySound(SFX.MOVE_TROOP);
            way.To.AnimateConquest(runParameters, outcome.fromNation, outcome.attacker, outcome.defender);
            yield return arrow.AnimateAttackOut(way.Start, way.End, way.Up, survivors, outcome.attacker);
        }
        else
        {
            yield return arrow.AnimateAttackRejected(way.Start, way.End, way.Up, survivors, outcome.attacker);
        }

        Mark(null);
        way.ShowTroops();
        if (outcome.conquest)
            way.To.UpdateConnections();
        arrow.SceneObject.Active = false;
        yield return Wait.Seconds(PAUSE);

        if (outcome is { conquest: true, attacker: not null } && outcome.toNation.Continent.IsOwnedBy(outcome.attacker))
            yield return AnimateContinent(runParameters, outcome);
    }

    public IEnumerator _AnimateTransfer(ActionViewController.RunParameters runParameters, TransferOutcome outcome)
    {
        var way = new Way(runParameters.mapViewController, outcome.fromNation!, outcome.toNation);
        Light(runParameters, way);
        PlaySound();
        way.From.SetTroopLabel(outcome.fromNationTroops - outcome.transferringTroops);
        yield return arrow.AnimateAttackIn(way.Start, way.End, way.Up, outcome.transferringTroops, outcome.transferer);
        PlaySound(SFX.MOVE_TROOP);
        yield return arrow.AnimateAttackOut(way.Start, way.End, way.Up, outcome.transferringTroops, outcome.transferer);
        way.ShowTroops();
        arrow.SceneObject.Active = false;
        yield return Wait.Seconds(PAUSE);
    }

    /// <summary>The troops leave and turn back. If their general was killed, a balloon says so.</summary>
    public IEnumerator _AnimateCanceled(ActionViewController.RunParameters runParameters, Nation fromNation, Nation toNation, int troops)
    {
        var way = new Way(runParameters.mapViewController, fromNation, toNation);
        Light(runParameters, way);
        way.From.SetTroopLabel(fromNation.Troops - troops);
        if (fromNation.GeneralKilledDuration > 0)
        {
            LocKey reason = Player.SameTeam(fromNation.Owner, toNation.Owner)
                ? LocKey.MOVE_FAILED_GENERAL_KILLED
                : LocKey.ATTACK_FAILED_GENERAL_KILLED;
            runParameters.mapBalloonHelpViewController.Display(Localization.Say(reason), way.From,
                ActionViewController.CANCELLED_TOOLTIP_TIME, maxWidth: 0);
        }

        yield return arrow.AnimateAttackIn(way.Start, way.End, way.Up, troops, fromNation.Owner);
        yield return arrow.AnimateAttackRejected(way.Start, way.End, way.Up, troops, fromNation.Owner);
        way.ShowTroops();
        arrow.SceneObject.Active = false;
        yield return Wait.Seconds(PAUSE);
    }

    // Lights the way, and places the losses of each side on its own side of the fight and a little higher.
    private void Light(ActionViewController.RunParameters runParameters, Way way)
    {
        Spotlight.Of(runParameters.cameraController).Shine(this, way.Start, way.End);
        Vector2 onward = Space.Normalize(way.End - way.Start).AsVector2();
        troopChange.Side = 1.45f * Vector2.Normalize(onward + 0.6f * Vector2.UnitY);
        attackersChange.Side = 1.2f * Vector2.Normalize(-onward + 0.6f * Vector2.UnitY);
    }

    private void Mark(NationViewController? attacked)
    {
        if (target != null)
            target.Mark = TerritoryMarkType.NONE;
        target = attacked;
        if (target != null)
            target.Mark = TerritoryMarkType.TARGET;
    }

    private static void PlaySound(SFX sound = SFX.ATTACK_OR_TRANSFER) => SoundController.Instance.PlayClip(sound);

    private static void PlayExplosionVFX(ActionViewController.RunParameters runParameters, AttackOutcome outcome, Vector3 position)
    {
        if (outcome.attacker is { } attacker)
            runParameters.explosionPoolController.GetExplosion(attacker.SkinType).PlayVFX(position, runParameters, outcome);
    }

    private static IEnumerator AnimateContinent(ActionViewController.RunParameters runParameters, AttackOutcome outcome)
    {
        if (runParameters.mapViewController.GetContinentViewController(outcome.toNation.Continent.ContinentId) is not { } continent)
            yield break;

        Spotlight.Of(runParameters.cameraController).Release();
        ActionStage.Play(ActionStage.Sound("CONQUEST"));
        continent.AnimateConquest(outcome.attacker);
        yield return Wait.While(() => continent.animating);
    }

    private IEnumerator _AnimateAttackersKilledByMinefield(
        ActionViewController.RunParameters runParameters, AttackOutcome outcome, NationViewController target)
    {
        // A mine has no player whose skin could decide about the explosion.
        runParameters.explosionPoolController.GetExplosion(SkinType.DEFAULT)
            .PlayVFX(arrow.TroopsContainer.Transform.Position, runParameters, outcome);
        int killed = outcome.attackersKilledByMinefield;
        yield return LoseAttackers(killed, outcome.attackingTroops - killed, outcome.attacker);
        target.UpdateIcons();
    }

    private IEnumerator _AnimateBunkerLosses(NationViewController toNationViewController, AttackOutcome outcome)
    {
        toNationViewController.TerritoryView.HideTroops();
        yield return BunkerHealth.Build(SceneObject, toNationViewController.GetTroopPosition())
            ._Animate(outcome.bunkerHealth, outcome.bunkerLosses);
        toNationViewController.SetTroopLabel(outcome.toNationTroops, outcome.toNationMillitiaTroops);
        toNationViewController.UpdateIcons();
    }

    private IEnumerator LoseAttackers(int losses, int left, Player? attacker)
    {
        arrow.ShowTroops(left, attacker);
        yield return attackersChange._AnimateTroopChange(arrow.TroopsContainer.Transform.Position, -losses, attacker, autoDestroy: false);
    }

    /// <summary>The two territories between which the troops go.</summary>
    private readonly struct Way(MapViewController map, Nation from, Nation to)
    {
        public readonly NationViewController From = map.GetNationViewController(from.NationId)!;
        public readonly NationViewController To = map.GetNationViewController(to.NationId)!;

        public Vector3 Start => From.GetTroopPosition();

        public Vector3 End => To.GetTroopPosition();

        public Vector3 Up => -map.mapTransform.Forward;

        public void ShowTroops()
        {
            To.UpdateTroops();
            From.UpdateTroops();
        }
    }
}
