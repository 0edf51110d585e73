namespace EmberAndOath.Client;

public sealed class UserLeaderboardEntry : InfiniteScrollEntry
{
    public int position;

    /// <summary>One player, or all members of a team.</summary>
    public List<UserLeaderboardUser> users = [];
    public int score;

    public int GetPosition() => position;
}

public sealed class UserLeaderboardUser : NamedUser;
