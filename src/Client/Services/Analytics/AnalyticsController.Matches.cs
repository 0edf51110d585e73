/*
 * Logs the start and the end of matches with a shared description of their settings. LogStartMatch
 * and LogEndMatch both take a new dictionary from GenerateGameParameters and add their own entries
 * before they call LogEvent. For online matches TryMarkAsStarted keeps the ids of logged matches
 * in PersistentData, so that a return to a match, even after a restart, logs no second start.
 */
namespace EmberAndOath.Client;

public sealed partial class AnalyticsController
{
    /// <summary>
    /// Each call builds a new dictionary, so callers may add to it. Contexts without a name here,
    /// such as REPLAY and LIVE, give an empty type.
    /// </summary>
    public static Dictionary<string, object?> GenerateGameParameters(GameContext context, GameSettings settings) => new()
    {
        ["ranked"] = settings.ranked,
        ["type"] = context switch
        {
            GameContext.LOCAL => "offline",
            GameContext.ONLINE => "online",
            GameContext.TUTORIAL => "tutorial",
            GameContext.CHALLENGE => "challenge",
            GameContext.FIXED => "fixed",
            _ => "",
        },
        ["map"] = settings.mapType.ToString().ToLowerInvariant(),
        ["customMapId"] = settings.customMapId,
        ["fog"] = settings.fogType == FogType.BASIC,
        ["initialTerritories"] = settings.initialTerritories,
        ["initialTroopCountPerNation"] = settings.initialTroopCountPerNation,
        ["selectNations"] = settings.selectNations,
        ["commandCenter"] = settings.withCommandCenter,
        ["teams"] = settings.teamGame,
        ["teamAmount"] = settings.teamAmount,
        ["teamPlayerAmount"] = settings.teamPlayerAmount,
        ["gameEventType"] = settings.gameEventType,
        ["objectives"] = settings.objectives,
        ["maxAttackRounds"] = settings.maxAttackRounds,
        ["slotUserIds"] = settings.slotInfos.Select(slot => slot.userId).ToList(),
    };

    /// <summary>An online match is logged once, however often the player comes back to it.</summary>
    /// <param name="startingPosition">Counted from 1; 0 for a spectator.</param>
    public void LogStartMatch(Data data, int startingPosition)
    {
        // Only online matches are checked, and the others are logged at each call. The test also
        // marks the match, so it must run just once per start.
        if (data.gameContext == GameContext.ONLINE && !TryMarkAsStarted(data.matchId))
            return;
        // The settings must be present by now, because they are read at once.
        Dictionary<string, object?> parameters = GenerateGameParameters(data.gameContext, data.gameSettings!);
        // The entry is left out, not set to null, when no queue time is known.
        if (data.timeInQueue is { } timeInQueue)
            parameters[TIME_IN_QUEUE] = timeInQueue;
        parameters[STARTING_POSITION] = startingPosition;
        LogEvent(MATCH_START_EVENT, parameters);
    }

    /// <summary>
    /// Has no check for repeats, so call it once per finished match.
    /// </summary>
    public void LogEndMatch(GameContext context, GameSettings settings, bool winMatch, int startingPosition)
    {
        Dictionary<string, object?> parameters = GenerateGameParameters(context, settings);
        parameters["winMatch"] = winMatch;
        parameters[STARTING_POSITION] = startingPosition;
        LogEvent(MATCH_FINISH_EVENT, parameters);
    }

    /// <summary>
    /// Returns true only the first time it sees an id. With [7] stored, 7 gives false and changes
    /// nothing, while 9 gives true and stores [7, 9].
    /// </summary>
    private static bool TryMarkAsStarted(long matchId)
    {
        // Text that can't be read is treated like an empty list, so the match is still logged and
        // the list starts anew.
        if (!SharedJson.TryRead(PersistentData.GetString(Variables.STARTED_MATCHES, "[]"), out List<long>? started))
            started = [];
        if (started.Contains(matchId))
            return false;
        started.Add(matchId);
        PersistentData.SetObject(Variables.STARTED_MATCHES, started);
        PersistentData.Save();
        return true;
    }
}
