/*
 * Build puts the label and a pool of small cards on a background that fills the row, and returns
 * the component, which sits on the row as a behaviour. Initialize can then be called again for
 * another level, as the pool replaces its cards.
 */
namespace EmberAndOath.Client;

/// <summary>A row with the cards that <see cref="CardType.STEAL_CARD"/> affects from one of its levels on. That of the player's level is highlighted.</summary>
public sealed class CardInfoCardLayoutItem : Component, IPoolObject<(int Level, bool IsOwn)>
{
    private const float HEIGHT = 112, CARD = 104;

    private readonly ListRow background = new() { Touchable = false, Place = Place.Fill(), Sizing = { IsFree = true } };
    private readonly Caption levelLabel = new() { Width = 330, Height = HEIGHT };
    private ObjectPool<CardInfoCardItem, CardType> cardPool = null!;

    public static CardInfoCardLayoutItem Build()
    {
        var item = new CardInfoCardLayoutItem();
        _ = new Row
        {
            Height = HEIGHT, Padding = new Edges(40, 0), Across = Align.CENTRE, Behaviours = [item],
            Children =
            [
                item.background,
                item.levelLabel,
                new Row { Spacing = 24 }.Pool(out item.cardPool, () => CardInfoCardItem.Build(CARD)),
            ],
        };
        return item;
    }

    public void Initialize((int Level, bool IsOwn) row)
    {
        background.IsOwn = row.IsOwn;
        // Comes after IsOwn is set, as the background's text colour may differ for the highlighted
        // row.
        levelLabel.Format = TextStyle.LABEL.In(background.TextColor);
        levelLabel.Text = Localization.Say(LocKey.CARD_STATS_LEVEL, row.Level);
        // The level must be a key of this table; CardInfoView takes its rows from those keys.
        cardPool.Set(Card.STEAL_CARDS_LEVEL[row.Level]);
    }
}
