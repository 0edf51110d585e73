namespace EmberAndOath.Client;

/// <summary>Levels are no trophies, so no number here has the cup before it.</summary>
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
