namespace EmberAndOath.Client;

/// <summary>The tab in which the player types a promotion code. The server checks it and returns the reward.</summary>
public sealed class ShopPromoCodeSectionViewController() : ShopSectionViewController<ShopPromoCodeSectionView>(ShopPromoCodeSectionView.Build)
{
    public void Claim(string promoCode) => CallServer(call => UserModule.ClaimPromoCode(promoCode, (result, reward) =>
    {
        if (!call.Succeeded(result))
            return;

        AnalyticsController.Instance.LogEvent(AnalyticsController.CLAIM_PROMO_CODE, new() { [AnalyticsController.PROMO_CODE] = promoCode });
        User.AddReward(reward!);
        if (!call.IsWanted)
            return;

        Claims.ShowChest(reward!, this);
        view.ClearInputField();
    }));

    protected override void Connect() => view.OnClaim += Claim;
}
