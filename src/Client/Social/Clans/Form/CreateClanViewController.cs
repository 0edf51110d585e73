/*
 * Fills the shared form for a new clan and, once the texts are valid, checks the price and asks
 * the server to create it. The answer brings the user's and the clan's new records, which replace
 * the local ones before the clan screen is reopened.
 */
namespace EmberAndOath.Client;

/// <summary>Creates a clan, which costs coins.</summary>
public sealed class CreateClanViewController() : ClanFormViewController(LocKey.CREATE_CLAN_HEADER)
{
    private static int CreationPrice => Records.GameData.clanCreationPriceSoftCurrency;

    public override void Open()
    {
        base.Open();
        view.ShowCreate(CreationPrice);
    }

    protected override void Accept(ClanFormData data)
    {
        // True means that the player is short of coins and has been offered more, so nothing is
        // created now. The callback goes through Submit, which checks texts and price again.
        if (!VirtualPurchaseController.OfferMoreIfShort(new Price(CreationPrice, 0), this, () => Submit(data)))
            Create(data);
    }

    private void Create(ClanFormData data) => CallServer(call => ClanService.CreateClan(
        data.name, data.description, data.shieldAvatarType, data.shieldColor, data.joinType, data.requiredPoints, data.language,
        (result, userJson, clanJson) =>
        {
            if (!call.Succeeded(result))
                return;

            AnalyticsController.Instance.LogEvent(AnalyticsController.CREATE_CLAN_EVENT);
            Records.SetUserInfo(userJson);
            Records.SetClanInfo(clanJson);
            // The records above are stored even if the window has gone, because the clan exists on
            // the server by then. Only the sound and the change of screen depend on the window.
            if (IsDestroyed)
                return;

            SoundController.Instance.PlayClip(SFX.CARD_UNLOCKED);
            Close(Screens.Get<ClanViewController>().Reopen);
        }));
}
