/*
 * Fixes the neighbours, the damage and the flak tower number when the strike is planned, and sends
 * them with the action so that each client plays the same strike. WhyInvalid compares them with
 * the map and the card before Play uses them. Failed and the outcomes are results of Play and are
 * not serialized.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Hits a territory and, less hard, all its neighbours, even the player's own. Only a flak tower can stop it.</summary>
public sealed class NuclearAction : TerritoryCardAction
{
    /// <summary>The target's neighbours.</summary>
    public List<int> indirectTargetIds = [];
    public CardDamage? damage;
    public float random;

    [JsonIgnore] public bool Failed;
    [JsonIgnore] public DamageOutcome? Outcome;
    [JsonIgnore] public List<DamageOutcome> IndirectOutcomes = [];

    public NuclearAction() : base(PlayerActionType.NUCLEAR_ACTION, 0, 0, 0) { }

    public NuclearAction(Game game, long userId, int targetNationId, int cardId)
        : base(PlayerActionType.NUCLEAR_ACTION, userId, targetNationId, cardId)
    {
        indirectTargetIds = GetTarget(game).ConnectingNations.ConvertAll(neighbour => neighbour.NationId);
        // One roll covers both the direct and the indirect damage, so all neighbours are hit with
        // the same number.
        damage = Card.CalculateDamage(GetCard(game)!.Read(Card.NUCLEAR_BOMB_DESTRUCTION));
        random = RulesHost.Random.NextFloat();
    }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        !player.CanAttackNationFromAir(target) ? "cannot attack target from air"
        : !AreDifferentNeighbours(target) ? "indirect targets are not the neighbours"
        : !card.Read(Card.NUCLEAR_BOMB_DESTRUCTION).Allows(damage) ? "impossible damage"
        : !IsShare(random) ? "random outside 0 to 1"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        // Only the target owner's flak tower is asked. If it stops the bomb, the neighbours are
        // spared as well.
        Failed = FlakTower.Stops(target.Owner, () => random);
        if (Failed)
            return;

        Outcome = game.DoDamage(player, target, damage!.damage);
        // Just the target loses its guns; neighbours take damage only.
        target.DestroyGuns();
        IndirectOutcomes = game.Map.GetNations(indirectTargetIds)
            .ConvertAll(neighbour => game.DoDamage(player, neighbour, damage.indirectDamage));
    }

    /// <summary>
    /// JSON can set the list to null, hence the first test. A repeated id would be hit twice, so it
    /// is refused: with neighbours 4, 7 and 9, the list 4, 4, 7 fails with 2 distinct ids out of 3,
    /// and 4, 12 fails because 12 is no neighbour.
    /// </summary>
    private bool AreDifferentNeighbours(Nation target) =>
        indirectTargetIds != null
        && indirectTargetIds.Distinct().Count() == indirectTargetIds.Count
        && indirectTargetIds.TrueForAll(id => target.ConnectingNations.Exists(neighbour => neighbour.NationId == id));
}
