/*
 * Each getter looks in its dictionary first and asks the server only for what is missing there.
 * Players are requested through Fetch, which reports failure as null, and maps through MapService.
 * Only successful answers are stored, so after a failure the next call asks again. Entries are
 * replaced by newer ones but not removed.
 */
namespace EmberAndOath.Client;

/// <summary>
/// Fetches other players and their maps from the server, and keeps them. For known ones the callback is called at once.
/// </summary>
public sealed class CacheManager : Singleton<CacheManager>
{
    private readonly Dictionary<long, UserInfo> userInfoCache = [];
    private readonly Dictionary<string, CustomMap> mapCache = [];

    /// <summary>Never asks the server.</summary>
    public UserInfo? FindKnownUser(long userId) => userInfoCache.GetValueOrDefault(userId);

    public void GetUserInfo(long userId, Action<bool, UserInfo?> callback)
    {
        if (userInfoCache.TryGetValue(userId, out UserInfo? known))
        {
            callback(true, known);
            return;
        }

        Fetch([userId], users =>
        {
            UserInfo? user = users?.FirstOrDefault();
            if (user is not null)
                userInfoCache[userId] = user;
            callback(user is not null, user);
        });
    }

    /// <summary>The users aren't in the order of the ids: those that were known already come first.</summary>
    public void GetUserInfos(IEnumerable<long> userIds, Action<bool, List<UserInfo>?> callback)
    {
        // Duplicates must go, because the counts are compared below: for the ids 7, 7 and 9 at
        // most two users can be known, and the request would never be answered from the cache. An
        // empty request succeeds at once with an empty list.
        List<long> wanted = [.. userIds.Distinct()];
        List<UserInfo> known = [.. userInfoCache.Where(pair => wanted.Contains(pair.Key)).Select(pair => pair.Value)];
        if (known.Count == wanted.Count)
        {
            callback(true, known);
            return;
        }

        Fetch(wanted.FindAll(userId => !userInfoCache.ContainsKey(userId)), users =>
        {
            users?.ForEach(Keep);
            // Success means that the server answered. Ids it returned no user for are simply
            // absent from the list.
            callback(users is not null, users is null ? null : [.. known, .. users]);
        });
    }

    public void GetMap(string mapId, Action<bool, CustomMap?> callback)
    {
        if (mapCache.TryGetValue(mapId, out CustomMap? known))
        {
            callback(true, known);
            return;
        }

        MapService.GetMap(mapId, (result, map) =>
        {
            // A successful answer without a map counts as a failure, so callers never get true
            // together with null.
            if (result != MapServiceResult.SUCCESS || map is null)
            {
                callback(false, null);
                return;
            }

            mapCache[mapId] = map;
            callback(true, map);
        });
    }

    internal void Keep(UserInfo user) => userInfoCache[user.accountInfo.userId] = user;

    private static void Fetch(List<long> userIds, Action<List<UserInfo>?> fetched) =>
        UserModule.GetBatchedUserInfo(userIds, null, null, (result, users) => fetched(result == UserModuleResult.SUCCESS ? users : null));
}
