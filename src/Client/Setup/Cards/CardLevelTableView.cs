namespace EmberAndOath.Client;

/// <summary>A table of a card's effect at each level. The row of the player's level is highlighted.</summary>
public sealed class CardLevelTableView : Line
{
    private readonly ObjectPool<CardLevelTableItem, (int level, string[] cells)> levelPool;

    public CardLevelTableView() : base(Axis.VERTICAL)
    {
        Spacing = ListRow.GAP;
        Across = Align.STRETCH;
        levelPool = new(SceneObject, () => CardLevelTableItem.Build(this));
    }

    public int CardLevel { get; private set; }

    public void Initialize(CardType cardType, int level)
    {
        CardLevel = level;
        levelPool.Set(
        [
            (CardLevelTableItem.TITLES, [.. cardType.GetTableTitles()]),
            .. CardLevelTable.GetRows(cardType).Select((cells, index) => (index + 1, (string[])[$"{index + 1}", .. cells])),
        ]);
    }
}
