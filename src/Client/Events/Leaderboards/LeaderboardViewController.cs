/*
 * Owns one controller for each leaderboard and joins them to the tabs. Connect makes the tab bar,
 * which Open then uses to choose the visible tabs and the first one.
 */
namespace EmberAndOath.Client;

/// <summary>The leaderboards of players and clans. They are loaded again each time this modal opens.</summary>
public sealed class LeaderboardViewController() : UIModalViewController<LeaderboardView>(LeaderboardView.Build)
{
    public readonly UserSeasonLeaderboardViewController userSeason = new();
    public readonly UserPointsLeaderboardViewController userPoints = new();
    public readonly UserLevelLeaderboardViewController userLevel = new();
    public readonly ClanSeasonLeaderboardViewController clanSeason = new();
    public readonly ClanPointsLeaderboardViewController clanPoints = new();
    public LeaderboardTabBarController tabBarController = null!;

    public override void Open()
    {
        base.Open();
        // Cleared before a tab opens, because ChangeSeason would otherwise show the kept entries.
        userSeason.ClearCache();
        userPoints.ClearCache();
        userLevel.ClearCache();
        clanSeason.ClearCache();
        clanPoints.ClearCache();

        List<LeaderboardTab> enabledTabs = [.. Enum.GetValues<LeaderboardTab>()];
        // Only the level tab is ever left out, so the season tab opened below is always in the
        // list.
        if (InformationController.Instance.UserInfo.accountInfo.IsNewUserForXpRemoveAndDailyRewards)
            enabledTabs.Remove(LeaderboardTab.USER_LEVEL);
        tabBarController.Open(enabledTabs, LeaderboardTab.USER_SEASON);
    }

    /// <summary>
    /// The controllers are passed in the order of LeaderboardTab, to match the labels in the view.
    /// </summary>
    protected override void Connect() =>
        tabBarController =
            AddTabs<LeaderboardTabBarController>(view.tabs, view.room, userSeason, userPoints, userLevel, clanSeason, clanPoints);
}
