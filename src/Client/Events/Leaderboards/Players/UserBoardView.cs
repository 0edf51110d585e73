/*
 * Gives one loaded board to both the paged list and the podium, while the player's own rank
 * arrives separately through ShowOwner.
 */
namespace EmberAndOath.Client;

/// <summary>A leaderboard of players or of teams.</summary>
public abstract class UserBoardView : BoardView<UserLeaderboardInfo>
{
    public readonly LongList<UserLeaderboardEntryItem, UserLeaderboardEntry> entries = new() { PageSize = DATA_PAGE_SIZE };

    public override ScrollList List => entries;

    public override void ShowOwner(UserInfo user) => ownRank.ShowPlayer(user);

    public override void ShowEntries(UserLeaderboardInfo leaderboardInfo)
    {
        entries.Show(leaderboardInfo.entries);
        // Reads the same entries as the list, so both come from one answer.
        podium.Show(leaderboardInfo.entries, (place, entry) => place.Show(entry));
    }
}
