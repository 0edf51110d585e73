using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Sells a bundle in two steps: the player pays, and then the game claims the chosen contents. The server keeps a paid bundle as
/// claimable, so it isn't lost if the claim fails.
/// </summary>
public abstract class BundleViewController(Func<BundleView, ViewFrame> layout) : UIModalViewController<BundleView>(layout)
{
    private const float BETWEEN_PARTS = 0.2f, AFTER_PARTS = 1;

    protected StoreProductType productType;

    private bool isClaimed;

    protected static UserInfo User => InformationController.Instance.UserInfo;

    protected abstract bool IsClaimable { get; }

    /// <summary>False if the player has no choice left for one of its parts.</summary>
    protected virtual bool IsComplete => true;

    protected virtual bool HasChoices => true;

    /// <summary>
    /// True from the order until the claim. If the player leaves the pop-up and comes back meanwhile, his choices are still there, unless the
    /// game was started anew.
    /// </summary>
    protected bool KeepsChoices => IsComplete && (IsClaimable || PurchaseManager.Instance.IsPending(productType));

    public override void Open()
    {
        base.Open();
        isClaimed = false;
        WhileOpen.AtEnd(StopAllRoutines);
        foreach (BundlePart part in view.Parts)
            part.Reset(HasChoices);
        UpdateUI();
        BundleOffers.LogShown(productType);
    }

    public virtual void UpdateUI()
    {
        view.buyButton.Kind = IsClaimable ? ButtonKind.EMBER : ButtonKind.VERDIGRIS;
        view.buyButton.Money = IsClaimable
            ? Localization.LocalizeKey(LocKey.CLAIM) : PurchaseManager.Instance.GetProductPriceString(productType);
        view.buyButton.Interactable = IsClaimable || IsComplete;
    }

    public void ButtonClick_Buy()
    {
        if (IsClaimable)
            Claim();
        else if (IsComplete)
            Buy();
    }

    public void Buy() => Checkout.Buy(productType, _ =>
    {
        BundleOffers.EndWithAlert(productType);
        Claim();
    }, screen: this);

    public void Claim()
    {
        if (IsComplete)
            CallServer(SendClaim);
        else
            AlertViewController.Instance.Tell(LocKey.BUNDLE_NOTHING_TO_CHOOSE);
    }

    // After a claim, the pop-up keeps showing the claimed contents until it closes.
    protected override void ShowRecords()
    {
        if (isClaimed)
            return;

        UpdateChoices();
        UpdateUI();
    }

    /// <summary>Removes what the player owns by now from the choices.</summary>
    protected virtual void UpdateChoices() { }

    protected override void Connect() => view.buyButton.onClick += ButtonClick_Buy;

    protected abstract void SendClaim(ServerCall call);

    protected static void GrantLooks(SkinType skin, ColorType color, AvatarType avatar) =>
        User.AddReward(new RewardInfo { skinType = skin, colorType = color, avatarType = avatar });

    protected void PickCard(List<CardType> cards, Action<CardType> picked)
    {
        CardPickerViewController picker = Screens.Get<CardPickerViewController>();
        picker.OnSelectCard.SetListener(picked + (_ => UpdateUI()));
        picker.Show(cards.Select(card => (card, (CardInfo?)null)), this);
    }

    /// <summary>Ends the bundle's offer, marks each part as claimed, opens the chest if there is one, and closes the pop-up.</summary>
    protected void Celebrate(ServerCall call, RewardInfo? chest)
    {
        // If the payment was confirmed late, its offer still runs.
        BundleOffers.EndWithAlert(productType);
        if (!call.IsWanted || view.IsLeaving)
            return;

        isClaimed = true;
        StartRoutine(PlayClaim(chest));
    }

    private IEnumerator PlayClaim(RewardInfo? chest)
    {
        view.buyButton.Interactable = false;   // it would buy another bundle
        List<BundlePart> parts = [.. view.Parts];
        parts.ForEach(part => part.changeButton.Active = false);
        foreach (BundlePart part in parts)
        {
            part.ShowClaimed();
            yield return Wait.Seconds(part == parts[^1] ? AFTER_PARTS : BETWEEN_PARTS);
        }

        if (chest is not null)
            yield return Claims.ShowChest(chest, this);
        Close();
    }
}
