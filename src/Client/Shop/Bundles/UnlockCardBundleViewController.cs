/*
 * Runs the pop-up in which the player picks a locked card, pays and claims it. The choice lives in
 * selectedCard, where NONE means no card; IsComplete derives from it and decides in the base class
 * whether buying and claiming are possible. Opening reloads the list of cards, and the picker
 * changes the choice afterwards.
 */
namespace EmberAndOath.Client;

/// <summary>A bundle of one card, which the player chooses among those that are still locked.</summary>
public sealed class UnlockCardBundleViewController() : BundleViewController(BundleLayout.UnlockCard)
{
    private List<CardType> selectableCards = [];
    private CardType selectedCard;

    protected override bool IsClaimable => User.economyInfo.claimableUnlockCardBundle;

    protected override bool IsComplete => selectedCard != CardType.NONE;

    protected override bool HasChoices => selectableCards.Count > 0;

    public bool ShouldShow() => IsClaimable || BundleOffers.Allow("unlock card bundle", BundleOffers.AgainstUnlockCard());

    public void ShowUnlockCardBundle(StoreProductType productType, UIViewController parent)
    {
        this.productType = productType;
        parent.Present(this);
    }

    public override void Open()
    {
        // An old choice survives only while its order is pending or waits to be claimed.
        if (!KeepsChoices)
            selectedCard = CardType.NONE;
        // The list comes first, since the choice is checked against it, and base.Open last, since
        // it reads HasChoices for the change button and draws the chosen card.
        UpdateSelectableCardsList();
        UpdateChoices();
        base.Open();
    }

    public void UpdateSelectableCardsList() => selectableCards = BundleChoices.Cards();

    public override void UpdateUI()
    {
        base.UpdateUI();
        view.ShowCard(selectedCard);
    }

    public void ButtonClick_SelectCard() => PickCard(selectableCards, card => selectedCard = card);

    protected override void UpdateChoices() => selectedCard = BundleChoices.KeepCard(selectedCard, selectableCards);

    protected override void Connect()
    {
        base.Connect();
        // The UnlockCard layout always creates this part, hence the !.
        view.card!.nameRibbon.Active = false;
        view.card.changeButton.onClick += ButtonClick_SelectCard;
    }

    protected override void SendClaim(ServerCall call)
    {
        // The copy makes sure that the card unlocked is the one sent, even if the choice changes
        // before the answer.
        CardType card = selectedCard;
        ShopModule.ClaimUnlockCardBundle(card, result =>
        {
            if (!call.SucceededOrOfferRetry(result))
                return;

            User.UnlockCard(card);
            User.economyInfo.claimableUnlockCardBundle = false;
            AnalyticsController.Instance.LogEvent(AnalyticsController.CLAIM_UNLOCK_CARD_BUNDLE,
                new() { [AnalyticsController.CARD_TYPE] = $"{card}" });
            Claims.AnnounceCard(card);
            Celebrate(call, chest: null);
        });
    }
}
