/*
 * Handles what clients send about a match: plans and their withdrawal, requests for the current
 * state, pongs, and signals to other players. Handlers that need a player go through SeatIn, which
 * refuses users without a seat; Resync looks up the match itself because it also serves
 * spectators. Plans are passed to Matches, which plays the round once no living player's plan is
 * missing. Emotes, alerts and previews are only pushed on and leave the match unchanged.
 */
namespace EmberAndOath.Server;

/// <summary>What players ask of a running match, and what they tell each other in it.</summary>
public sealed class MatchRequests : Area
{
    private Matches Matches => Get<Matches>();

    /// <summary>A client whose answer was lost sends its plan again, and the second one is ignored.</summary>
    [Handles("COMMIT_ROUND_ACTIONS")]
    private void Commit(User user, long matchId, int roundNumber, long userId, string actionListJson)
    {
        (RunningMatch match, Seat seat) = SeatIn(matchId, user);
        Require(MayPlanFor(match, user, userId));
        // A plan for another round can't be used. If the game is at round 5 and a plan for round 4
        // arrives, the client is let in again and the refusal itself carries the state it needs to
        // catch up.
        if (match.Game.Finished || roundNumber != match.Game.RoundNumber)
        {
            Matches.Admit(match, seat);
            throw new Refusal(Result.NEED_RESYNC, Reply.Packed(new { gameJson = match.Game.Write(), turnActionsJson = match.CommittedJson }));
        }

        var actions = RulesJson.Read<List<PlayerAction>>(actionListJson);
        // Exactly one end of turn is required, so an empty list is refused, and no action may
        // belong to a player other than the one planned for.
        Require(actions.Count(action => action is EndTurnAction) == 1 && actions.TrueForAll(action => action.UserId == userId));
        // Must precede the commit, which may play the round at once: the result goes only to seats
        // that are present.
        if (!seat.IsPresent)
            Matches.Admit(match, seat);
        // Only a plan of one's own ends a run of missed rounds; planning for a computer player
        // doesn't.
        if (userId == user.Id)
            seat.MissedRounds = 0;
        if (!match.HasCommitted(userId))
            Matches.Commit(match, userId, actions, user);
    }

    [Handles("CANCEL_ROUND_ACTIONS")]
    private void Withdraw(User user, long matchId, long userId, int roundNumber)
    {
        (RunningMatch match, Seat seat) = SeatIn(matchId, user);
        // A player with a result, for example after giving up, can't take the plan back.
        Require(userId == user.Id && seat.Result == null && roundNumber == match.Game.RoundNumber);
        // What remains has no end of turn, so the other players get the bare orders and spectators
        // an empty list. If the round has been played meanwhile, the plans are cleared and nothing
        // is sent.
        if (match.HasCommitted(userId))
            Matches.Relay(match, userId, match.Withdraw(userId), user);
    }

    [Handles("GET_RESYNC")]
    private Reply Resync(User user, long matchId, bool spectator)
    {
        RunningMatch match = Matches.Find(matchId) ?? (spectator ? Get<Exhibitions>().Begin(matchId) : null) ?? throw new Refusal();
        // From here on, a null seat means a spectator, since a player without a seat is refused.
        Seat? seat = spectator ? null : match.SeatOf(user.Id) ?? throw new Refusal(Result.NOT_IN_MATCH);
        // Players may still fetch a finished match to get their result, but spectators can't join
        // one.
        Require(seat != null || !match.Game.Finished);
        if (seat != null)
            Matches.Admit(match, seat);
        else
            match.Spectators.Add(user);

        // Built after Admit, which begins the seat's planning and so affects the time left.
        return Reply.Packed(new
        {
            gameSettings = match.Settings, gameJson = match.Game.Write(),
            turnActionsJson = spectator ? match.EndedTurnsJson : match.CommittedJson, turnTime = match.SecondsLeft(seat, Now),
        });
    }

