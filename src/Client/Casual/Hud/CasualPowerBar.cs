/*
 * Keeps one segment for each player and one for neutral land, and updates their sizes in each
 * frame. Initialize fixes the set of segments. Update then adds up the troops by user id and
 * writes the totals into the data of the items, which ease their own widths towards them. Before
 * Initialize, Update does nothing.
 */
namespace EmberAndOath.Client;

/// <summary>Shows each player's share of all troops, including those on their way, and the share of the neutral territories.</summary>
public sealed class CasualPowerBar : Component
{
    /// <summary>
    /// No player may have this id, or his troops would be added to the neutral ones.
    /// </summary>
    private const long NEUTRAL = 0;

    public required ObjectPool<CasualPowerBarItem, CasualPowerBarItemData> itemPool;

    private readonly Dictionary<long, float> troops = [];
    private CasualGame? game;

    public void Initialize(CasualGame game)
    {
        this.game = game;
        itemPool.Set(
        [
            .. game.Players.Select(player => new CasualPowerBarItemData
            {
                userId = player.UserId, troops = (int)player.OwnedTerritories.Sum(territory => territory.Troops), colorType = player.ColorType,
            }),
            new CasualPowerBarItemData { userId = NEUTRAL, colorType = ColorType.NEUTRAL },
        ]);
    }

    protected override void Update()
    {
        if (game is null)
            return;

        Count(game);
        IReadOnlyList<CasualPowerBarItem> items = itemPool.GetItems();
        for (int i = 0; i < items.Count; i++)
        {
            float total = troops.GetValueOrDefault(items[i].Data.userId);
            // A segment without troops is hidden, and its data keeps the last positive total.
            items[i].Active = total > 0;
            if (total > 0)
                items[i].Data.troops = total;
        }
    }

    private void Count(CasualGame game)
    {
        troops.Clear();
        foreach (CasualTerritory territory in game.Territories)
            Add(territory.Owner?.UserId ?? NEUTRAL, territory.Troops);
        // Dead troops stay in the list until the next step, so they count as 0. A player with 12.5
        // troops on land and 3 living ones on their way gets 15.5.
        foreach (CasualTroop troop in game.Troops)
            Add(troop.Owner.UserId, troop.Dead ? 0 : 1);

        void Add(long userId, float count) => troops[userId] = troops.GetValueOrDefault(userId) + count;
    }
}
