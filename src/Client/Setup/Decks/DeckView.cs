/*
 * Shows three lists prepared by the controller: the deck, the owned cards outside it and the cards
 * not yet owned. DeckLayout fills the fields, so it must run before BindController or UpdateUI.
 */
namespace EmberAndOath.Client;

/// <summary>The selected deck, and below it the player's other cards and those that are still locked.</summary>
public sealed class DeckView : DeckEditorView
{
    public DeckSelectorView deckSelectorView = null!;
    public Widget cardCollectionHeaderGo = null!, cardCollectionContainer = null!, toBeFoundHeaderGo = null!, toBeFoundContainer = null!;
    public ObjectPool<CardMenuDeckItem, (CardType, CardInfo?)> deckPool = null!, cardCollectionPool = null!, toBeFoundPool = null!;

    public void BindController(
        Action<CardType, bool, int, int> viewCard, Action<CardType> addCard, Action<CardType> removeCard, Action<int> changeDeck)
    {
        BindController(viewCard, addCard, removeCard);
        deckSelectorView.OnChangeDeck.SetListener(changeDeck);
    }

    public override void Show()
    {
        base.Show();
        // Done here and not in UpdateUI, so that adding or removing a card leaves the list where
        // the player had scrolled it.
        scrollRect.ScrollToStart();
    }

    public void UpdateUI(
        List<(CardType, CardInfo?)> deckCards, List<(CardType, CardInfo?)> collectionCards, List<(CardType, CardInfo?)> toBeFoundCards)
    {
        // An empty section disappears together with its header.
        cardCollectionHeaderGo.Active = cardCollectionContainer.Active = collectionCards.Count > 0;
        toBeFoundHeaderGo.Active = toBeFoundContainer.Active = toBeFoundCards.Count > 0;
        deckPool.Set(deckCards);
        cardCollectionPool.Set(collectionCards);
        toBeFoundPool.Set(toBeFoundCards);
        deckSelectorView.UpdateUI(DeckUtils.GetSelectedDeck());
    }

    /// <summary>
    /// Null if the card isn't in the deck. NONE finds the first empty slot, because the deck
    /// arrives padded with it.
    /// </summary>
    public CardMenuDeckItem? GetDeckCardItem(CardType cardType) => deckPool.GetActiveItems().Find(item => item.CardType == cardType);

    public CardMenuDeckItem? GetCollectionCardItem(CardType cardType) =>
        cardCollectionPool.GetActiveItems().Find(item => item.CardType == cardType);

    public bool IsItemOnLeftSide(CardMenuDeckItem item) => ColumnOf(item) == 0;

    public bool IsItemOnRightSide(CardMenuDeckItem item) => ColumnOf(item) == DeckLayout.COLUMNS - 1;

    /// <summary>
    /// With nine columns, index 8 is in the last column and index 9 is back in column 0. An item
    /// that isn't in the collection has index -1, which gives -1 and so counts as neither left nor
    /// right.
    /// </summary>
    private int ColumnOf(CardMenuDeckItem item) => cardCollectionPool.GetActiveItems().IndexOf(item) % DeckLayout.COLUMNS;
}