    /// <summary>
    /// Looks from the latest stage back to the earliest: match, draft, lobby. An id found in none
    /// of them counts as cancelled, which includes a match that ended long enough ago to be
    /// removed.
    /// </summary>
    [Handles("GET_MATCH_STATE")]
    private Reply GetState(long matchId) => Reply.Plain(new
    {
        state = Matches.Find(matchId) is { } match ? match.Game.Finished ? MatchState.FINISHED : MatchState.RUNNING
            : Get<Drafts>().IsRunning(matchId) ? MatchState.DRAFT
            : Get<Lobbies>().Find(matchId) is { } lobby ? lobby.IsStarted ? MatchState.STARTING : MatchState.LOBBY
            : MatchState.CANCELED,
    });

    /// <summary>
    /// Starts the player's planning time once the client has the last played round and has finished
    /// showing it. After round 4, a pong that names round 3 or is still simulating only counts as a
    /// sign of life.
    /// </summary>
    [Handles("MATCH_PONG")]
    private void Pong(User user, long matchId, int lastReceivedRound, bool simulating)
    {
        (RunningMatch match, Seat seat) = SeatIn(matchId, user);
        seat.HasAnsweredPing = true;
        if (lastReceivedRound >= match.PlayedRound && !simulating)
            Matches.BeginPlanning(match, seat);
    }

    [Handles("HANDLE_BOT_CONFIRM")]
    private void ConfirmBots(User user, long matchId) => SeatIn(matchId, user);

    /// <summary>
    /// Matches then marks the user's seat as absent but doesn't give up for them, so they can
    /// return through a resync.
    /// </summary>
    [Handles("JOIN_NO_MANS_LAND")]
    private void LeaveEverything(User user) => Realm.Tell(area => area.Leave(user));

    [Handles("EMOTE")]
    private void Emote(User user, long matchId, EmoteType emoteType)
    {
        RunningMatch match = SeatIn(matchId, user).Match;
        // Reaches opponents and spectators too, unlike the alerts and previews, which stay within
        // a team.
        Push.To(match.Audience.Where(other => other != user), "EMOTE", new { matchId, userId = user.Id, emoteType });
    }

    [Handles("PING_ALERT")]
    private void Ping(User user, long matchId, int nationId, PingAlertType alertType) =>
        Push.To(TeamOf(SeatIn(matchId, user).Match, user.Id, user), "PING_ALERT", new { matchId, userId = user.Id, nationId, alertType });

    [Handles("TEAM_ACTIONS_PREVIEW")]
    private void Preview(User user, long matchId, long userId, string actionListJson)
    {
        RunningMatch match = SeatIn(matchId, user).Match;
        Require(MayPlanFor(match, user, userId));
        // Goes to the team of the player planned for, which for a computer player need not be the
        // sender's.
        Push.To(TeamOf(match, userId, user), "TEAM_ACTIONS_PREVIEW", new { matchId, userId, actionListJson });
    }

    // Every client may send plans of computer players: the one that has planned for them so far may have been replaced meanwhile.
    private static bool MayPlanFor(RunningMatch match, User user, long userId) =>
        userId == user.Id || match.Game.GetPlayerWithId(userId) is { isAiControlled: true };

    /// <summary>
    /// Yields only users who are present, and leaves out the sender even when the plan is for
    /// someone else.
    /// </summary>
    private static IEnumerable<User> TeamOf(RunningMatch match, long userId, User sender) =>
        from seat in match.Present
        where seat.User != sender && Player.SameTeam(match.Game.GetPlayerWithId(seat.User.Id), match.Game.GetPlayerWithId(userId))
        select seat.User;

    private (RunningMatch Match, Seat Seat) SeatIn(long matchId, User user) =>
        Matches.Find(matchId) is { } match && match.SeatOf(user.Id) is { } seat ? (match, seat) : throw new Refusal(Result.NOT_IN_MATCH);
}
