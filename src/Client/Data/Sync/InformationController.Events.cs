namespace EmberAndOath.Client;

// The records of events. Pushes update single records; screens that fetch them replace whole tables.
public sealed partial class InformationController
{
    /// <summary>
    /// Whether the record came without any rounds, invitations and wishes for a team when it was last fetched again. Then an open event has to ask
    /// for them.
    /// </summary>
    public bool LacksEventRecords { get; private set; }

    public bool SetGameEvent(GameEventType type, string? json) =>
        type == GameEventType.UNSUPPORTED || Refill(json, () => GameData.gameEventsMap.FindOrCreate(type));

    public bool SetUserGameEvent(GameEventType type, int serie, string? json) =>
        RefillOwn(json, () => UserInfo.userGameEvents.FindOrCreate(type).FindOrCreate(serie));

    public bool SetUserGameEventPhase(GameEventType type, int serie, int phase, string? json) =>
        RefillOwn(json, () => UserInfo.userGameEventPhases.FindOrCreate(type).FindOrCreate(serie).FindOrCreate(phase));

    /// <summary>Null means that the invitation no longer exists.</summary>
    public bool SetUserGameEventInvitation(GameEventType type, int serie, string invitationId, string? json)
    {
        if (json is not null)
            return RefillOwn(json, () => UserInfo.userGameEventInvitations.FindOrCreate(type).FindOrCreate(serie).FindOrCreate(invitationId));
        UserInfo?.userGameEventInvitations.GetValueOrDefault(type)?.GetValueOrDefault(serie)?.Remove(invitationId);
        NoteChange();
        return true;
    }

    /// <summary>Only updates matches that are already in the stored brackets.</summary>
    public bool SetGameEventEliminationMatch(GameEventType type, int serie, int round, int index, string? json) => Refill(json, () =>
        GetGameEventEliminationMatchesForRound(round).Find(match => (match.gameEventType, match.serie, match.index) == (type, serie, index)));

    public void SetGameEvents(IEnumerable<GameEvent> gameEvents) => Replace(
        GameData?.gameEventsMap,
        gameEvents.Where(gameEvent => gameEvent.type != GameEventType.UNSUPPORTED),
        static (table, gameEvent) => table[gameEvent.type] = gameEvent);

    public void SetUserGameEvents(IEnumerable<UserGameEvent> teams) => Replace(UserInfo?.userGameEvents, teams,
        static (table, team) => table.FindOrCreate(team.gameEventType)[team.serie] = team);

    public void SetUserGameEventPhases(IEnumerable<UserGameEventPhase> phases) => Replace(UserInfo?.userGameEventPhases, phases,
        static (table, phase) => table.FindOrCreate(phase.gameEventType).FindOrCreate(phase.serie)[phase.phase] = phase);

    public void SetUserGameEventInvitations(IEnumerable<UserGameEventInvitation> invitations) => Replace(
        UserInfo?.userGameEventInvitations,
        invitations,
        static (table, invitation) => table.FindOrCreate(invitation.gameEventType).FindOrCreate(invitation.serie)[invitation.id] = invitation);

    public void SetUserGameEventAutoMatch(UserGameEventAutoMatch? autoMatch) => Replace(
        UserInfo?.userGameEventAutoMatches,
        autoMatch is null ? [] : new[] { autoMatch },
        static (table, wish) => table.FindOrCreate(wish.gameEventType)[wish.serie] = wish);

    public void SetGameEventEliminationMatches(Dictionary<int, List<GameEventEliminationMatch>>? table)
    {
        GameEventEliminationMatches = table;
        NoteChange();
    }

    public List<GameEventEliminationMatch> GetGameEventEliminationMatchesForRound(int round) =>
        GameEventEliminationMatches?.GetValueOrDefault(round) ?? [];

    // The server may send these only to the page of an event. It does if even the player's rounds are missing, since nobody can take those back.
    // Without earlier rounds, his invitations and wishes may really be gone.
    private void KeepEventRecords(UserInfo newer)
    {
        LacksEventRecords = newer is { userGameEventPhases.Count: 0, userGameEventInvitations.Count: 0, userGameEventAutoMatches.Count: 0 };
        if (!LacksEventRecords || UserInfo.userGameEventPhases.Count == 0)
            return;

        newer.userGameEventPhases = UserInfo.userGameEventPhases;
        newer.userGameEventInvitations = UserInfo.userGameEventInvitations;
        newer.userGameEventAutoMatches = UserInfo.userGameEventAutoMatches;
    }

    private void Replace<TEntry, TRecord>(
        Dictionary<GameEventType, TEntry>? table, IEnumerable<TRecord> records, Action<Dictionary<GameEventType, TEntry>, TRecord> store)
    {
        if (table is null)
            return;
        table.Clear();
        foreach (TRecord record in records)
            store(table, record);
        NoteChange();
    }
}
