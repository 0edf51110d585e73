using Newtonsoft.Json;

namespace EmberAndOath.Server;

public sealed record ClanLog(string clanId, ClanLogType type, ClanLog.Details data, long creationDate)
{
    [JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
    public sealed record Details(Person user, Person? byUser, ClanRole? clanRole);

    /// <summary>Under the name they had then.</summary>
    public sealed record Person(long userId, string alias);
}
