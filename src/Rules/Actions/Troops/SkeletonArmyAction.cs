using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// Brings troops to up to three territories after all attacks of the round. Where the player's team holds the territory, they
/// join it; elsewhere they attack.
/// </summary>
public sealed class SkeletonArmyAction : CardAction
{
    public List<int> nationIds = [];
    public long seed;

    /// <summary>The results follow the order of the territories. Each has either an attack or a transfer.</summary>
    [JsonIgnore] public List<int> TroopsInNations = [];
    [JsonIgnore] public List<AttackOutcome?> AttackOutcomes = [];
    [JsonIgnore] public List<TransferOutcome?> TransferOutcomes = [];

    public SkeletonArmyAction() : base(PlayerActionType.SKELETON_ARMY_ACTION, 0, 0) { }

    public SkeletonArmyAction(long userId, List<int> nationIds, int cardId)
        : base(PlayerActionType.SKELETON_ARMY_ACTION, userId, cardId)
    {
        this.nationIds = nationIds;
        seed = RulesHost.Random.NextSeed();
    }

    protected override IEnumerable<int> NationIds => nationIds ?? [];

    public static int GetRevivedTroops(Card card) => card.Read(Card.SKELETON_ARMY_TROOP_COUNT);

    protected override string? WhyInvalid(Game game, Player player, Card card) =>
        nationIds is not { Count: >= 1 and <= Card.SKELETON_ARMY_NATIONS } ? "not one to three nations" : null;

    protected override void Play(Game game, Player player, Card card)
    {
        var random = new SeedRandom(seed);
        TroopsInNations = NumberUtils.SplitEvenly(GetRevivedTroops(card), nationIds.Count);
        AttackOutcomes = [];
        TransferOutcomes = [];
        foreach ((int nationId, int troops) in nationIds.Zip(TroopsInNations))
        {
            Nation nation = game.Map.GetNationWithId(nationId);
            bool transfer = player.CanTransferTroopsTo(nation);
            TransferOutcomes.Add(transfer ? game.DoTransfer(player, null, nation, troops) : null);
            AttackOutcomes.Add(transfer ? null : game.DoAttack(player, null, nation, troops, random));
        }
    }
}
