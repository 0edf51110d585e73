/*
 * Sends bundle purchases to their pop-ups and settles the claims of daily offers. The view's
 * signals start the work: a free claim, by video or VIP, ends in GiveDailyOfferReward, and a paid
 * one runs through BuyCardWithSoftCurrency. Both check the slot, ask the server, and change the
 * user's records after a successful answer. The player may leave the tab in the meantime, so
 * rewards are booked regardless, while pop-ups depend on IsShown.
 */
namespace EmberAndOath.Client;

/// <summary>The shop's first tab: bundles, limited offers, and the day's offers, which are free or cost coins.</summary>
public sealed class ShopOffersSectionViewController() : ShopSectionViewController<ShopOffersSectionView>(ShopOffersSectionView.Build)
{
    public override void Open()
    {
        base.Open();
        // Marks what is on offer at this moment. An offer that starts later has another mark and
        // can still count as new.
        ShopNews.MarkSeen(ShopNews.Offers(), ShopViewController.OFFERS);
    }

    /// <summary>Opens the pop-up of a bundle whose contents the player should see or choose first, and buys everything else at once.</summary>
    public override void BuyStoreItem(StoreProductType productType, Dictionary<string, object?>? purchaseData)
    {
        // The pop-ups get no purchaseData; it is passed on just in the last branch.
        if (productType is StoreProductType.BUNDLE_STARTER or StoreProductType.BUNDLE_STARTER_2)
            ShowStarterBundle(productType);
        else if (productType is StoreProductType.BUNDLE_BASIC)
            ShowBasicBundle();
        else if (productType.IsUnlockCardBundle())
            ShowUnlockCardBundle(productType);
        else
            base.BuyStoreItem(productType, purchaseData);
    }

    public void ShowStarterBundle(StoreProductType productType) => Screens.Get<StarterBundleViewController>().Show(productType, this);

    public void ShowBasicBundle() => Present<BasicBundleViewController>();

    public void ShowUnlockCardBundle(StoreProductType productType) =>
        Screens.Get<UnlockCardBundleViewController>().ShowUnlockCardBundle(productType, this);

    public void ClaimDailyOfferWithAd(DailyOfferSlot slot)
    {
        // Checked before the video, so that nobody watches one for an offer that is gone.
        // GiveDailyOfferReward checks again, because the slot can change while the video runs.
        if (IsStillOffered(slot.FreeOffer is { claimed: false }))
            Claims.AfterVideo(AnalyticsController.DAILY_OFFER, this, () => GiveDailyOfferReward(slot));
    }

    public void ClaimDailyOfferWithVip(DailyOfferSlot slot)
    {
        if (User.economyInfo.vipSubscriptionActive.Value)
            GiveDailyOfferReward(slot);
    }

    public void GiveDailyOfferReward(DailyOfferSlot slot)
    {
        // The pattern also fails if the slot has no free offer. A retry comes through here again,
        // so a slot claimed by then isn't requested twice.
        if (!IsStillOffered(slot.FreeOffer is { claimed: false }))
            return;

        CallServer(call => UserModule.ClaimDailyOffer(slot.Index, softCurrencyOffer: false, (result, reward) =>
        {
            if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
                return;

            // Both ways of claiming lead here, so the method is derived from the subscription as
            // it stands when the answer arrives.
            string method = User.economyInfo.vipSubscriptionActive.Value
                ? AnalyticsController.METHOD_VIP : AnalyticsController.METHOD_REWARDED_AD;
            AnalyticsController.Instance.LogEvent(AnalyticsController.CLAIM_DAILY_OFFER_AD, new() { [AnalyticsController.METHOD] = method });
            User.AddReward(reward!);
            slot.FreeOffer?.claimed = true;
            ShowClaimed(reward!);
            MenuViewController.Current?.tabBarController.UpdateShopOfferMessage();
        }), retry: () => GiveDailyOfferReward(slot));
    }

    public void BuyCardWithSoftCurrency(DailyOfferSlot slot)
    {
        if (!IsStillOffered(slot.CoinOffer is { claimed: false }))
            return;

        // Kept for the whole purchase, so that the check, the log and the deduction use the same
        // amount. With 500 coins and a price of 120, 380 remain.
        int price = slot.CoinOffer!.price;
        // True ends this attempt. The callback starts from the top and reads offer and price anew.
        if (VirtualPurchaseController.OfferMoreIfShort(new Price(price, 0), this, () => BuyCardWithSoftCurrency(slot)))
            return;

        CallServer(call => UserModule.ClaimDailyOffer(slot.Index, softCurrencyOffer: true, (result, reward) =>
        {
            if (!call.SucceededOrOfferRetry(result))
                return;

            AnalyticsController.Instance.LogEvent(AnalyticsController.BUY_SOFT_CURRENCY_OFFER,
                new() { [AnalyticsController.SOFT_CURRENCY] = price });
            User.AddReward(reward!);
            User.economyInfo.softCurrency.Value -= price;
            slot.CoinOffer?.claimed = true;
            ShowClaimed(reward!);
        }), retry: () => BuyCardWithSoftCurrency(slot));
    }

    protected override void ShowRecords() => view.UpdateUI();

    protected override void Connect()
    {
        // The base connects the buy signals of the tiles, which reach the override of BuyStoreItem
        // above.
        base.Connect();
        view.OnClaimDailyOfferWithAd += ClaimDailyOfferWithAd;
        view.OnClaimDailyOfferWithVip += ClaimDailyOfferWithVip;
        view.OnBuyCardWithSoftCurrency += BuyCardWithSoftCurrency;
    }

    protected override void OnPurchased(StorePurchaseData data)
    {
        // Happens even if the tab was left, unlike the animation in the base.
        if (data.productType.IsBundle())
            BundleOffers.End(data.productType);
        base.OnPurchased(data);
    }

    /// <summary>
    /// Returns its argument unchanged. If the offer is gone, the player is told and the tiles are
    /// refreshed, unless the tab was left.
    /// </summary>
    private bool IsStillOffered(bool isOffered)
    {
        if (!isOffered && IsShown)
        {
            AlertViewController.Instance.Tell(LocKey.OFFER_HAS_ENDED);
            view.UpdateUI();
        }
        return isOffered;
    }

    private void ShowClaimed(RewardInfo reward)
    {
        if (IsShown)
            Claims.ShowCards(reward.cards, this);
    }
}
