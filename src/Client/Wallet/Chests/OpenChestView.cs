/*
 * Runs the opening of a chest as a sequence of steps. Show or ShowPendingDoubleCardReward resets
 * everything through SetupChestUI; after that, ShowNextStep first opens the chest and then calls
 * ShowReward for each item in the queue and each stack of cards. The flags chestOpening and
 * ChestOpened tell closed, opening and open apart, and an active close button marks the end. The
 * view changes no balances itself: claiming, closing and doubling go out as signals to the
 * listeners set by BindController.
 */
namespace EmberAndOath.Client;

/// <summary>A chest that shows its items one by one, and then its cards, stack by stack. Each needs a click.</summary>
public sealed class OpenChestView : View
{
    private const int WINS_FOR_DOUBLING = 2;

    public TitlePlate panelTitleLabel = null!;
    public Caption instructionsLabel = null!;
    public Limelight light = null!;
    public ChestFigure chest = null!;
    public ChestItemView item = null!;
    public CardStackRow cardsContainer = null!;
    public DoubleCardsOffer offer = null!;
    public Button nextRewardButtonGo = null!, closeButtonGo = null!;

    public Signal OnCloseView = new(), OnClaimReward = new(), OnAllRewardsShown = new();
    public Signal OnDoubleCardsWithVip = new(), OnDoubleCardsWithAd = new(), OnDoubleCardsSkipAd = new(), OnDoubleCardsWithDiamonds = new();

    private RewardInfo rewardInfo = new();
    private Queue<ChestItem> itemsToShow = [];
    private bool chestOpening, hasOffer;

    public bool ChestOpened { get; private set; }

    /// <summary>Whether everything was shown.</summary>
    public bool ChestClaimed => closeButtonGo.Active;

    public RectTransform ChestTransform => chest.frontImage.Rect;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private bool HasMoreRewards => itemsToShow.Count > 0 || cardsContainer.HasMore;

    // Also compared by id, since an update from the server replaces the objects in the list.
    private bool IsUnclaimed =>
        User.economyInfo.availableRewards.Any(waiting => waiting == rewardInfo || (waiting.id != 0 && waiting.id == rewardInfo.id));

    /// <summary>
    /// Needs a chest type that allows doubling, the player's latest chest, and two wins in total,
    /// so 1 current and 1 legacy win are enough. Without a latest chest the ids differ and the
    /// result is false.
    /// </summary>
    private bool CanBeDoubled => rewardInfo.chestType.CanDouble() && User.economyInfo.lastChestRewardInfo?.id == rewardInfo.id
        && User.statsInfo.BattleWins + User.statsInfo.legacyWins >= WINS_FOR_DOUBLING;

    /// <summary>
    /// All the parameters have the same type, so the compiler won't notice two swapped callbacks.
    /// </summary>
    public void BindController(Action closeAction, Action claimReward, Action allRewardsShown,
        Action doubleCardsWithVip, Action doubleCardsWithAd, Action doubleCardsSkipAd, Action doubleCardsWithDiamonds)
    {
        OnCloseView.SetListener(closeAction);
        OnClaimReward.SetListener(claimReward);
        OnAllRewardsShown.SetListener(allRewardsShown);
        OnDoubleCardsWithVip.SetListener(doubleCardsWithVip);
        OnDoubleCardsWithAd.SetListener(doubleCardsWithAd);
        OnDoubleCardsSkipAd.SetListener(doubleCardsSkipAd);
        OnDoubleCardsWithDiamonds.SetListener(doubleCardsWithDiamonds);
    }

    public void Show(RewardInfo rewardInfo)
    {
        SetupChestUI(rewardInfo, pendingDoubleCardReward: false);
        instructionsLabel.Text = Localization.Say(LocKey.TAP_TO_OPEN);
        chest.Beckon();
    }

    /// <summary>Shows the open chest with all cards again, so that they can be doubled after a video.</summary>
    public void ShowPendingDoubleCardReward(RewardInfo rewardInfo)
    {
        SetupChestUI(rewardInfo, pendingDoubleCardReward: true);
        // SetupChestUI has filled the queue again, and these items must not be shown a second time
        // after the video.
        itemsToShow.Clear();
        ChestOpened = true;
        chest.ShowOpen();
        cardsContainer.ShowAll();
        ShowEnd();
    }

