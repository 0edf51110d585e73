/*
 * Answers lookups of users with the view that others may see, for one id, many ids, or a part of
 * the alias. Record keeps a batched answer that covers the veteran's acquaintances.
 */
namespace EmberAndOath.Server;

/// <summary>Other users' records, by id or by a part of the name.</summary>
public sealed class UserSearch : Area
{
    private const int MOST_FOUND = 20;

    /// <summary>"users" holds everybody whom the veteran knows.</summary>
    public override void Record(Recorder recorder)
    {
        User veteran = World.UserOf(Account.VETERAN);
        // The friendship keys add users whose requests are still open.
        IEnumerable<long> userIds = Get<Presences>().AcquaintancesOf(veteran).Select(user => user.Id).Union(veteran.info.userFriendships.Keys);
        recorder.Keep("users", Account.VETERAN, "GET_BATCHED_USER_INFO", new { userIds });
    }

    [Handles("GET_BASIC_USER_INFO")]
    private Reply FindOne(long userId) => Reply.Packed(World.GetUser(userId).AsSeenByOthers());

    [Handles("GET_BATCHED_USER_INFO")]
    private Reply FindMany(List<long>? userIds, string? alias = null)
    {
        // Shorter names come first, so the closest matches survive the limit. A blank alias finds
        // nobody by name.
        IEnumerable<User> named = string.IsNullOrWhiteSpace(alias) ? [] : World.Users
            .Where(user => user.Alias.Contains(alias.Trim(), StringComparison.OrdinalIgnoreCase))
            .OrderBy(user => user.Alias.Length).Take(MOST_FOUND);
        return Reply.Packed(new { users = World.FindUsers(userIds ?? []).Union(named).Select(user => user.AsSeenByOthers()) });
    }
}
