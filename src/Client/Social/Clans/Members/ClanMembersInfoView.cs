/*
 * Feeds the clan's members into the shared sortable table, by donated cards or by points.
 */
namespace EmberAndOath.Client;

/// <summary>
/// Values pair by position with the names passed to the base constructor, so 0 heads the DONATIONS
/// column.
/// </summary>
public enum ClanMemberInfoSortOrder { DONATIONS = 0, POINTS = 1 }

public sealed class ClanMembersInfoView()
    : ClanTableView<ClanMemberInfoItem, UserInfo, ClanMemberInfoSortOrder>(ClanMemberInfoSortOrder.POINTS, LocKey.DONATIONS, LocKey.POINTS)
{
    public void UpdateUI(ClanInfo clanInfo) => ShowTable(clanInfo.clan, clanInfo.members);

    protected override int? ValueOf(UserInfo member, ClanMemberInfoSortOrder order) =>
        order == ClanMemberInfoSortOrder.DONATIONS ? member.userClan.donatedCards : member.statsInfo.points;
}
