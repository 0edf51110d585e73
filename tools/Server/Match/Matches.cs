namespace EmberAndOath.Server;

/// <summary>Runs the matches, wherever they come from: waits for the plans, plays the rounds, and ends them.</summary>
public sealed class Matches : Area
{
    /// <summary>Seconds that a client gets to open a round before the player's time runs; in the first round also to load the match.</summary>
    private const int OPENING = 3, FIRST_OPENING = 12;

    /// <summary>Seconds that a client may take to show a round, and to send a plan after its time has run out.</summary>
    private const int LONGEST_PLAYBACK = 120, GRACE = 8;

    private const int ROUNDS_TO_MISS = 3, TICK_EVERY = 5;

    /// <summary>Computer players can block each other for ever, so from this round on the weakest one gives up.</summary>
    private const int ENOUGH_ROUNDS = 60;

    /// <summary>Seconds for which an ended match can still be fetched by players who missed its end.</summary>
    private const int KEPT_FOR = 600;

    private readonly Dictionary<long, RunningMatch> matches = [];
    private int ticks;

    public IEnumerable<RunningMatch> Running => matches.Values.Where(match => !match.Game.Finished);

    public RunningMatch? Find(long matchId) => matches.GetValueOrDefault(matchId);

    /// <summary>Creates a match for the users in the slots of the settings, and sends it to them.</summary>
    /// <param name="map">For a player's own map.</param>
    public RunningMatch Begin(
        long matchId, GameSettings settings, QueueType queue = QueueType.NONE, string? eliminationMatchId = null, MapData? map = null)
    {
        Get<Hunts>().AddFog(settings, queue);
        IEnumerable<User> users =
            World.FindUsers(settings.slotInfos.Where(slot => slot.slotState == SlotState.HUMAN).Select(slot => slot.userId));
        RunningMatch match = matches[matchId] = new(matchId, settings, map ?? BuiltInMaps.Read(settings.mapType), users)
        {
            Queue = queue, EliminationMatchId = eliminationMatchId,
        };
        foreach (Seat seat in match.Seats)
        {
            seat.User.RunningMatchId = matchId;
            seat.IsPresent = Push.IsOnline(seat.User);
        }

        Push.To(match.Audience, "MATCH_STARTED", new { matchId, gameSettings = match.Settings, gameJson = match.StartJson });
        NameBotHost(match);
        OpenRound(match, actionsBefore: 0);
        return match;
    }

    /// <summary>
/// Lets a user into the match whose client is being sent the current state. Such a client stops planning for computer players until
/// it gets the next HANDLE_BOT.
/// </summary>
    public void Admit(RunningMatch match, Seat seat)
    {
        seat.IsPresent = true;
        BeginPlanning(match, seat);
        NameBotHost(match);
        if (seat.Result != null)
            SendResult(match, seat);
    }

    public void BeginPlanning(RunningMatch match, Seat seat) =>
        seat.BeginPlanning(Now + Time.Seconds(match.TurnSeconds + (match.PlayedRound == 0 ? FIRST_OPENING : OPENING)));

    /// <summary>Takes a player's plan, and plays the round if it was the last one missing.</summary>
    public void Commit(RunningMatch match, long userId, List<PlayerAction> actions, User? sender)
    {
        Take(match, userId, actions, sender);
        Advance(match);
    }

    /// <summary>Gives up for a user who goes on to another match.</summary>
    public void Forfeit(User user)
    {
        if (Find(user.RunningMatchId) is not { } match)
            return;

        Leave(user);
        Commit(match, user.Id, Surrender(user.Id), sender: null);
    }

    /// <summary>Tells the others what a player has planned, and spectators only whether he has ended his turn.</summary>
    public void Relay(RunningMatch match, long userId, List<PlayerAction> actions, User? sender)
    {
        Send(match.Present.Select(seat => seat.User).Where(user => user != sender), actions);
        Send(match.Spectators, RunningMatch.WithoutOrders(actions));

        void Send(IEnumerable<User> users, List<PlayerAction> known) => Push.To(users, "COMMIT_ROUND_ACTIONS",
            new { matchId = match.Id, roundNumber = match.Game.RoundNumber, userId, actionListJson = RulesJson.Write(known) });
    }

    public override void Leave(User user)
    {
        foreach (RunningMatch match in matches.Values)
        {
            match.Spectators.Remove(user);
            if (match.SeatOf(user.Id) is not { IsPresent: true } seat)
                continue;

            seat.IsPresent = false;
            BeginPlanning(match, seat);
            NameBotHost(match);
        }
    }

    public override void Disconnected(User user) => Leave(user);

    public override void Forget(User user) => Forfeit(user);

    public override void Tick()
    {
        ticks++;
        foreach (RunningMatch match in Running.ToList())
        {
            Advance(match);
            if (!match.Game.Finished)
                KeepInTouch(match);
        }
    }

    private static List<PlayerAction> Surrender(long userId) => [new SurrenderAction(userId), new EndTurnAction(userId, false)];

    // True when all real players have their results and have left.
    private static bool IsAbandoned(RunningMatch match) => !match.Audience.Any()
        && match.Seats.Where(seat => !seat.User.isMadeUp).ToList() is [_, ..] people && people.TrueForAll(seat => seat.Result != null);

    private void Advance(RunningMatch match)
    {
        while (!match.Game.Finished)
        {
            foreach (Player player in match.Awaited.Where(player => IsOverdue(match, player)))
                Take(match, player.UserId, PlanFor(match, player), sender: null);
            if (match.Awaited.Count > 0)
                return;
            PlayRound(match);
        }
    }

