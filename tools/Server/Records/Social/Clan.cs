/*
 * Plain data of a clan; the id is called _id in JSON, and a new clan has shield colour 1, not 0.
 */
namespace EmberAndOath.Server;

public sealed class Clan
{
    [JsonProperty("_id")] public string id = "";
    public long founderUserId;
    public string name = "", description = "";
    public AvatarType shieldAvatarType;
    public int shieldColor = 1;
    public ClanJoinType joinType;
    public int requiredPoints, memberCount, points;
    public long pointsUpdateDate;
    public ClanLanguage language;
}
