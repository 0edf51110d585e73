/*
 * Puts members' wins, losses and points into the shared sortable table, starting with points from
 * high to low; the season view builds on the same columns.
 */
namespace EmberAndOath.Client;

public enum ClanMemberStatsSortOrder { WINS = 0, LOSSES = 1, POINTS = 2 }

public class ClanMembersStatsView() : ClanTableView<ClanMemberStatsItem, MemberResults, ClanMemberStatsSortOrder>(
    ClanMemberStatsSortOrder.POINTS, LocKey.WINS, LocKey.LOSSES, LocKey.POINTS)
{
    protected override int? ValueOf(MemberResults entry, ClanMemberStatsSortOrder order) => order switch
    {
        ClanMemberStatsSortOrder.WINS => entry.Wins,
        ClanMemberStatsSortOrder.LOSSES => entry.Losses,
        _ => entry.Points,
    };
}
