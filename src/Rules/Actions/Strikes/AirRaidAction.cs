/*
 * Rolls its chance values when the raid is planned and carries them in the action, so that each
 * client playing it gets the same result. IsValid checks the values on arrival, and Play then uses
 * them without rolling again. FailReason and Outcome are filled in by Play and are not serialized.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Bombs a territory and everything that fires from it. Bunkers and flak towers protect from it.</summary>
public sealed class AirRaidAction : TerritoryCardAction
{
    public CardDamage? damage;
    public float random;

    [JsonIgnore] public FailReason FailReason;
    [JsonIgnore] public DamageOutcome? Outcome;

    /// <summary>
    /// PlayerActionConverter creates the action through this constructor and then fills in the
    /// members from JSON.
    /// </summary>
    public AirRaidAction() : base(PlayerActionType.AIR_RAID_ACTION, 0, 0, 0) { }

    public AirRaidAction(Game game, long userId, int targetNationId, int cardId)
        : base(PlayerActionType.AIR_RAID_ACTION, userId, targetNationId, cardId)
    {
        damage = Card.CalculateDamage(GetCard(game)!.Read(Card.AIR_RAID_DESTRUCTION));
        random = RulesHost.Random.NextFloat();
    }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        !player.CanAttackNationFromAir(target) ? "cannot attack target from air"
        : !card.Read(Card.AIR_RAID_DESTRUCTION).Allows(damage) ? "impossible damage"
        : !IsShare(random) ? "random outside 0 to 1"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        // The bunker is tested first, so it is the reason given even when a flak tower would have
        // stopped the raid too. Either one leaves Outcome null and the guns standing.
        FailReason = target.Bunker != null ? FailReason.BUNKER
            : FlakTower.Stops(target.Owner, () => random) ? FailReason.FLAK_TOWER
            : FailReason.NONE;
        if (FailReason != FailReason.NONE)
            return;

        Outcome = game.DoDamage(player, target, damage!.damage);
        target.DestroyGuns();
    }
}
