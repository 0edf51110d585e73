/*
 * Sends the player's clan actions and queries to the game's services and hands each outcome to a
 * callback. A method wraps its arguments in an object, Post turns that object's properties into
 * the JSON body, and Service later maps the HTTP status to a ClanServiceResult. Where a reply
 * carries data, the function given to Answer.To picks out what the callback needs, often through
 * the small private readers at the end of the class. Nothing is kept between calls, so the caller
 * has to store the player, clan and presences it receives.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

/// <summary>
/// The numbers are part of the protocol: a refusal with status 400 or 404 carries a resultCode,
/// which is parsed as an integer and cast to this enum. A resultCode of 9, for example, arrives as
/// CLAN_FULL. Renumbering a member, or inserting one in the middle, would make refusals show up
/// under the wrong name.
/// </summary>
public enum ClanServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    INSUFFICIENT_SOFT_CURRENCY = 2,
    INSUFFICIENT_HARD_CURRENCY = 3,
    YOU_ALREADY_HAVE_CLAN = 4,
    USER_ALREADY_HAS_CLAN = 5,
    NOT_IN_CLAN = 6,
    INSUFFICIENT_PERMISSIONS = 7,
    NOT_ENOUGH_ADMINS = 8,
    CLAN_FULL = 9,
    CLAN_CLOSED = 10,
    NOT_ENOUGH_POINTS = 11,
    CONCURRENCY_ERROR = 12,
    CARD_NOT_OWNED = 13,
    CARD_REQUEST_IN_COOLDOWN = 14,
    CARD_REQUEST_ALREADY_EXISTS = 15,
    CARD_REQUEST_CLOSED = 16,
    NOT_ENOUGH_CARDS = 17,
    /// <summary>
    /// Follows from the status, not from a code in the body: no response, 0, 500, 502, 503 and 504
    /// all lead here. A caller can't conclude from it that a donation or the founding of a clan
    /// didn't happen.
    /// </summary>
    CONNECTION_FAILED = 18,
    UNKNOWN_ERROR = 19,
}

/// <summary>Finding, founding, joining and running a clan. Player and clan are JSON, for <see cref="InformationController"/>.</summary>
public static class ClanService
{
    /// <summary>
    /// Needs no body, as the request names neither clan nor user. The clan is handed on as JSON
    /// text while the presences are parsed, so the callback gets the two in different forms.
    /// </summary>
    public static void GetUserClan(Action<ClanServiceResult, string?, Dictionary<long, UserPresence>?> callback) =>
        Post("/api/clan/getUserClan", null, Answer.To(callback, reply => (ClanJson(reply), Presences(reply))));

    /// <summary>
    /// Parses the whole unpacked data into a ClanInfo, where GetUserClan hands on the text under
    /// "clanInfo". Callers can't swap one for the other.
    /// </summary>
    public static void GetClan(string clanId, Action<ClanServiceResult, ClanInfo?> callback) =>
        Post("/api/clan/getClan", new { clanId }, Answer.To(callback, reply => reply.Data.Unpacked.As<ClanInfo>()));

    /// <summary>Gives the clans and, by clan id, the player's join requests and invitations.</summary>
    public static void GetClans(
        bool requests, bool invitations, string name, ClanLanguage? language, ClanJoinType? joinType, bool hideFull, int limit, int skip,
        Action<ClanServiceResult, List<Clan>?, Dictionary<string, ClanRequestType>?> callback) =>
        Post("/api/clan/getClans", new { requests, invitations, name, language, joinType, hideFull, limit, skip },
            Answer.To(callback, reply => (reply.Data.Unpacked["clans"].As<List<Clan>>(), Requests(reply))));

    /// <summary>
    /// The list has a key of its own, "recommendedClans", but the requests come under the same key
    /// as in GetClans, which is why Requests serves both.
    /// </summary>
    public static void GetRecommendedClans(
        Action<ClanServiceResult, List<RecommendedClan>?, Dictionary<string, ClanRequestType>?> callback) =>
        Post("/api/clan/getRecommendedClans", null, Answer.To(callback, reply =>
            (reply.Data.Unpacked["recommendedClans"].As<List<RecommendedClan>>(), Requests(reply))));

    public static void GetRecommendedUsers(Action<ClanServiceResult, List<RecommendedUser>?> callback) =>
        Post("/api/clan/getRecommendedUsers", null, Answer.To(callback, reply =>
            reply.Data.Unpacked["recommendedUsers"].As<List<RecommendedUser>>()));

    public static void GetClanLog(string clanId, Action<ClanServiceResult, List<ClanLog>?> callback) =>
        Post("/api/clan/getClanLog", new { clanId }, Answer.To(callback, reply => reply.Data.Unpacked["clanLogs"].As<List<ClanLog>>()));

    /// <summary>Gives the player and the clan.</summary>
    public static void CreateClan(
        string name, string description, AvatarType shieldAvatarType, int shieldColor, ClanJoinType joinType, int requiredPoints,
        ClanLanguage language, Action<ClanServiceResult, string?, string?> callback) =>
        Post("/api/clan/createClan", new { name, description, shieldAvatarType, shieldColor, joinType, requiredPoints, language },
            Answer.To(callback, reply => (UserJson(reply), ClanJson(reply))));

    /// <summary>
    /// The form goes to Post as a named type, so IAsker's Guard sees that type and the path before
    /// the request leaves. Its public properties become the JSON members; renaming one changes what
    /// the server receives.
    /// </summary>
    public static void UpdateClan(
        string name, string description, AvatarType shieldAvatarType, int shieldColor, ClanJoinType joinType, int requiredPoints,
        ClanLanguage language, Action<ClanServiceResult> callback) =>
        Post("/api/clan/updateClan",
            new AboutClanForm(name, description, shieldAvatarType, shieldColor, joinType, requiredPoints, language), callback);

    /// <summary>
    /// Gives whether the player has joined. If so, also the player, the clan and its members' presences; if not, the clan has got a join
    /// request.
    /// </summary>
    public static void JoinClan(
        string clanId, Action<ClanServiceResult, bool, string?, string?, Dictionary<long, UserPresence>?> callback) =>
        Post("/api/clan/joinClan", new AboutClan(clanId), Answer.To(callback, reply =>
            reply.Data.Unpacked["joined"].As<bool>() ? (true, UserJson(reply), ClanJson(reply), Presences(reply)) : default));

    public static void LeaveClan(Action<ClanServiceResult> callback) =>
        Post("/api/clan/leaveClan", null, callback);

    /// <summary>
    /// Withdraws the join request that JoinClan leaves with the clan when it gives false.
    /// </summary>
    public static void CancelClanJoinRequest(string clanId, Action<ClanServiceResult> callback) =>
        Post("/api/clan/cancelClanJoinRequest", new AboutClan(clanId), callback);

    /// <summary>Gives the player, the clan and its members' presences.</summary>
    public static void AcceptClanInvitation(
        string clanId, Action<ClanServiceResult, string?, string?, Dictionary<long, UserPresence>?> callback) =>
        Post("/api/clan/acceptClanInvitation", new AboutClan(clanId), Answer.To(callback, reply =>
            (UserJson(reply), ClanJson(reply), Presences(reply))));

    public static void RejectClanInvitation(string clanId, Action<ClanServiceResult> callback) =>
        Post("/api/clan/rejectClanInvitation", new AboutClan(clanId), callback);

    /// <summary>Gives whether the user has joined at once, and if not, the invitation.</summary>
    public static void InviteUserToClan(long userId, Action<ClanServiceResult, bool, ClanRequestInfo?> callback) =>
        Post("/api/clan/inviteUserToClan", new AboutUser(userId), Answer.To(callback, reply =>
            reply.Data["joined"].As<bool>() ? (true, null) : (false, reply.Data["request"].As<ClanRequestInfo>())));

    /// <summary>
    /// The invitation is named by the invited user, not by an id taken from the ClanRequestInfo
    /// that InviteUserToClan gave.
    /// </summary>
    public static void CancelClanInvitation(long userId, Action<ClanServiceResult> callback) =>
        Post("/api/clan/cancelClanInvitation", new AboutUser(userId), callback);

    /// <summary>
    /// Reads no player record, unlike AcceptClanInvitation: here it is another user who joins, so
    /// only the clan and its presences change for the caller.
    /// </summary>
    public static void AcceptClanJoinRequest(long userId, Action<ClanServiceResult, string?, Dictionary<long, UserPresence>?> callback) =>
        Post("/api/clan/acceptClanJoinRequest", new AboutUser(userId), Answer.To(callback, reply => (ClanJson(reply), Presences(reply))));

    public static void RejectClanJoinRequest(long userId, Action<ClanServiceResult> callback) =>
        Post("/api/clan/rejectClanJoinRequest", new AboutUser(userId), callback);

    /// <summary>Gives the clan.</summary>
    public static void RemoveUserFromClan(long userId, Action<ClanServiceResult, string?> callback) =>
        Post("/api/clan/removeUserFromClan", new AboutUser(userId), Answer.To(callback, reply => reply.Data.Unpacked.Text));

    public static void SetUserClanRole(long userId, ClanRole clanRole, Action<ClanServiceResult> callback) =>
        Post("/api/clan/setUserClanRole", new AboutRole(userId, clanRole), callback);

    /// <summary>
    /// Reads Data directly, without Unpacked, as InviteUserToClan does. Which of the two fits
    /// depends on the endpoint, so a reader can't simply be copied from one method to another.
    /// </summary>
    public static void CreateClanCardRequest(
        CardType cardType, int requestedAmount, Action<ClanServiceResult, UserClanCardRequest?> callback) =>
        Post("/api/clan/createClanCardRequest", new { cardType, requestedAmount }, Answer.To(callback, reply =>
            reply.Data.As<UserClanCardRequest>()));

    /// <summary>Gives the player.</summary>
    public static void DonateCard(string clanCardRequestId, int amount, Action<ClanServiceResult, string?> callback) =>
        Post("/api/clan/donateCard", new { clanCardRequestId, amount }, Answer.To(callback, reply => reply.Data.Unpacked.Text));

    public static LocKey GetLocKey(this ClanServiceResult result) => ResultTexts.Of(result);

    /// <summary>
    /// For replies that hold the player beside other things. DonateCard doesn't use it, because
    /// there the whole data is the player.
    /// </summary>
    private static string UserJson(Payload reply) => reply.Data.Unpacked["userInfo"].Text;

    /// <summary>
    /// RemoveUserFromClan goes without this for the same reason: its whole data is the clan, with
    /// no "clanInfo" around it.
    /// </summary>
    private static string ClanJson(Payload reply) => reply.Data.Unpacked["clanInfo"].Text;

    private static Dictionary<long, UserPresence> Presences(Payload reply) =>
        reply.Data.Unpacked["memberPresences"].As<Dictionary<long, UserPresence>>();

    /// <summary>
    /// Join requests and invitations share one dictionary, so a clan has at most one entry, and its
    /// ClanRequestType says which kind it is.
    /// </summary>
    private static Dictionary<string, ClanRequestType> Requests(Payload reply) =>
        reply.Data.Unpacked["requests"].As<Dictionary<string, ClanRequestType>>();
}
