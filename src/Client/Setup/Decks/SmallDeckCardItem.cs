/*
 * Lets the pool of SmallDeckView show cards, by attaching this component to the scene object of
 * its own CardView.
 */
namespace EmberAndOath.Client;

public sealed class SmallDeckCardItem : Component, IPoolObject<(CardType type, int level)>
{
    public readonly CardView cardImage = new() { Touchable = false };

    public required SmallDeckView Deck { get; init; }

    public static SmallDeckCardItem Build(SmallDeckView deck)
    {
        var item = new SmallDeckCardItem { Deck = deck };
        return item.cardImage.SceneObject.Add(item);
    }

    /// <summary>
    /// ShowsLevels is read here because the deck's initializer sets it only after the constructor
    /// has created the pool.
    /// </summary>
    public void Initialize((CardType type, int level) card) =>
        cardImage.Show(card.type, card.level, 0, showName: true, showLevel: Deck.ShowsLevels);
}
