namespace EmberAndOath.Client;

/// <summary>The leaderboard of players by level. There is no trophy beside its numbers.</summary>
public sealed class UserLevelLeaderboardView : UserBoardView
{
    public static Page Build(UserLevelLeaderboardView view)
    {
        Page page = BoardLayout.AllTime(view, LocKey.LEVEL_LEADERBOARD_TITLE);
        view.entries.OnNewItem += row => row.showIcon = false;
        view.ownRank.pointsLabel.Picture = null;
        foreach (PodiumPlace place in view.podium.places)
            place.score.Picture = null;
        return page;
    }
}
