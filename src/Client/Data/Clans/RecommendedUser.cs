namespace EmberAndOath.Client;

/// <summary>A player whom a clan might invite.</summary>
public sealed class RecommendedUser : NamedUser
{
    public Language language;
    public int points, seasonPoints, seasonMatches;
    public long lastActiveDate;
}
