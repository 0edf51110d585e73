/*
 * Reads the player's event data from the nested dictionaries, by type and then serie, and combines
 * it with the shared event map in GameData. The lookups change nothing and give null or an empty
 * list when any level of the key is missing. The count of new events and the choice of battle mode
 * both start from RunningEvents, which filters the map anew on each use.
 */
namespace EmberAndOath.Client;

// The player's part in events.
public sealed partial class UserInfo
{
    private static IEnumerable<GameEvent> RunningEvents =>
        GameData.gameEventsMap.Values.Where(gameEvent => gameEvent.state != GameEventState.INACTIVE);

    public UserGameEvent? GetUserGameEvent(GameEventType type, int serie) => userGameEvents.GetValueOrDefault(type)?.GetValueOrDefault(serie);

    public UserGameEventPhase? GetUserGameEventPhase(GameEventType type, int serie, int phase) =>
        userGameEventPhases.GetValueOrDefault(type)?.GetValueOrDefault(serie)?.GetValueOrDefault(phase);

    /// <summary>
    /// The list is a new one, so adding to it or removing from it leaves the record unchanged.
    /// </summary>
    public List<UserGameEventInvitation> GetUserGameEventInvitations(GameEventType type, int serie) =>
        userGameEventInvitations.GetValueOrDefault(type)?.GetValueOrDefault(serie)?.Values.ToList() ?? [];

    public UserGameEventAutoMatch? GetUserGameEventAutoMatch(GameEventType type, int serie) =>
        userGameEventAutoMatches.GetValueOrDefault(type)?.GetValueOrDefault(serie);

    /// <summary>The player's match in the brackets that were loaded last.</summary>
    public GameEventEliminationMatch? GetGameEventEliminationMatch(int round) => InformationController.Instance
        .GetGameEventEliminationMatchesForRound(round).Find(match => match.GetAllUserIds().Contains(accountInfo.userId));

    /// <summary>
    /// The flag is stored on the device for type and serie together, so the next serie of an event
    /// that was already seen counts as new again.
    /// </summary>
    public int GetNewActiveGameEventCount() =>
        RunningEvents.Count(running => !PersistentData.GetBool($"{Variables.GAME_EVENT_SEEN}{running.type}_{running.currentSerie}", false));

    /// <summary>The event that is shown instead of the ordinary battle mode.</summary>
    public GameEvent? GetBattleModeEvent() => accountInfo.HasTasks && IsTraining()
        ? null
        : RunningEvents.FirstOrDefault(running => running.type.IsCollectionEvent()
            || running.type == GameEventType.TOKEN_MADNESS
            || (running.type == GameEventType.FOG_OF_WAR && BestLeague > 0));
}
