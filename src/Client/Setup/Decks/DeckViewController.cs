/*
 * DeckUtils holds the decks, their names and the selection, and this controller keeps no copy:
 * each action changes DeckUtils, then UpdateUI reads it again and redraws the page. Cards are
 * added and removed through DeckEditing. Opening the page first takes over the server's decks
 * where UpdateDeckUtils allows it, and closing it sends everything back.
 */
namespace EmberAndOath.Client;

/// <summary>The menu's page of decks. Changes are stored on this device, and sent to the server when the player leaves the page.</summary>
public sealed class DeckViewController() : UIViewController<DeckView>(DeckLayout.Build)
{
    private readonly DeckEditing editing = new(DeckUtils.GetBattleDeckCards, DeckUtils.SetBattleDeckCards);

    private static UserInfo User => InformationController.Instance.UserInfo;

    public override void Open()
    {
        base.Open();
        ShowRecords();
        WhileOpen.Listen(EventsManager.Instance.OnCardsReceived, UpdateUI);   // the marks of new cards aren't part of the player's record
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        DeckService.ChangeDeck(DeckUtils.GetSelectedDeck(), DeckUtils.GetAllBattleDecksCards(), DeckUtils.GetBattleDeckNames());
    }

    public void UpdateUI()
    {
        Dictionary<CardType, CardInfo> owned = User.newDeckInfo.cards;
        List<CardType> deck = DeckUtils.GetBattleDeckCards();
        // Cards without a stat sort last. The lookup keeps this order within both groups and gives
        // an empty sequence for a missing one, for example when the player owns every card.
        ILookup<bool, CardType> others = DeckEditing.GetCardsOutside(deck)
            .OrderBy(card => CardProgressView.FindStat(card)?.requiredLeague ?? int.MaxValue).ToLookup(owned.ContainsKey);
        // Only the displayed list is padded. DeckEditing counts the stored cards to tell whether
        // the deck is full, so NONE must not get into them.
        view.UpdateUI(WithInfo(DeckEditing.Pad(deck)), WithInfo(others[true]), WithInfo(others[false]));

        // Empty slots and cards that the player doesn't own have no entry, so the lookup must not
        // throw for them.
        List<(CardType, CardInfo?)> WithInfo(IEnumerable<CardType> cards) => [.. cards.Select(card => (card, owned.GetValueOrDefault(card)))];
    }

    public void AddCardToDeck(CardType cardType)
    {
        if (GetCardCollectionItem(cardType) is not { } item)
            return;

        // At the outer columns the balloon points inwards: column 0 gives TOP_RIGHT, column 8
        // gives TOP_LEFT.
        TooltipSide side =
            view.IsItemOnLeftSide(item) ? TooltipSide.TOP_RIGHT : view.IsItemOnRightSide(item) ? TooltipSide.TOP_LEFT : TooltipSide.TOP;
        // The deck is already stored when the fade starts, but the redraw is left to its callback,
        // since it would rearrange the items at once.
        if (editing.Add(cardType, item.AddButton, side))
            item.FadeOut(UpdateUI);
    }

    public void RemoveCardFromDeck(CardType cardType)
    {
        editing.Remove(cardType);
        UpdateUI();
    }

    public void ChangeDeck(int deck)
    {
        if (!DeckSelectorView.IsOpen(deck))
        {
            // The callback runs this method again, so the deck is selected only if it is open by
            // then.
            Screens.Get<PurchaseSubscriptionViewController>().Show(this, () => ChangeDeck(deck));
            return;
        }
        DeckUtils.SetSelectedDeck(deck);
        UpdateUI();
    }

    public void ViewCard(CardType cardType, bool unlocked, int cardLevel, int cardCount) =>
        Screens.Get<CardInfoViewController>().Show(cardType, unlocked, cardLevel, cardCount, offline: false, this);

    public CardMenuDeckItem? GetDeckCardItem(CardType cardType) => view.GetDeckCardItem(cardType);

    public CardMenuDeckItem? GetCardCollectionItem(CardType cardType) => view.GetCollectionCardItem(cardType);

    /// <summary>
    /// The order matters, because UpdateUI draws what UpdateDeckUtils may just have replaced.
    /// </summary>
    protected override void ShowRecords()
    {
        UpdateDeckUtils();
        UpdateUI();
    }

    /// <summary>
    /// Without a signed-in user there are no server decks to compare yet, so the comparison waits
    /// for the user's data.
    /// </summary>
    protected override void Start()
    {
        if (InformationController.SignedInUser is null)
            WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, UpdateDeckUtils);
        else
            UpdateDeckUtils();
    }

    protected override void Connect() => view.BindController(ViewCard, AddCardToDeck, RemoveCardFromDeck, ChangeDeck);

    // Takes the server's decks if they are newer, or if this device has none. Otherwise it would overwrite them with empty ones.
    private static void UpdateDeckUtils()
    {
        // Equal times keep the decks of this device: 100 here against 100 there returns, against
        // 101 it goes on. Without a user or server decks, nothing changes.
        if (InformationController.SignedInUser?.newDeckInfo is not { } onServer
            || (DeckUtils.HasBattleDecks() && DeckUtils.GetModificationTime() >= onServer.modificationTime))
            return;

        Log.Info("will update deck utils based on server deck");
        DeckUtils.SetSelectedDeck(onServer.selectedDeck);
        DeckUtils.SetAllBattleDecksCards(onServer.decks);
    }
}
