/*
 * Carries one clan's row of a leaderboard, whose place is returned as stored and not computed from
 * the score.
 */
namespace EmberAndOath.Client;

public sealed class ClanLeaderboardEntry : InfiniteScrollEntry
{
    public int position;
    public string clanId = "";
    public string name = "";
    public AvatarType shieldAvatarType;
    public int shieldColor;
    public int memberCount;
    public int score;

    public int GetPosition() => position;
}
