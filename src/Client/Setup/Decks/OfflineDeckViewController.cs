namespace EmberAndOath.Client;

/// <summary>The editor of the practice deck, for which all cards are available at their highest level.</summary>
public sealed class OfflineDeckViewController : UIModalViewController<OfflineDeckView>
{
    private readonly DeckEditing editing;

    // A copy while the editor is open, because DeckUtils fills an empty deck with cards when it is read.
    private List<CardType> deck = [];

    public OfflineDeckViewController() : base(OfflineDeckLayout.Build) => editing = new DeckEditing(() => deck, cards =>
    {
        deck = cards;
        DeckUtils.SetOfflineDeck(cards);
    });

    public override void Open()
    {
        base.Open();
        deck = DeckUtils.GetOfflineDeck();
        view.scrollRect.ScrollToStart();
        UpdateUI();
    }

    public void UpdateUI() => view.UpdateUI(DeckEditing.Pad(deck), DeckEditing.GetCardsOutside(deck));

    public void AddCardToDeck(CardType cardType)
    {
        if (GetCardCollectionItem(cardType) is { } item && editing.Add(cardType, item.AddButton, TooltipSide.TOP))
            item.FadeOut(UpdateUI);
    }

    public void RemoveCardFromDeck(CardType cardType)
    {
        editing.Remove(cardType);
        UpdateUI();
    }

    public void ViewCard(CardType cardType, bool unlocked, int cardLevel, int cardCount) =>
        Screens.Get<CardInfoViewController>().Show(cardType, unlocked, cardLevel, cardCount, offline: true, this);

    public OfflineCardMenuDeckItem? GetDeckCardItem(CardType cardType) => view.GetDeckCardItem(cardType);

    public OfflineCardMenuDeckItem? GetCardCollectionItem(CardType cardType) => view.GetCollectionCardItem(cardType);

    protected override void Connect() => view.BindController(ViewCard, AddCardToDeck, RemoveCardFromDeck);
}
