/*
 * Gathers the separate records of a player into one object. Every part except discordUserId starts
 * as an empty object or collection, so code can read and add without a null check. Field names
 * make up the JSON that the client reads, so renaming one changes the protocol.
 */
namespace EmberAndOath.Server;

/// <summary>Everything that a client is told about its player.</summary>
public sealed class UserInfo
{
    public ActivityInfo activityInfo = new();
    public AccountInfo accountInfo = new();
    public StatsInfo statsInfo = new();
    public PolicyInfo policyInfo = new();
    public EconomyInfo economyInfo = new();
    public DeckInfo newDeckInfo = new();
    public UserClan userClan = new();
    public Dictionary<int, UserSeason> userSeasons = [];
    public Dictionary<int, UserBattlePass> userBattlePasses = [];

    // By event and serie, then by phase or by the invitation's id.
    public Dictionary<GameEventType, Dictionary<int, UserGameEvent>> userGameEvents = [];
    /// <summary>
    /// The inner dictionaries are not created in advance: a first entry for an event or serie needs
    /// its outer levels added before it. The last key is the phase.
    /// </summary>
    public Dictionary<GameEventType, Dictionary<int, Dictionary<int, UserGameEventPhase>>> userGameEventPhases = [];
    public Dictionary<GameEventType, Dictionary<int, Dictionary<string, UserGameEventInvitation>>> userGameEventInvitations = [];
    public Dictionary<GameEventType, Dictionary<int, UserGameEventAutoMatch>> userGameEventAutoMatches = [];

    public List<UserFeedback> userFeedbacks = [];
    public List<UserAward> userAwards = [];
    public List<MatchRequest> matchRequests = [];

    // By the other user's id.
    public Dictionary<long, UserFriendship> userFriendships = [];
    /// <summary>
    /// As JSON, number keys become property names, so user 42 appears under "42".
    /// </summary>
    public Dictionary<long, UserConversation> userConversations = [];

    public UserAchievement userAchievement = new();
    public UserOnboarding userOnboarding = new();
    public List<UserClanRequest> userClanRequests = [];
    public UserWheel userWheel = new();
    public UserOffer userOffer = new();
    public UserCasualGame userCasualGame = new();
    public UserMission userMission = new();
    public UserSetting userSetting = new();
    public UserNews userNews = new();
    public UserEmote userEmote = new();
    /// <summary>
    /// Null for a player without a linked id.
    /// </summary>
    public string? discordUserId;
}

public sealed class ActivityInfo
{
    public long creationDate, lastActiveDate;
}
