namespace EmberAndOath.Client;

/// <summary>A card of the practice deck or of its collection, where all are owned and at their highest level.</summary>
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
