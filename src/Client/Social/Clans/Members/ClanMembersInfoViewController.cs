/*
 * Shows the own clan's members and carries out role changes and expulsions. Connect subscribes to
 * each new list item, so a row's event reaches a public method that asks for confirmation, and
 * only the confirmed action calls the server. A success changes the local records: a new role is
 * written into the member, an expulsion replaces the clan from the returned JSON.
 */
namespace EmberAndOath.Client;

/// <summary>The clan's members with their roles. Roles can be changed here, and members can be expelled.</summary>
public sealed class ClanMembersInfoViewController() : UIViewController<ClanMembersInfoView>(view => view.BuildPage())
{
    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    public void PromoteMember(long userId, ClanRole role) =>
        AlertViewController.Instance.Ask(LocKey.PROMOTE_CONFIRM, () => SetRole(userId, role));

    public void DemoteMember(long userId, ClanRole role) =>
        AlertViewController.Instance.Ask(LocKey.DEMOTE_CONFIRM, () => SetRole(userId, role));

    public void KickMember(long userId) => AlertViewController.Instance.Ask(LocKey.KICK_FROM_CLAN_CONFIRM, () => Kick(userId));

    protected override void ShowRecords() => view.UpdateUI(OwnClan.Info);

    protected override void Connect() => view.list.OnNewItem += item =>
    {
        item.OnPromoteMember += PromoteMember;
        item.OnDemoteMember += DemoteMember;
        item.OnKickMember += KickMember;
    };

    /// <summary>
    /// The member is looked up again when the answer arrives, as the records may have been replaced
    /// meanwhile. If the member is gone, nothing is written.
    /// </summary>
    private void SetRole(long userId, ClanRole role) => CallServer(call => ClanService.SetUserClanRole(userId, role, result =>
    {
        if (call.Succeeded(result))
            OwnClan.FindMember(userId)?.userClan.role = role;
    }));

    private void Kick(long userId) => CallServer(call => ClanService.RemoveUserFromClan(userId, (result, clanJson) =>
    {
        if (call.Succeeded(result))
            InformationController.Instance.SetClanInfo(clanJson);
    }));
}
