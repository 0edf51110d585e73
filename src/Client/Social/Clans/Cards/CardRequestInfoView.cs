/*
 * Builds a window with three lists side by side, one for each kind of card by its number of
 * levels, and fills them from the game data. Build creates the lists and hands their pools to the
 * view's fields, so Show can run only after it.
 */
namespace EmberAndOath.Client;

public sealed class CardRequestInfoView : View
{
    /// <summary>
    /// The names count upgrades and the titles count levels, which are one more: 3 upgrades make 4
    /// levels.
    /// </summary>
    public ObjectPool<CardRequestInfoItem, (int, int)> cardRequest3UpgradesPool = null!;
    public ObjectPool<CardRequestInfoItem, (int, int)> cardRequest5UpgradesPool = null!;
    public ObjectPool<CardRequestInfoItem, (int, int)> cardRequest7UpgradesPool = null!;

    public static Modal Build(CardRequestInfoView view) => new(view)
    {
        Title = Localization.Say(LocKey.CARD_REQUEST_INFO_TITLE),
        PanelWidth = 2600,
        Content =
        [
            new Caption { Text = Localization.Say(LocKey.CARD_REQUEST_INFO_AMOUNT), Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Centred },
            new Row
            {
                Spacing = 64, Across = Align.START,
                Children =
                [
                    Section(levels: 4, out view.cardRequest3UpgradesPool),
                    Section(levels: 6, out view.cardRequest5UpgradesPool),
                    Section(levels: 8, out view.cardRequest7UpgradesPool),
                ],
            },
        ],
    };

    public void Show(GameData gameData)
    {
        // Index pairs each amount with its position, so the amounts 10 and 20 become (0, 10) and
        // (1, 20), shown as levels 1 and 2.
        cardRequest3UpgradesPool.Set(gameData.clanCardRequestAmount3UpgradesList.Index());
        cardRequest5UpgradesPool.Set(gameData.clanCardRequestAmount5UpgradesList.Index());
        cardRequest7UpgradesPool.Set(gameData.clanCardRequestAmount7UpgradesList.Index());
    }

    /// <summary>
    /// The level count goes only into the title; the number of rows comes from the data given to
    /// the pool. Three columns of 780 with two gaps of 64 take 2468 of the panel's 2600.
    /// </summary>
    private static Column Section(int levels, out ObjectPool<CardRequestInfoItem, (int, int)> pool) => new()
    {
        Width = 780, Spacing = 12, Across = Align.STRETCH,
        Children =
        [
            new Ribbon { Text = Localization.Say(LocKey.CARDS_WITH_X_LEVELS, levels) },
            new Row { Height = 80, Spacing = 28, Padding = new Edges(32, 0), Children = [Head(LocKey.LEVEL), Head(LocKey.AMOUNT)] },
            ScrollList.Rows().Pool(out pool, () => new CardRequestInfoItem()),
        ],
    };

    /// <summary>
    /// Grows from width 0 like the cells of the rows, so that both heads get equal halves.
    /// </summary>
    private static Caption Head(LocKey text) =>
        new() { Text = Localization.Say(text), Format = TextStyle.BODY.In(Palette.TEXT_FAINT).Centred, Grow = 1, Width = 0 };
}
