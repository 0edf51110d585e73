/*
 * Fills the shared form from an existing clan and sends the changes to the server. ShowUpdateClan
 * must be the way in, because it sets the clan that Open and Accept read. The clan object is
 * changed only after the server has agreed, so a failed call leaves it as it was.
 */
namespace EmberAndOath.Client;

/// <summary>Changes the player's clan. Only a new name costs diamonds.</summary>
public sealed class UpdateClanViewController() : ClanFormViewController(LocKey.UPDATE_CLAN)
{
    private Clan clan = null!;

    private static int RenamePrice => Records.GameData.clanNameChangeCost;

    public void ShowUpdateClan(Clan clan, UIViewController parent)
    {
        // Must come before Present, since Open reads the clan.
        this.clan = clan;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.ShowUpdate(clan, RenamePrice);
    }

    public void UpdateClan(ClanFormData data)
    {
        // Fixed before the call and used again in the answer, so the amount taken off locally is
        // the one that was checked. A change of the description alone gives 0; the comparison is
        // exact, so a change of case counts as a new name.
        int price = data.name == clan.name ? 0 : RenamePrice;
        // After a purchase the callback returns here and not to Accept, so the player isn't asked
        // to confirm the new name twice.
        if (VirtualPurchaseController.OfferMoreIfShort(new Price(0, price), this, () => UpdateClan(data)))
            return;

        CallServer(call => ClanService.UpdateClan(
            data.name, data.description, data.shieldAvatarType, data.shieldColor, data.joinType, data.requiredPoints, data.language, result =>
            {
                if (!call.Succeeded(result))
                    return;

                Records.UserInfo.economyInfo.hardCurrency.Value -= price;
                data.CopyTo(clan);
                Records.UpdateClan(clan);
                if (!IsDestroyed)
                    Close();
            }));
    }

    /// <summary>
    /// Asks for confirmation only if the name differs, because that is the change that costs
    /// something.
    /// </summary>
    protected override void Accept(ClanFormData data)
    {
        if (data.name == clan.name)
        {
            UpdateClan(data);
            return;
        }

        AlertViewController.Instance.Show(Localization.Say(LocKey.UPDATE_CLAN_NAME_COST, RenamePrice),
            [AlertButton.Cancel(null, closeAlert: true), AlertButton.Ok(() => UpdateClan(data), closeAlert: true)], backButtonCloses: false);
    }
}
