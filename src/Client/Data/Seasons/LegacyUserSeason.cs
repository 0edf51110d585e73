namespace EmberAndOath.Client;

/// <summary>A season from the ranking system before the current one.</summary>
public sealed class LegacyUserSeason
{
    public long userId;
    public int season, league;
    public int group = -1;
    public int points, maxPoints;
    public int wins, losses, winStreak, longestWinStreak;
    public bool rewardGiven;
    public string? protocolVersion;

    public bool IsAfterMetaGameChange => int.TryParse(protocolVersion, out int protocol) && protocol > 11;
}
