/*
 * Adds two buttons in the same place, one for the video and one for claiming directly, and passes
 * their clicks to the abstract handlers. A subclass calls ShowState when it fills the tile.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for something free. The player watches a video for it, unless he is a VIP.</summary>
public abstract class FreeOfferTile : CardOfferTile
{
    public readonly EmberButton watchAdButtonGo, claimButtonGo;

    protected FreeOfferTile()
    {
        watchAdButtonGo = AddButton(new EmberButton { Text = Localization.Say(LocKey.SHOP_FREE), Symbol = "Film", TextSize = 60 });
        claimButtonGo = AddButton(new EmberButton { Text = Localization.Say(LocKey.CLAIM), TextSize = 60 });
        watchAdButtonGo.onClick += ButtonClick_WatchAd;
        claimButtonGo.onClick += ButtonClick_Claim;
    }

    public abstract void ButtonClick_WatchAd();

    public abstract void ButtonClick_Claim();

    /// <summary>
    /// An unclaimed offer shows the claim button to a VIP and the video button to others; a claimed
    /// one shows the stamp and neither button.
    /// </summary>
    protected void ShowState(bool claimed)
    {
        bool isVip = InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value;
        watchAdButtonGo.Active = !claimed && !isVip;
        claimButtonGo.Active = !claimed && isVip;
        claimedObject.Active = claimed;
    }
}
