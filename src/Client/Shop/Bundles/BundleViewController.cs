using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A bundle is paid for first and claimed afterwards, with its content named. In between the server holds it as claimable, so
/// a claim that fails or never happens costs nothing.
/// </summary>
public abstract class BundleViewController(Func<BundleView, ViewFrame> layout) : UIModalViewController<BundleView>(layout)
{
    private const float BETWEEN_PARTS = 0.2f, AFTER_PARTS = 1;

    protected StoreProductType productType;

    private bool isClaimed;

    protected static UserInfo User => InformationController.Instance.UserInfo;

    protected abstract bool IsClaimable { get; }

    /// <summary>False while there is nothing to choose for one of its parts.</summary>
    protected virtual bool IsComplete => true;

    protected virtual bool HasChoices => true;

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
    });

    public void Claim()
    {
        if (IsComplete)
            CallServer(SendClaim);
        else
            AlertViewController.Instance.Tell(LocKey.BUNDLE_NOTHING_TO_CHOOSE);
    }

    // What was claimed stays on show until the pop-up closes.
    protected override void ShowRecords()
    {
        if (isClaimed)
            return;

        UpdateChoices();
        UpdateUI();
    }

    /// <summary>For a bundle with choices: what the player has got meanwhile is none any more.</summary>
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

    /// <summary>Stamps each part, opens the chest if one came with it, and closes.</summary>
    protected void Celebrate(ServerCall call, RewardInfo? chest)
    {
        if (!call.IsWanted || view.IsLeaving)
            return;

        isClaimed = true;
        StartRoutine(PlayClaim(chest));
    }

    private IEnumerator PlayClaim(RewardInfo? chest)
    {
        view.buyButton.Interactable = false;   // it would buy the bundle a second time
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
