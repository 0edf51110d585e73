namespace EmberAndOath.Client;

/// <summary>
/// Owns what the server told about the player and the game. The first data of a connection replaces the records; after that
/// they are only refilled in place, so screens may stay bound to them.
/// </summary>
public sealed partial class InformationController : Singleton<InformationController>
{
    /// <summary>Raised when there is data where there was none. Whoever comes later finds <see cref="Initialized"/>.</summary>
    public Signal OnInformationInitialized = new();

    /// <summary>Raised once in a frame in which the player's record was read anew or changed by an answer. Open screens draw themselves then.</summary>
    public Signal OnRecordsChanged = new();

    /// <summary>Raised after it, for the services that are told who is playing.</summary>
    public Signal<UserInfo> OnAccountLoaded = new();

    public Signal<ClanInfo?> OnClanInfoUpdated = new();

    /// <summary>With the other player's id, and null when the friendship has ended.</summary>
    public Signal<long, UserFriendship?> OnFriendshipUpdated = new();
    public Signal<long, UserPresence> OnPresenceUpdated = new();
    public Signal OnGameEventUpdated = new();

    /// <summary>With serie, round and index.</summary>
    public Signal<GameEventType, int, int, int> OnGameEventEliminationMatchUpdated = new();
    public Signal OnUserGameEventUpdated = new();
    public Signal OnUserGameEventInvitationUpdated = new();
    public Signal<UserAward> OnUserAwardUpdated = new();

    private bool hasChanged;

    /// <summary>The player's record while there is a connection, for code that also runs without one.</summary>
    public static UserInfo? SignedInUser => HasInstance && Instance.Initialized ? Instance.UserInfo : null;

    public static long LocalUserId => SignedInUser?.accountInfo.userId ?? Constants.OFFLINE_USER_ID;

    /// <summary>False without a connection, and again after it was shut down. A link that is merely lost doesn't change it.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Null before the first connection; whoever may run then asks <see cref="SignedInUser"/>.</summary>
    public UserInfo UserInfo { get; private set; } = null!;

    /// <summary>Null before the first connection; whoever may run then asks <see cref="Initialized"/>.</summary>
    public GameData GameData { get; private set; } = null!;

    /// <summary>A match of the player's that is still running, or 0.</summary>
    public long RejoinMatchId { get; set; }
    public Dictionary<long, UserPresence> UserPresences { get; private set; } = [];

    /// <summary>The player's clan, once a screen has fetched it.</summary>
    public ClanInfo? ClanInfo { get; private set; }

    /// <summary>By round: the brackets that a screen fetched last.</summary>
    public Dictionary<int, List<GameEventEliminationMatch>>? GameEventEliminationMatches { get; private set; }

    /// <summary>
    /// Set while somebody waits for an answer under the spinner. Screens hear of changes only afterwards, so that whoever asked can first
    /// show what has come of it.
    /// </summary>
    public bool AwaitsAnswer { get; set; }

    public void Initialize(UserInfo userInfo, GameData gameData, long rejoinMatchId, Dictionary<long, UserPresence>? userPresences)
    {
        UserInfo = userInfo;
        GameData = gameData;
        RejoinMatchId = rejoinMatchId;
        UserPresences = userPresences ?? [];
        ClanInfo = null;
        GameEventEliminationMatches = null;   // they may be another account's
        ScreenHelper.SafeAreasByDevice = gameData.deviceSafeAreasMap;
        DeckUtils.KeepBattleDecksOf(userInfo.accountInfo.userId);   // before the first lessons put cards into them
        RulesHost.LocalUserId = static () => SignedInUser?.accountInfo.userId ?? 0;
        if (!Initialized)
        {
            Initialized = true;
            OnInformationInitialized.Invoke();
        }
        OnAccountLoaded.Invoke(userInfo);
        StoreUserDataForPractice();
        NoteChange();
    }

    public void MarkAsUninitialized() => Initialized = false;

    /// <summary>For who changes the record otherwise than through the methods of this class.</summary>
    public void NoteChange() => hasChanged = true;

    // Late, so that all pushes, answers and routines of the frame are told together, and before it is drawn.
    protected override void LateUpdate()
    {
        if (!hasChanged || !Initialized || AwaitsAnswer)
            return;

        hasChanged = false;
        OnRecordsChanged.Invoke();
    }
}
