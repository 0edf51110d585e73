/*
 * Fills the table from the local records when the page opens and through ShowRecords, pairing each
 * member with their own statsInfo.
 */
namespace EmberAndOath.Client;

/// <summary>The members' results in all their battles.</summary>
public sealed class ClanMembersStatsViewController() : UIViewController<ClanMembersStatsView>(view => view.BuildPage())
{
    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    protected override void ShowRecords() =>
        view.ShowTable(OwnClan.Info.clan, OwnClan.Info.members.Select(member => new MemberResults(member, member.statsInfo)));
}
