/*
 * Connects the tab's two signals to the ways of getting free cards: WatchAd goes through
 * Claims.AfterVideo to Claim, while Claim asks the server at once. After a success Claim books the
 * cards in the player's record and marks the slot as claimed.
 */
namespace EmberAndOath.Client;

/// <summary>The tab of the day's free cards. The shop doesn't show it at present.</summary>
public sealed class ShopCardsSectionViewController() : ShopSectionViewController<ShopCardsSectionView>(ShopCardsSectionView.Build)
{
    public void WatchAd(CardType cardType) => Claims.AfterVideo(AnalyticsController.FREE_CARDS, this, () => Claim(cardType));

    public void Claim(CardType cardType)
    {
        int index = Array.FindIndex(User.economyInfo.freeCardSlots, slot => slot.type == cardType);
        if (index < 0)
        {
            view.UpdateUI();   // the server has replaced the day's cards
            return;
        }

        // Read before the call, since the slots may have changed when the answer comes. For the
        // same reason the slot is looked up again below, and nothing is marked if it's gone.
        int amount = User.economyInfo.freeCardSlots[index].amount;
        CallServer(call => ShopModule.ClaimFreeCards(index, result =>
        {
            if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
                return;

            Dictionary<CardType, int> cards = new() { [cardType] = amount };
            User.AddReward(new RewardInfo { cards = cards });
            Array.Find(User.economyInfo.freeCardSlots, slot => slot.type == cardType)?.claimed = true;
            // The reward is booked above in either case; this just decides whether it's shown.
            if (call.IsWanted)
                Claims.ShowCards(cards, this);
        }), retry: () => Claim(cardType));
    }

    protected override void ShowRecords() => view.UpdateUI();

    protected override void Connect()
    {
        view.OnWatchAd += WatchAd;
        view.OnClaim += Claim;
    }
}
