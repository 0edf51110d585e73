/*
 * Holds the cards of one offer in a pool and passes taps on with the index of the offer. Build
 * makes the column and its pool, Initialize fills them, and the other methods act on the active
 * cards, which they find by card type. A card has to be moved before it is hidden, since hiding
 * changes its type.
 */
namespace EmberAndOath.Client;

public sealed record CardDraftTupleItemData(int tupleIndex, List<CardType> cardTypes);

/// <summary>Cards that are offered together, one above the other.</summary>
public sealed class CardDraftTupleItem : Component, IPoolObject<CardDraftTupleItemData>
{
    private ObjectPool<CardDraftTupleCardItem, CardType> cardPool = null!;
    private int tupleIndex;

    public List<CardDraftTupleCardItem> Cards => cardPool.GetActiveItems();

    public bool Animating => Cards.Exists(card => card.Animating);

    public static CardDraftTupleItem Build(Action<int, CardType> select)
    {
        var item = new CardDraftTupleItem();
        // The column needs no variable: it carries the item as a behaviour, and Pool hands the
        // card pool to the item. The tap handler reads tupleIndex only when called, so it follows
        // later calls of Initialize.
        _ = new Column
        {
            Padding = new Edges(20, 30), Spacing = 70, Behaviours = [item],
            Children = [new ListRow { Touchable = false, Place = Place.Fill(), Sizing = { IsFree = true } }],
        }.Pool(out item.cardPool, () => new CardDraftTupleCardItem(card => select(item.tupleIndex, card)));
        return item;
    }

    public void Initialize(CardDraftTupleItemData data)
    {
        tupleIndex = data.tupleIndex;
        cardPool.Set(data.cardTypes, sortItems: false);
    }

    /// <summary>Marks the picked card, and shows on each card who will get it.</summary>
    public void SetSelectedCard(CardType cardType, Player picker, Player other)
    {
        foreach (CardDraftTupleCardItem card in Cards)
        {
            if (card.CardType == cardType)
                card.SetSelectedState(picker);
            else
                card.SetDisabledState(other);
        }
    }

    public void MoveCardTo(CardType cardType, RectTransform slot) => Find(cardType)?.MoveTo(slot);

    /// <summary>
    /// Resets the item to NONE, so Find no longer returns it for the old type.
    /// </summary>
    public void HideCard(CardType cardType) => Find(cardType)?.Initialize(CardType.NONE);

    public void SetButtonsEnabled(bool isEnabled) => Cards.ForEach(card => card.SetButtonEnabled(isEnabled));

    /// <summary>
    /// Null when no active card has this type; moving or hiding then does nothing.
    /// </summary>
    private CardDraftTupleCardItem? Find(CardType cardType) => Cards.Find(card => card.CardType == cardType);
}
