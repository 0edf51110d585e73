/*
 * Finds the client's calls that answer through a callback and makes each of them callable with
 * sample arguments, so that tests can run through them without naming them. The constructor builds
 * a listener of the callback's own delegate type, which hands its values as an array to heard, and
 * picks a sample reply from PAYLOADS. A test takes an Operation from All, starts it with Call and
 * sends the reply itself, usually Payload put through Wrap. The instances are shared and hold one
 * listener at a time, so calls whose listeners differ must not overlap.
 */
using System.Linq.Expressions;
using System.Reflection;
using System.Text.RegularExpressions;

namespace EmberAndOath.Client.Tests;

/// <summary>Any operation of a module or service, with a good reply to it.</summary>
internal sealed partial class Operation
{
    /// <summary>
    /// Null is the third case: the JSON is the whole HTTP body, neither compressed nor put into a
    /// data member.
    /// </summary>
    private const bool PACKED = true, PLAIN = false;

    /// <summary>The replies that carry something. A type's name in angle brackets stands for a record of it.</summary>
    private static readonly (string Names, bool? IsPacked, string Json)[] PAYLOADS =
    [
        ("GetInitialData", PACKED, "{userInfo: <UserInfo>, gameData: <GameData>, rejoinMatchId: 4, userPresences: {7: <UserPresence>}}"),
        ("GetUserInfo GetBasicUserInfo ClaimReward PurchaseVirtualCurrencyProduct BuyCosmeticOffer BuyStoreProduct RefreshFreeCards DonateCard",
            PACKED, "{accountInfo: <AccountInfo>}"),
        ("GetBatchedUserInfo", PACKED, "{users: [{accountInfo: <AccountInfo>}]}"),
        ("GetMatchList", PACKED, "{matches: [<MatchInfo>]}"),
        ("GetUserSeasons", PACKED, "{userSeasons: [<UserSeason>]}"),
        ("GetLegacyUserSeasons", PACKED, "{legacyUserSeasons: [<LegacyUserSeason>]}"),
        ("DebugSetPoints", PACKED, "{statsInfo: {}, economyInfo: '{}'}"),
        ("CreateMatch JoinMatch GetResync", PACKED, "{matchId: 4, gameSettings: <GameSettings>, gameJson: '{}', turnActionsJson: '{}', turnTime: 9}"),
        ("GetMatchState", PLAIN, "{state: 'RUNNING'}"),
        ("GetGameEvents", PACKED, "{gameEvents: [<GameEvent>], userGameEvents: [<UserGameEvent>]}"),
        ("GetActiveGameEvent GetGameEventEliminationMatches", PACKED, """
            {userGameEventPhases: [<UserGameEventPhase>], userGameEventInvitations: [<UserGameEventInvitation>],
            userGameEventAutoMatch: <UserGameEventAutoMatch>, gameEventEliminationMatches: {0: [<GameEventEliminationMatch>]}}
            """),
        ("JoinGameEvent JoinEliminationEvent AcceptGameEventInvitation", PLAIN, "{joined: true, userGameEvent: {}, userGameEventPhase: {}}"),
        ("InviteToGameEvent", PLAIN, "<UserGameEventInvitation>"),
        ("JoinGameEventAutoMatch", PLAIN, "<UserGameEventAutoMatch>"),
        ("GetSteamPriceMatrix", PLAIN, "<ClientPriceMatrix>"),
        ("GetChat", PACKED, "{chats: [<ChatInfo>]}"),
        ("GetUserClan CreateClan JoinClan AcceptClanInvitation AcceptClanJoinRequest", PACKED,
            "{joined: true, userInfo: {}, clanInfo: {}, memberPresences: {7: <UserPresence>}}"),
        ("GetClan RemoveUserFromClan", PACKED, "<ClanInfo>"),
        ("GetClans GetRecommendedClans", PACKED, "{clans: [<Clan>], recommendedClans: [<RecommendedClan>], requests: {a: 'INVITATION'}}"),
        ("GetRecommendedUsers", PACKED, "{recommendedUsers: [<RecommendedUser>]}"),
        ("GetClanLog", PACKED, "{clanLogs: [<ClanLog>]}"),
        ("InviteUserToClan", PLAIN, "{joined: false, request: <ClanRequestInfo>}"),
        ("CreateClanCardRequest", PLAIN, "<UserClanCardRequest>"),
        ("SpeedUpMissionCooldown ChangeMission GetMissionSlotInfo DebugChangeMission Feedback GetLoginAccessToken GetJoinChannelAccessToken",
            PLAIN, "{any: 'text'}"),
        ("GetUserOnboarding", PACKED, "<UserOnboarding>"),
        ("FixedMatchResult", PACKED, "{userInfo: {}, matchResultData: <MatchResultData>}"),
        ("GetMap", PLAIN, "<CustomMap>"),
        ("GetMaps GetUserMaps GetNonValidatedMaps", PACKED, "{maps: [<CustomMap>]}"),
        ("UploadMap", PLAIN, "{version: 2}"),
        ("AddFriend", PLAIN, "{accepted: true, friendship: {}, presence: {}}"),
        ("LinkWithDiscord", PLAIN, "<DiscordLink>"),
        ("GetBattlePass", PACKED, "<BattlePass>"),
        // The whole body
        ("GetMatches", null, "{matches: [<MatchHistoryMatch>]}"),
        ("GetMatch", null, "<MatchHistoryMatch>"),
        ("GetUserRange", null, "<UserLeaderboardInfo>"),
        ("GetClanRange", null, "<ClanLeaderboardInfo>"),
        ("GetRank LinkWithSteam GetXsollaLinkData", null, "{rank: 5, score: 6, hardReward: 50}"),
    ];

