/*
 * Carries a clan's own data as plain fields, without its members or requests; the id is mapped to
 * the JSON member "_id".
 */
using Newtonsoft.Json;

namespace EmberAndOath.Client;

public sealed class Clan
{
    [JsonProperty("_id")] public string id = "";
    public long founderUserId;
    public string name = "";
    public string description = "";
    public AvatarType shieldAvatarType;
    public int shieldColor;
    public ClanLanguage language;
    public ClanJoinType joinType;
    public int requiredPoints;
    public int memberCount;
    public int points;
    public long pointsUpdateDate;
}
