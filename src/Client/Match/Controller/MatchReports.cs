/*
 * Draws on the shared Data record, the match's game and the signed-in user to tell
 * AnalyticsController and PresenceManager what is going on. Replays and live viewing count as
 * watching: they log neither a start nor an end, and their presence carries no match data. Apart
 * from the two report calls, a routine begun in Start keeps the banner hidden.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Reports the start and end of a match to the statistics, and shows friends that the player is in a match.</summary>
internal sealed class MatchReports(GameViewController match) : Component
{
    private const float BANNER_CHECK_SECONDS = 5;

    private static Data Record => Data.Instance;

    private static bool IsWatched => Record.gameContext is GameContext.REPLAY or GameContext.LIVE;

    /// <summary>The player's place in the initial order, from 1; 0 if he doesn't take part.</summary>
    private int StartingPosition => match.Game.Players.FindIndex(player => player.UserId == InformationController.LocalUserId) + 1;

    /// <summary>
    /// The replay event and the presence go out even if nobody is signed in; the stored trophies
    /// and the start event need a user.
    /// </summary>
    public void ReportStart()
    {
        if (Record.gameContext == GameContext.REPLAY)
            AnalyticsController.Instance.LogEvent(AnalyticsController.VIEW_REPLAY);
        if (InformationController.SignedInUser is { } user)
        {
            PersistentData.SetInt(Variables.PREVIOUS_MAX_TROPHIES, user.statsInfo.maxPoints);
            if (!IsWatched)
                AnalyticsController.Instance.LogStartMatch(Record, StartingPosition);
        }
        UpdatePresence(match.Game.gameSettings);
    }

    public void ReportEnd(Player player, bool hasWon)
    {
        if (ShouldLogAnalytics(player))
            AnalyticsController.Instance.LogEndMatch(Record.gameContext, match.Game.gameSettings, hasWon, StartingPosition);
    }

    protected override void Start() => StartRoutine(KeepBannerAway());

    // A banner advertisement that was requested before the match may still load at any time.
    private static IEnumerator KeepBannerAway()
    {
        // Ends for good once there is no banner controller, as only Start begins this routine.
        while (BannerAdController.HasInstance)
        {
            BannerAdController.Instance.HideBanner();
            yield return Wait.RealSeconds(BANNER_CHECK_SECONDS);
        }
    }

    /// <summary>
    /// Compares with the account in online and fixed matches, so without a signed-in user the id is
    /// null and nothing is logged. Other matches use the offline id.
    /// </summary>
    private static bool ShouldLogAnalytics(Player player) => Record.gameContext switch
    {
        GameContext.REPLAY or GameContext.LIVE => false,
        GameContext.ONLINE or GameContext.FIXED => player.UserId == InformationController.SignedInUser?.accountInfo.userId,
        _ => player.UserId == Constants.OFFLINE_USER_ID,
    };

    private static void UpdatePresence(GameSettings settings)
    {
        // The order of the arms matters: watching an event match still counts as watching, while
        // an event played in any other context becomes EVENT_MATCH.
        PresenceState state = Record.gameContext switch
        {
            GameContext.REPLAY => PresenceState.REPLAY,
            GameContext.LIVE => PresenceState.LIVE,
            _ when settings.gameEventType != GameEventType.NONE => PresenceState.EVENT_MATCH,
            GameContext.ONLINE or GameContext.FIXED => settings.HasReward() ? PresenceState.RANKED_MATCH : PresenceState.FRIENDLY_MATCH,
            _ => PresenceState.LOCAL_MATCH,
        };
        Dictionary<string, object?> data = state == PresenceState.LOCAL_MATCH ? [] : new() { ["matchId"] = Record.matchId };
        data["matchStart"] = ServerClock.Now;
        data["fastMatch"] = settings.maxAttackRounds > 0;
        PresenceManager.Instance?.UpdatePresence(state, IsWatched ? null : data);
    }
}