    private readonly MethodInfo method;
    private readonly bool? isPacked;
    private readonly object?[] arguments;
    /// <summary>
    /// Read only when an answer arrives, so a late answer to an earlier call goes to the newest
    /// listener.
    /// </summary>
    private Action<object?[]>? heard;

    /// <summary>
    /// A callback that takes a RewardInfo gets that record as its payload, before the table is
    /// looked at. Otherwise the first row with the method's name as a whole word counts, whatever
    /// type the method is in. Without such a row all three values are null, and so is Payload.
    /// </summary>
    private Operation(MethodInfo method, Type callback)
    {
        this.method = method;
        ParameterExpression[] values = [.. callback.GenericTypeArguments.Select(type => Expression.Parameter(type))];
        Action<object?[]> tell = told => heard!(told);
        // For an Action<R, int> this compiles (r, n) => tell(new object[] { r, n }). The
        // conversion boxes enums and numbers, which NewArrayInit would refuse as elements of an
        // object array.
        Delegate listener = Expression.Lambda(callback, Expression.Invoke(Expression.Constant(tell),
            Expression.NewArrayInit(typeof(object), values.Select(value => Expression.Convert(value, typeof(object))))), values).Compile();
        // Null for an optional parameter is not its declared default: Invoke passes the zero value
        // of a value type, such as false for a bool.
        arguments = [.. method.GetParameters().Select(parameter =>
            parameter.ParameterType == callback ? listener : parameter.IsOptional ? null : Specimen.Of(parameter.ParameterType))];

        (_, isPacked, string? json) = callback.GenericTypeArguments.Contains(typeof(RewardInfo))
            ? ("", PLAIN, "<RewardInfo>")
            : PAYLOADS.FirstOrDefault(row => row.Names.Split(' ').Contains(method.Name));
        // Each name in angle brackets gives way to sample JSON of that type, looked for in the
        // client first and then in the rules. Parsing and writing again turns the loose notation
        // of the table into strict JSON, {version: 2} into {"version":2}. Mutations relies on
        // this, as it finds a value by the quote and colon before it.
        Payload = json == null ? null : Newtonsoft.Json.Linq.JToken.Parse(RecordName().Replace(json, name =>
            Specimen.JsonOf(typeof(UserInfo).Assembly.GetType($"EmberAndOath.Client.{name.Groups[1]}")
                ?? typeof(Game).Assembly.GetType($"EmberAndOath.Rules.{name.Groups[1]}")!))).ToString(Newtonsoft.Json.Formatting.None);
    }

    /// <summary>
    /// Must stay below PAYLOADS: static members are initialized in the order of the text, and the
    /// constructor called here reads that table.
    /// </summary>
    public static IReadOnlyList<Operation> All { get; } =
    [
        .. from type in typeof(UserModule).Assembly.GetExportedTypes()
           where type.Name.EndsWith("Module", StringComparison.Ordinal) || type.Name.EndsWith("Service", StringComparison.Ordinal)
           from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
           from parameter in method.GetParameters()
           where parameter.Name == "callback"
           select new Operation(method, parameter.ParameterType),
    ];

    public bool IsOverTheSocket => method.DeclaringType!.Name.EndsWith("Module", StringComparison.Ordinal);

    /// <summary>JSON, before it is wrapped; none where the result is all.</summary>
    public string? Payload { get; }

    /// <summary>The data of a reply over the socket, or the body of one over HTTP.</summary>
    public string Wrap(string payload)
    {
        string data = isPacked == PACKED ? Gzip.Compress(payload) : payload;
        // Over HTTP the payload becomes a string inside the envelope, JSON within JSON:
        // {"version":2} is sent as {"data":"{\"version\":2}"}.
        return IsOverTheSocket || isPacked == null ? data : SharedJson.Write(new { data });
    }

    /// <summary>The listener gets the result and the values after it.</summary>
    public void Call(Action<object?[]> listener)
    {
        // Set before the method starts, so that one which answers before it returns finds its
        // listener.
        heard = listener;
        method.Invoke(null, arguments);
    }

    /// <summary>
    /// ReplyTests finds operations by this text, such as ClanService.LeaveClan, and names them by
    /// it in its failures.
    /// </summary>
    public override string ToString() => $"{method.DeclaringType!.Name}.{method.Name}";

    [GeneratedRegex(@"<(\w+)>")]
    private static partial Regex RecordName();
}
