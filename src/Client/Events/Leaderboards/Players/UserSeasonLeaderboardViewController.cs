/*
 * Chooses the board by season and by the player's group in that season. ChangeSeason sets the
 * league icon before the base class handles the change, and the info button opens the list of
 * season rewards.
 */
namespace EmberAndOath.Client;

/// <summary>The leaderboard of one season, for the group of leagues to which the player belonged.</summary>
public sealed class UserSeasonLeaderboardViewController() : UserBoardViewController<UserSeasonLeaderboardView>(UserSeasonLeaderboardView.Build)
{
    public override void ChangeSeason(int season)
    {
        // A season or group outside the lists gives null, which hides the icon below.
        List<int>? leagues =
            InformationController.Instance.GameData.seasons.ElementAtOrDefault(season)?.groups.ElementAtOrDefault(GroupIn(season));
        view.ShowGroup(leagues is [var first, ..] ? first : null);
        base.ChangeSeason(season);
    }

    public void ShowSeasonInfo() => Present<SeasonInfoViewController>();

    protected override void Connect()
    {
        base.Connect();
        view.infoButton.onClick += ShowSeasonInfo;
    }

    protected override string BoardOf(int season) => LeaderboardService.GetUserSeasonLeaderboardName(season, GroupIn(season));

    /// <summary>
    /// Without a record for the season the player has no entry to name.
    /// </summary>
    protected override string? EntryIdIn(int season) => User.userSeasons.ContainsKey(season) ? base.EntryIdIn(season) : null;

    /// <summary>
    /// A player without a record for the season is shown group 0.
    /// </summary>
    private static int GroupIn(int season) => User.userSeasons.GetValueOrDefault(season)?.group ?? 0;
}