    private bool IsOverdue(RunningMatch match, Player player) =>
        (match.SeatOf(player.UserId) ?? match.BotHost) is { User.isMadeUp: false } planner
            ? Now >= planner.TurnEndsAt + Time.Seconds(GRACE)
            : Now >= match.RestsUntil || IsAbandoned(match) || match.Present.Any(seat => seat.IsPlanning);

    // For a real player who is late, the server makes only the choices of the first rounds, without which the match can't go on.
    private static List<PlayerAction> PlanFor(RunningMatch match, Player player)
    {
        Game game = match.Game;
        if (match.SeatOf(player.UserId) is { User.isMadeUp: false } seat)
        {
            seat.MissedRounds++;
            if (game.RoundType == RoundType.ATTACK)
                return [new EndTurnAction(player.UserId, disconnected: seat.MissedRounds >= ROUNDS_TO_MISS)];
        }

        if (game.AttackRoundNumber >= ENOUGH_ROUNDS && game.GetPlayersAlive().MinBy(other => other.NationsOwnedIds.Count) == player)
            return Surrender(player.UserId);
        return TurnTable.Plan(game, player, (AIDifficulty)match.Settings.difficulty);
    }

    // A player who gives up gets the result at once, not at the end of the match.
    private void Take(RunningMatch match, long userId, List<PlayerAction> actions, User? sender)
    {
        match.Commit(userId, actions);
        Relay(match, userId, actions, sender);
        if (actions.Exists(action => action is SurrenderAction) && match.SeatOf(userId) is { Result: null } seat)
        {
            Settle(match, seat, match.Settings.teamGame ? 1 : match.Game.GetPlayersAlive().Count - 1);
            SendResult(match, seat);
        }
    }

    private void PlayRound(RunningMatch match)
    {
        int actions = match.PlayRound();
        Push.To(match.Audience, "SIMULATE_ROUND",
            new { matchId = match.Id, roundNumber = match.PlayedRound, actionListJson = match.Rounds[^1] });

        Game game = match.Game;
        List<Seat> done = [.. match.Seats.Where(seat => seat.Result == null && (game.Finished || game.GetPlayerWithId(seat.User.Id)!.Lost))];
        done.ForEach(seat => Settle(match, seat, game.GetPlayerWithId(seat.User.Id)!.Position));
        if (game.Finished)
            End(match);
        else
            OpenRound(match, actions);
        done.ForEach(seat => SendResult(match, seat));
    }

    private void OpenRound(RunningMatch match, int actionsBefore)
    {
        match.RestsUntil = Now + Time.Seconds(FIRST_OPENING + actionsBefore);
        foreach (Seat seat in match.Seats)
        {
            seat.AwaitPlayback(Now + Time.Seconds(LONGEST_PLAYBACK + match.TurnSeconds));
            if (!seat.IsPresent)
                BeginPlanning(match, seat);
        }
    }

    private void Settle(RunningMatch match, Seat seat, int position)
    {
        Player player = match.Game.GetPlayerWithId(seat.User.Id)!;
        seat.User.RunningMatchId = 0;
        seat.Result = new MatchResultData
        {
            position = position,
            previousPoints = seat.User.Stats.points,
            previousLeague = seat.User.Stats.league,
            totalConqueredNations = player.TotalConqueredNations,
            mapItemsCollected = player.MapItems.Values.Count(isCollected => isCollected),
            finishedObjective = player.FinishedObjective,
        };
        Realm.Tell(area => area.PlayerFinished(match, seat.User, seat.Result));
    }

    private void SendResult(RunningMatch match, Seat seat)
    {
        Push.UserInfo(seat.User);
        if (seat.IsPresent)
            Push.To(seat.User, "GAME_OVER", new { matchId = match.Id, matchResultData = seat.Result });
    }

    private void End(RunningMatch match)
    {
        var ended = new EndedMatch
        {
            MatchId = match.Id, Queue = match.Queue, EliminationMatchId = match.EliminationMatchId, Settings = match.Settings, Game = match.Game,
            StartJson = match.StartJson, ActionJsons = match.Rounds, Results = match.Seats.ToDictionary(seat => seat.User, seat => seat.Result!),
        };
        Realm.Tell(area => area.MatchEnded(ended));
        Later(KEPT_FOR, () => matches.Remove(match.Id));
    }

    private void NameBotHost(RunningMatch match)
    {
        if (match.BotHost is not { IsPresent: true })
            match.BotHost = match.Present.FirstOrDefault();
        if (match.BotHost is { } host && match.Game.Players.Exists(player => player.isAiControlled))
            Push.To(match.Present.Select(seat => seat.User), "HANDLE_BOT", new { matchId = match.Id, botControllerId = host.User.Id });
    }

    private void KeepInTouch(RunningMatch match)
    {
        var matchPingStates = match.Game.Players.ToDictionary(player => player.UserId, player =>
        {
            Seat? seat = match.SeatOf(player.UserId) ?? match.BotHost;
            return new { timer = seat?.SecondsLeft(Now - Time.Seconds(GRACE)) ?? 0, pingAnswered = seat?.HasAnsweredPing ?? true };
        });
        foreach (Seat seat in match.Seats)
            seat.HasAnsweredPing = seat.User.isMadeUp;

        foreach (Seat seat in match.Present)
        {
            Push.To(seat.User, "MATCH_PING", new { matchId = match.Id, matchPingStates });
            if (ticks % TICK_EVERY == 0 && seat.IsPlanning && seat.SecondsLeft(Now) <= match.TurnSeconds)
                Push.To(seat.User, "TURN_TIMER_TICK", new { matchId = match.Id, turnTime = seat.SecondsLeft(Now) });
        }
    }
}
