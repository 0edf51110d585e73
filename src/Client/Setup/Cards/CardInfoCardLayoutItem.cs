namespace EmberAndOath.Client;

/// <summary>A row with the cards that <see cref="CardType.STEAL_CARD"/> affects from one of its levels on.</summary>
public sealed class CardInfoCardLayoutItem : Component, IPoolObject<int>
{
    private const float HEIGHT = 112, CARD = 104;

    private readonly Caption levelLabel = new() { Format = TextStyle.LABEL, Width = 330, Height = HEIGHT };
    private ObjectPool<CardInfoCardItem, CardType> cardPool = null!;

    public static CardInfoCardLayoutItem Build()
    {
        var item = new CardInfoCardLayoutItem();
        _ = new Row
        {
            Height = HEIGHT, Padding = new Edges(40, 0), Across = Align.CENTRE, Behaviours = [item],
            Children =
            [
                new ListRow { Touchable = false, Place = Place.Fill(), Sizing = { IsFree = true } },
                item.levelLabel,
                new Row { Spacing = 24 }.Pool(out item.cardPool, () => CardInfoCardItem.Build(CARD)),
            ],
        };
        return item;
    }

    public void Initialize(int level)
    {
        levelLabel.Text = Localization.Say(LocKey.CARD_STATS_LEVEL, level);
        cardPool.Set(Card.STEAL_CARDS_LEVEL[level]);
    }
}
