namespace EmberAndOath.Client;

/// <summary>
/// Owns the records of the player and the game that the server has sent. They are replaced after a
/// <see cref="ConnectionManager.Shutdown"/>. Otherwise only their contents change, also after a lost connection, so screens may stay
/// bound to them.
/// </summary>
public sealed partial class InformationController : Singleton<InformationController>
{
    /// <summary>Raised when <see cref="Initialized"/> becomes true.</summary>
    public Signal OnInformationInitialized = new();

    /// <summary>Raised when <see cref="Initialized"/> becomes false: the session has ended, or the player goes on without a server.</summary>
    public Signal OnSessionEnded = new();

    /// <summary>Raised at most once per frame, after the player's record was read again or changed, so that open screens update.</summary>
    public Signal OnRecordsChanged = new();

    /// <summary>Raised when the records were replaced, for services that need to know the player.</summary>
    public Signal<UserInfo> OnAccountLoaded = new();

    /// <summary>
    /// Raised after the records were fetched again, because the game may have missed pushes. For those who count what is pushed.
    /// </summary>
    public Signal OnRefetched = new();

    public Signal<ClanInfo?> OnClanInfoUpdated = new();

    /// <summary>With the other player's id, and null if the friendship has ended.</summary>
    public Signal<long, UserFriendship?> OnFriendshipUpdated = new();
    public Signal<long, UserPresence> OnPresenceUpdated = new();
    public Signal OnGameEventUpdated = new();

    /// <summary>With serie, round and index.</summary>
    public Signal<GameEventType, int, int, int> OnGameEventEliminationMatchUpdated = new();
    public Signal OnUserGameEventUpdated = new();
    public Signal OnUserGameEventInvitationUpdated = new();
    public Signal<UserAward> OnUserAwardUpdated = new();

    private bool hasChanged;

    /// <summary>The player's record, or null while <see cref="Initialized"/> is false. For code that also runs offline.</summary>
    public static UserInfo? SignedInUser => HasInstance && Instance.Initialized ? Instance.UserInfo : null;

    public static long LocalUserId => SignedInUser?.accountInfo.userId ?? Constants.OFFLINE_USER_ID;

    /// <summary>False before the first connection and after it was shut down on purpose. It stays true if the connection is lost.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Null before the first connection. Code that may run then uses <see cref="SignedInUser"/>.</summary>
    public UserInfo UserInfo { get; private set; } = null!;

    /// <summary>Null before the first connection. Code that may run then checks <see cref="Initialized"/>.</summary>
    public GameData GameData { get; private set; } = null!;

    /// <summary>The player's match that is still running, or 0.</summary>
    public long RejoinMatchId { get; set; }
    public Dictionary<long, UserPresence> UserPresences { get; private set; } = [];

    /// <summary>What this game has told the server last. The server's own record of it may be older when it arrives.</summary>
    public UserPresence? OwnPresence { get; set; }

    /// <summary>The player's clan. Null until a screen has fetched it, and without a clan.</summary>
    public ClanInfo? ClanInfo { get; private set; }

    /// <summary>The brackets that a screen has fetched last, by round.</summary>
    public Dictionary<int, List<GameEventEliminationMatch>>? GameEventEliminationMatches { get; private set; }

    /// <summary>
    /// True while the spinner waits for an answer. <see cref="OnRecordsChanged"/> is delayed until then, so that the screen that sent the
    /// request can show the result first.
    /// </summary>
    public bool AwaitsAnswer { get; set; }

    public void Initialize(UserInfo userInfo, GameData gameData, long rejoinMatchId, Dictionary<long, UserPresence>? userPresences)
    {
        UserInfo = userInfo;
        TimesRead++;
        GameData = gameData;
        RejoinMatchId = rejoinMatchId;
        UserPresences = userPresences ?? [];

        // The new records may belong to another account.
        ClanInfo = null;
        GameEventEliminationMatches = null;

        ScreenHelper.SafeAreasByDevice = gameData.deviceSafeAreasMap;
        RulesHost.LocalUserId = static () => SignedInUser?.accountInfo.userId ?? 0;
        PersistentData.SignIn(userInfo.accountInfo.userId);   // before anybody reads or stores something of the account

        if (!Initialized)
        {
            Initialized = true;
            OnInformationInitialized.Invoke();
        }

        OnAccountLoaded.Invoke(userInfo);
        StoreUserDataForPractice();
        NoteChange();
    }

    /// <summary>Takes over everything that is pushed otherwise. The objects stay the same, since open screens hold them.</summary>
    public bool Refresh(UserInfo userInfo, GameData gameData, long rejoinMatchId, Dictionary<long, UserPresence> userPresences)
    {
        KeepEventRecords(userInfo);
        if (!SetUserInfo(SharedJson.Write(userInfo)))
            return false;

        GameData.SetServerTime(gameData.serverTime);
        foreach (GameEventType ended in GameData.gameEventsMap.Keys.Except(gameData.gameEventsMap.Keys).ToList())
            GameData.gameEventsMap.Remove(ended);
        foreach ((GameEventType type, GameEvent gameEvent) in gameData.gameEventsMap)
            SetGameEvent(type, SharedJson.Write(gameEvent));
        GameData.offers = gameData.offers;
        GameData.seasons = gameData.seasons;
        GameData.battlePass = gameData.battlePass;
        RejoinMatchId = rejoinMatchId;
        foreach (long formerFriend in UserPresences.Keys.Except(userPresences.Keys).ToList())
            ForgetPresence(formerFriend);
        AddUserPresences(userPresences);
        OnGameEventUpdated.Invoke();
        OnUserGameEventUpdated.Invoke();
        OnRefetched.Invoke();
        return true;
    }

    public void MarkAsUninitialized()
    {
        Initialized = false;
        OnSessionEnded.Invoke();
    }

    /// <summary>Must be called after the record was changed without the methods of this class.</summary>
    public void NoteChange() => hasChanged = true;

    // After all pushes, answers and routines of the frame, but before it is drawn.
    protected override void LateUpdate()
    {
        if (!hasChanged || !Initialized || AwaitsAnswer)
            return;

        hasChanged = false;
        OnRecordsChanged.Invoke();
    }
}
