/*
 * Keeps the state of the card on display and passes it to the view. Show stores what the caller
 * gives and presents the panel; from then on ShowRecords refreshes it from the user's records,
 * except for the practice deck. An upgrade is checked against the records, sent to the server and
 * entered in the records only when that succeeds. The view then plays its animation, and
 * ShowUpgraded waits for its end before the new level appears. The debug buttons change the
 * records in a similar way, through Cheat.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The details of a card from a deck. The player can also upgrade the card here, unless it is the practice deck.</summary>
public sealed class CardInfoViewController() : UIModalViewController<CardInfoView>(CardInfoLayout.Build)
{
    /// <summary>
    /// What the view shows, which can lag behind the user's records while an upgrade is animated.
    /// </summary>
    private bool unlocked, offline;
    private int cardLevel, cardCount;

    public CardInfoView CardInfoView => view;

    public CardType CardType { get; private set; }

    /// <summary>Whether the card was upgraded since the details were opened, and the animation of that has ended.</summary>
    public bool CardUpgraded { get; private set; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Null in the menu for practice.</summary>
    private static DeckViewController? DeckEditor => Screens.Find<DeckViewController>();

    /// <summary>
    /// The fields are set before the panel is presented, because Open draws the view from them.
    /// </summary>
    public void Show(CardType cardType, bool unlocked, int cardLevel, int cardCount, bool offline, UIViewController parent)
    {
        CardType = cardType;
        this.unlocked = unlocked;
        this.cardLevel = cardLevel;
        this.cardCount = cardCount;
        this.offline = offline;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        UpdateView();
        CardUpgraded = false;
        // The mark is stored for each card type. Seeing the details removes it, and only then are
        // the icon and the deck refreshed.
        if (!PersistentData.GetBool(Variables.NEW_CARD + CardType, false))
            return;

        MarkAsNew(false);
        MenuViewController.Current?.tabBarController.UpdateDeckNotificationIcon();
        DeckEditor?.UpdateUI();
    }

    /// <summary>
    /// Without a deck editor, as in the menu for practice, this only closes the panel.
    /// </summary>
    public void AddCard()
    {
        DeckEditor?.AddCardToDeck(CardType);
        Close();
    }

    public void RemoveCard()
    {
        DeckEditor?.RemoveCardFromDeck(CardType);
        Close();
    }

    public void UpgradeCard()
    {
        // During the animation, the button still shows the price of the last upgrade.
        if (view.IsAnimating || !User.newDeckInfo.cards.TryGetValue(CardType, out CardInfo? card)
            || CardProgressView.FindStat(CardType) is not { } stat || card.level >= stat.GetMaxLevel())
            return;

        // Index 0 is the step from level 1 to 2. If a card at level 2 has 12 copies and
        // upgradeCards[1] is 10, it goes to level 3 with 2 copies left.
        int copies = stat.upgradeCards[card.level - 1];
        int coins = stat.upgradeSoftCosts[card.level - 1];
        if (card.quantity < copies)
            LockHint.Show(LocKey.CARD_DECK_NOT_ENOUGH_CARDS, view.UpgradeButton, TooltipSide.TOP);
        else if (!VirtualPurchaseController.OfferMoreIfShort(new Price(coins, 0), this, UpgradeCard))
            Upgrade(CardType, card.level + 1, card.quantity - copies, coins);
    }

    /// <summary>
    /// The card is marked as new inside the outcome, which runs only after the server has agreed.
    /// </summary>
    public void ButtonClick_DebugGet() => Cheat(DeckService.DebugGetCard, () =>
    {
        MarkAsNew(true);
        return new CardInfo();
    });

    public void ButtonClick_DebugUpgrade() =>
        Cheat(DeckService.DebugUpgradeCard, () => new CardInfo { level = cardLevel + 1, quantity = cardCount });

    /// <summary>
    /// Gives exactly the copies that the next upgrade takes, whatever the card had before.
    /// </summary>
    public void ButtonClick_DebugFill() => Cheat(DeckService.DebugFillCard,
        () => new CardInfo { level = cardLevel, quantity = CardProgressView.FindStat(CardType)!.upgradeCards[cardLevel - 1] });

    // During the animation of an upgrade, the card still shows its old level.
    protected override void ShowRecords()
    {
        if (offline || view.IsAnimating)
            return;

        // A card that isn't in the records is shown as locked, at level 1 and without copies.
        CardInfo? card = User.newDeckInfo.cards.GetValueOrDefault(CardType);
        unlocked = card is not null;
        cardLevel = card?.level ?? 1;
        cardCount = card?.quantity ?? 0;
        UpdateView();
    }

    protected override void Connect()
    {
        view.BindController(UpgradeCard, AddCard, RemoveCard);
        view.debugGetButton.onClick += ButtonClick_DebugGet;
        view.debugUpgradeButton.onClick += ButtonClick_DebugUpgrade;
        view.debugFillButton.onClick += ButtonClick_DebugFill;
    }

    /// <summary>
    /// The level, copies and coins are worked out before the request and entered only on success,
    /// so a failure leaves the records as they were.
    /// </summary>
    private void Upgrade(CardType cardType, int level, int copiesLeft, int coins) =>
        CallServer(call => DeckService.UpgradeCard(cardType, result =>
        {
            if (!call.Succeeded(result))
                return;

            User.newDeckInfo.cards[cardType] = new CardInfo { level = level, quantity = copiesLeft };
            User.economyInfo.softCurrency.Value -= coins;
            AnalyticsController.Instance.LogEvent(AnalyticsController.UPGRADE_CARD, new()
            {
                [AnalyticsController.CARD_TYPE] = cardType,
                [AnalyticsController.CARD_LEVEL] = level,
                [AnalyticsController.VIRTUAL_CURRENCY] = coins,
            });
            // Only the animation depends on whether the answer is still wanted; the records, the
            // coins and the event are updated in either case.
            if (call.IsWanted)
                view.UpgradeCard();
            if (!IsDestroyed)
                StartRoutine(ShowUpgraded());
            EventsManager.Instance.OnCardUpgraded.Invoke(cardType);
        }), retry: UpgradeCard);

    /// <summary>
    /// ShowRecords does nothing during the animation, so it has to be called after it. CardUpgraded
    /// is set even if the panel was closed meanwhile; the next Open resets it.
    /// </summary>
    private IEnumerator ShowUpgraded()
    {
        yield return Wait.While(() => view.IsAnimating);
        if (IsOpen())
            ShowRecords();
        CardUpgraded = true;
    }

    /// <summary>
    /// The outcome is a function so that it is worked out when the answer arrives, from the values
    /// the fields have then.
    /// </summary>
    private void Cheat(Action<CardType, Action<DeckServiceResult>> request, Func<CardInfo> outcome) =>
        CallServer(call => request(CardType, result =>
        {
            if (call.Succeeded(result))
                User.newDeckInfo.cards[CardType] = outcome();
        }));

    private void MarkAsNew(bool isNew)
    {
        PersistentData.SetBool(Variables.NEW_CARD + CardType, isNew);
        PersistentData.Save();
    }

    private void UpdateView() => view.UpdateUI(CardType, unlocked, cardLevel, cardCount, offline);
}
