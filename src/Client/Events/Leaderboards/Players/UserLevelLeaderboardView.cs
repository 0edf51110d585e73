namespace EmberAndOath.Client;

/// <summary>The board of players by level. Its numbers have no trophy before them.</summary>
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
