/*
 * One immutable entry in the log of a clan, with its details nested.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Server;

public sealed record ClanLog(string clanId, ClanLogType type, ClanLog.Details data, long creationDate)
{
    /// <summary>
    /// A null byUser or clanRole is left out of the JSON.
    /// </summary>
    [JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
    public sealed record Details(Person user, Person? byUser, ClanRole? clanRole);

    /// <summary>With the name at that time.</summary>
    public sealed record Person(long userId, string alias);
}