    /// <summary>
    /// Is true from the start of the opening, whereas ChestOpened waits until it has finished. A
    /// second click during the opening therefore can't claim the reward again.
    /// </summary>
    public bool IsChestOpened() => ChestOpened || chestOpening;

    /// <summary>
    /// A closed chest whose reward still waits in the player's list is only claimed here; it opens
    /// when ShowNextStep is called afterwards. Otherwise the click is an ordinary step.
    /// </summary>
    public void ButtonClick_NextRewardOrClose()
    {
        if (!IsChestOpened() && IsUnclaimed)
            OnClaimReward.Invoke();
        else
            ShowNextStep();
    }

    /// <summary>
    /// With one item and two stacks, the first step opens the chest and shows the item, the second
    /// shows a stack, and the third shows the last stack with the close button. With one item and
    /// no cards, the second step raises OnAllRewardsShown instead.
    /// </summary>
    public void ShowNextStep()
    {
        if (chestOpening)
            return;

        if (ChestOpened)
        {
            item.Hide(() =>
            {
                if (HasMoreRewards)
                    ShowReward();
                else
                    OnAllRewardsShown.Invoke();
            });
            return;
        }

        // Must be set before Open, so that the callback has the last word on both flags even if it
        // runs at once.
        chestOpening = true;
        instructionsLabel.Text = "";
        chest.Open(() =>
        {
            ChestOpened = true;
            chestOpening = false;
            ShowReward();
        });
    }

    public void ShowCardsDoubledAnimation()
    {
        offer.Hide();
        cardsContainer.Double(EventsManager.Instance.OnCardsReceived.Invoke);
    }

    private void SetupChestUI(RewardInfo reward, bool pendingDoubleCardReward)
    {
        rewardInfo = reward;
        itemsToShow = new Queue<ChestItem>(ChestItem.AllIn(reward));
        ChestOpened = false;
        chestOpening = false;
        // CanBeDoubled reads the rewardInfo field, so this must follow its assignment. The result
        // is kept for the whole opening, since the card row leaves room for the offer from the
        // start.
        hasOffer = CanBeDoubled;

        // Some types of chests have neither a name nor pictures, so they look like gifts.
        ChestType look = reward.chestType.GetNameKey() == LocKey.ERROR ? ChestType.GIFT : reward.chestType;
        panelTitleLabel.Text = Localization.Say(look.GetNameKey());
        chest.Show(look);
        light.Light = Palette.EMBER;
        item.Clear();
        cardsContainer.Prepare(reward.cards ?? [], leavesRoomForOffer: hasOffer);
        // Also runs when there is no offer, which hides one left over from an earlier chest.
        offer.Prepare(User.economyInfo.vipSubscriptionActive.Value, pendingDoubleCardReward,
            InformationController.Instance.GameData.duplicateRewardsHardCurrency);
        // Also resets ChestClaimed, which is read from this button.
        closeButtonGo.Active = false;
        nextRewardButtonGo.Active = true;
    }

    private void ShowReward()
    {
        light.Light = Palette.EMBER;
        // Items come before cards. The last branch is reached only by a chest that is empty when
        // it opens, because ShowNextStep checks for more rewards before it calls this method.
        if (itemsToShow.TryDequeue(out ChestItem? next))
            ShowItem(next);
        else if (cardsContainer.HasMore)
            ShowCardStack();
        else
            ShowEnd();

        // At the end a chest with cards has a button instead.
        instructionsLabel.Text = ChestClaimed ? "" : Localization.Say(HasMoreRewards ? LocKey.TAP_FOR_NEXT_REWARD : LocKey.TAP_TO_CLOSE);
    }

    private void ShowItem(ChestItem next)
    {
        light.Light = next.Light;
        chest.Spit();
        item.Show(next, User);
        if (next.Kind == ChestItemKind.NEW_CARD)
            Claims.AnnounceCard(rewardInfo.newCard);
    }

    private void ShowCardStack()
    {
        chest.Spit();
        cardsContainer.ShowNext();
        // The last stack ends the sequence at once, without another click, and OnCardsReceived is
        // raised only then, not for each stack.
        if (cardsContainer.HasMore)
            return;

        EventsManager.Instance.OnCardsReceived.Invoke();
        ShowEnd();
    }

    private void ShowEnd()
    {
        if (hasOffer)
            offer.Show();
        instructionsLabel.Text = "";
        closeButtonGo.Active = true;
        // Without this, a click beside the close button would still count as a step.
        nextRewardButtonGo.Active = false;
    }
}
