/*
 * Passes the controller's two lists to the pools that OfflineDeckLayout has created, so the layout
 * must be built before UpdateUI.
 */
namespace EmberAndOath.Client;

/// <summary>The practice deck, and below it all other cards.</summary>
public sealed class OfflineDeckView : DeckEditorView
{
    public ObjectPool<OfflineCardMenuDeckItem, CardType> deckPool = null!, cardCollectionPool = null!;

    public void UpdateUI(List<CardType> deckCards, List<CardType> collectionCards)
    {
        deckPool.Set(deckCards);
        cardCollectionPool.Set(collectionCards);
    }

    public OfflineCardMenuDeckItem? GetDeckCardItem(CardType cardType) => deckPool.GetActiveItems().Find(item => item.CardType == cardType);

    /// <summary>
    /// Null if the card is in the deck, in which case the controller doesn't try to add it.
    /// </summary>
    public OfflineCardMenuDeckItem? GetCollectionCardItem(CardType cardType) =>
        cardCollectionPool.GetActiveItems().Find(item => item.CardType == cardType);
}
