namespace EmberAndOath.Client;

/// <summary>A card in the editor of the practice deck, in which all cards are unlocked and have their highest level.</summary>
public sealed class OfflineCardMenuDeckItem(OfflineDeckView view, float size, bool deckItem)
    : DeckCardItem(view, size, deckItem), IPoolObject<CardType>
{
    public void Initialize(CardType cardType)
    {
        CardType = cardType;
        unlocked = true;
        cardLevel = cardType == CardType.NONE ? 0 : cardType.GetMaxLevel();
        UpdateUI();
    }

    protected override void ShowCard() => cardView.ShowNameOnly(CardType);
}
