/*
 * Adds a season selector and loading and error states to the members' table. Select sets the
 * season; then ShowEntries fills the table, or ShowLoading empties it until entries or an error
 * arrive.
 */
namespace EmberAndOath.Client;

public sealed class ClanMembersSeasonView : ClanMembersStatsView
{
    public readonly Selector seasonSelector = new() { Width = 660 };

    public int SelectedSeason { get; private set; }

    public void Select(int season, int currentSeason)
    {
        SelectedSeason = season;
        seasonSelector.Show(BattlePass.GetSeasonName(season), hasPrevious: season > 0, hasNext: season < currentSeason);
        list.ScrollToStart();
    }

    public void ShowLoading(Clan clan)
    {
        ShowTable(clan, []);
        list.ShowLoading();
    }

    public void ShowLoadingError(LocKey error, Action retry) => list.ShowError(error, retry);

    public void ShowEntries(ClanInfo clanInfo, List<UserSeason> userSeasons)
    {
        list.ShowContent();
        // Find gives null for a member without a record in this season, which sorts that row last.
        ShowTable(clanInfo.clan, clanInfo.members.Select(member =>
            new MemberResults(member, userSeasons.Find(season => season.userId == member.accountInfo.userId))));
    }
}
