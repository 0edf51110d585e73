/*
 * Describes one clan in plain fields, with season points kept apart from the other points, and
 * refers to it by clanId.
 */
namespace EmberAndOath.Client;

public sealed class RecommendedClan
{
    public string clanId = "";
    public string name = "";
    public AvatarType shieldAvatarType;
    public int shieldColor;
    public ClanLanguage language;
    public ClanJoinType joinType;
    public int requiredPoints;
    public int memberCount;
    public int points, seasonPoints;
    public long lastActiveDate;
}
