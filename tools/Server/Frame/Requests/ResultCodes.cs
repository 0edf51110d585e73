/*
 * Turns a result into the number that the HTTP service of a path uses for it. A number is nothing
 * but a position in a list, so inserting or moving a result changes the numbers of those behind
 * it. Reply.ToBody writes the number into a refusal, and Desk uses Find to notice results that a
 * service doesn't have.
 */
using static EmberAndOath.Server.Result;

namespace EmberAndOath.Server;

/// <summary>Each HTTP service numbers its results in its own way: success is 0, then come these, then the two that all end with.</summary>
public static class ResultCodes
{
    /// <summary>
    /// The first path that fits wins, so "/api/social/get" has to stand before "/api/social/". The
    /// empty path fits everything and has to stay last.
    /// </summary>
    private static readonly (string Path, Result[] Results)[] SERVICES =
    [
        ("/api/auth/", [INVALID_DATA, SOCIAL_ID_ALREADY_IN_USE, ACCOUNT_NOT_FOUND, AUTHENTICATION_FAILED]),
        ("/api/balancer/", [NO_SERVER_FOUND, NEED_UPDATE]),
        ("/api/battlePass/", [INVALID_DATA, BATTLE_PASS_NOT_FOUND, INSUFFICIENT_HARD_CURRENCY]),
        ("/api/chest/", [INVALID_DATA, INSUFFICIENT_CHEST_TOKENS, CHEST_IN_COOLDOWN, FREE_TOKENS_IN_COOLDOWN]),
        ("/api/clan/",
        [
            INVALID_DATA, INSUFFICIENT_SOFT_CURRENCY, INSUFFICIENT_HARD_CURRENCY, YOU_ALREADY_HAVE_CLAN, USER_ALREADY_HAS_CLAN, NOT_IN_CLAN,
            INSUFFICIENT_PERMISSIONS, NOT_ENOUGH_ADMINS, CLAN_FULL, CLAN_CLOSED, NOT_ENOUGH_POINTS, CONCURRENCY_ERROR, CARD_NOT_OWNED,
            CARD_REQUEST_IN_COOLDOWN, CARD_REQUEST_ALREADY_EXISTS, CARD_REQUEST_CLOSED, NOT_ENOUGH_CARDS,
        ]),
        ("/api/deck/", [INVALID_DATA, INSUFFICIENT_SOFT_CURRENCY, INSUFFICIENT_CARDS, CARD_ALREADY_MAXED]),
        ("/api/discord/", [AUTHENTICATION_FAILED, INVALID_DATA, SOCIAL_ID_ALREADY_IN_USE, FAILED, NO_CODE_FOUND, NO_LINK_FOUND]),
        ("/api/map/", [INVALID_DATA, NOT_THE_AUTHOR, MAP_TOO_BIG, MAP_NOT_FOUND, AUTHENTICATION_FAILED]),
        ("/api/matches/", [INVALID_DATA, REPLAY_NOT_FOUND]),
        ("/api/mission/", [INVALID_DATA, INSUFFICIENT_HARD_CURRENCY]),
        ("/api/social/get", [INVALID_DATA]),   // the tokens of the voice chat
        ("/api/social/", [INVALID_DATA, YOU_REACHED_MAX_FRIENDS, OTHER_REACHED_MAX_FRIENDS, BLOCKED_BY_RECIPIENT]),
        ("/api/v2/leaderboards/", [INVALID_DATA, RANK_NOT_FOUND]),
        ("", [INVALID_DATA]),
    ];

    /// <summary>Null when the service of that path has no such result.</summary>
    public static int? Find(string path, Result result)
    {
        Result[] own = SERVICES.First(service => path.StartsWith(service.Path, StringComparison.Ordinal)).Results;
        // For "/api/deck/" INSUFFICIENT_CARDS is 3, CONNECTION_FAILED 5 and UNKNOWN_ERROR 6.
        // CLAN_FULL isn't in that list, so IndexOf gives -1 and Find null.
        return Array.IndexOf([SUCCESS, .. own, CONNECTION_FAILED, UNKNOWN_ERROR], result) is >= 0 and var code ? code : null;
    }
}
