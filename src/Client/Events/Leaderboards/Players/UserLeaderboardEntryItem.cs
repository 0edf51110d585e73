/*
 * Draws one row of a board from an entry, which may hold several users for a team. The pool makes
 * one cell per user, and a row that has only a position so far shows its place without players or
 * score.
 */
namespace EmberAndOath.Client;

/// <summary>A row of a leaderboard: the place, the player or the team, and the score.</summary>
public sealed class UserLeaderboardEntryItem : ListRow, InfiniteScrollItem<UserLeaderboardEntry>
{
    public readonly PlaceMark positionLabel;
    public readonly PictureCount scoreLabel;
    public readonly ObjectPool<UserLeaderboardUserItem, UserLeaderboardUser> usersPool;

    public UserLeaderboardEntryItem() : this(132) { }

    public UserLeaderboardEntryItem(float height)
    {
        Touchable = false;
        Height = height;
        Children =
        [
            positionLabel = new PlaceMark { Place = Place.At(Spot.LEFT, 16, 0, 130, height * 0.64f) },
            new Row { Place = Place.Fill(156, 0, 310, 0) }.Pool(out usersPool, () => new UserLeaderboardUserItem(height)),
            scoreLabel = new PictureCount(58) { Along = Align.END, Place = Place.Right(270, 32) },
        ];
    }

    public bool showIcon
    {
        set => scoreLabel.Picture = value ? "trophy" : null;
    }

    /// <summary>
    /// Clears what an earlier entry left in the row; the other overload makes the score visible
    /// again.
    /// </summary>
    public void Initialize(int position)
    {
        IsOwn = false;
        // Positions count from 0, so position 0 is shown as rank 1.
        positionLabel.Rank = position + 1;
        scoreLabel.Active = false;
        usersPool.Reset();
    }

    public void Initialize(UserLeaderboardEntry entry)
    {
        // Set first, because the colour of the place below is chosen from it.
        IsOwn = entry.users.Exists(user => user.userId == InformationController.LocalUserId);
        positionLabel.Rank = entry.position + 1;
        positionLabel.TextColor = IsOwn ? ValueColor : Palette.TEXT_QUIET;
        scoreLabel.Active = true;
        scoreLabel.Count = entry.score;
        scoreLabel.TextColor = TextColor;
        usersPool.Set(entry.users);
        // Runs after Set, so that it colours the cells of this entry's users.
        usersPool.GetActiveItems().ForEach(player => player.TextColor = TextColor);
    }

    public float GetHeight() => Height;
}
