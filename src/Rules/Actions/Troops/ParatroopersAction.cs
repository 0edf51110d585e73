/*
 * Passes null as the source of the transfer or attack, because the troops come from the card's
 * level entry and not from a territory. The transfer check used in validation also decides in Play
 * between joining and attacking.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// Drops troops on any territory. If it belongs to the player's team, they join it; otherwise they attack, unless a flak tower stops them.
/// </summary>
public sealed class ParatroopersAction : TerritoryCardAction
{
    public long seed;

    [JsonIgnore] public bool Failed;
    [JsonIgnore] public AttackOutcome? AttackOutcome;
    [JsonIgnore] public TransferOutcome? TransferOutcome;

    public ParatroopersAction() : base(PlayerActionType.PARATROOPERS_ACTION, 0, 0, 0) { }

    public ParatroopersAction(Game _, long userId, int targetNationId, int cardId)
        : base(PlayerActionType.PARATROOPERS_ACTION, userId, targetNationId, cardId) =>
        seed = RulesHost.Random.NextSeed();

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        player.CanTransferTroopsTo(target) || player.CanAttackNationFromAir(target) ? null : "cannot attack target from air";

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        int troops = card.Read(Card.PARATROOPERS_COUNT);
        if (player.CanTransferTroopsTo(target))
        {
            TransferOutcome = game.DoTransfer(player, null, target, troops);
            return;
        }

        // The flak tower test gets the generator first and the attack continues with it, so
        // changing this order can change the result for a given seed.
        var random = new SeedRandom(seed);
        // A stopped drop only sets Failed; no attack is made.
        Failed = FlakTower.Stops(target.Owner, random.NextFloat);
        if (!Failed)
            AttackOutcome = game.DoAttack(player, null, target, troops, random);
    }
}
