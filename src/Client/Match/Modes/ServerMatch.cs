/*
 * Runs the client's side of a match whose rounds the server merges. Each frame, Tick first hands
 * the waiting messages to HandleMessage, then counts the planning time down and shows it. A round
 * from the server goes to the match for playing, and its number is kept in lastReceivedRound,
 * which filters repeated rounds and moves planning on to the next one. When the actions can't be
 * read, the connection asks for the server's state instead. Subclasses must call the base Init
 * before they use the connection or the spectator view, and they handle further messages in
 * HandlePlayersMessage.
 */
using Newtonsoft.Json;
using static EmberAndOath.Client.GameMessageType;

namespace EmberAndOath.Client;

/// <summary>
/// A match on the server, which merges the rounds and keeps the time. This class has what players and spectators share.
/// </summary>
public abstract class ServerMatch(GameViewController match) : MatchMode(match), IMessageConsumer
{
    /// <summary>Lets the timer run out in the next frame. A timer that is set to 0 doesn't run at all.</summary>
    protected const float LAST_MOMENT = 0.001f;

    private const int OBJECTIVE_SECONDS = 15;

    /// <summary>
    /// The round for which the countdown was last started here. It keeps a resync within the same
    /// round from giving the player the full time again.
    /// </summary>
    private int onlineTimerRoundNumber;
    private CallNotice callNotice = null!;

    public override bool HasTimer => true;

    public int SpectatorCount { get; private set; }

    public List<SpectatorInfo> SpectatorInfos { get; private set; } = [];

    public SpectatorView SpectatorView { get; private set; } = null!;

    internal MatchConnection Connection { get; private set; } = null!;

    /// <summary>
    /// Once round 4 has been received, plans belong to round 5, even while Game.RoundNumber is
    /// still 4. Before any round has come, lastReceivedRound is 0 and the game's own number counts.
    /// </summary>
    internal override int PlannedRound => Math.Max(Game.RoundNumber, lastReceivedRound + 1);

    protected static long MatchId => Data.Instance.matchId;

    /// <summary>
    /// Grows only when a round has been handed over for playing, so a round that couldn't be read
    /// doesn't count as received.
    /// </summary>
    protected int lastReceivedRound { get; private set; }

    /// <summary>
    /// Moves the points of an event match to the event's own field: 30 earned points become 30
    /// event points and 0 ordinary ones. A second call changes nothing, because the 0 skips the
    /// move. Missing gains become empty objects, so that readers needn't check for null.
    /// </summary>
    public static void MigrateMatchResultData(MatchResultData result, GameSettings settings)
    {
        if (settings.gameEventType != GameEventType.NONE && result.pointsEarned != 0)
        {
            result.tournamentEventPointsEarned = result.pointsEarned;
            result.pointsEarned = 0;
        }
        result.tokenGain ??= new TokenGain();
        result.collectionEventPoints ??= [];
    }

    public override void Init()
    {
        Connection = SceneObject.Add(new MatchConnection(Match, this));
        SpectatorView = SpectatorView.Build(Match, this);
        SpectatorView.Show(spectator: IsWatched);
        callNotice = CallNotice.Build(Match);
        ShowWhoIsDone();
    }

    /// <summary>
    /// Messages come before the timer, so a time sent by the server is already counted down and
    /// shown in this frame.
    /// </summary>
    public override void Tick()
    {
        WebSocketManager.ProcessMessages(this);
        UpdateTimer();
        if (!Game.Finished)
            ShowTimer();
    }

    public override void OnRoundOpened()
    {
        StartTimerOfNewRound();
        ShowWhoIsDone();
    }

    /// <summary>
    /// Stops the countdown without calling OnTimeIsUp, because UpdateTimer ignores a timer that is
    /// already 0.
    /// </summary>
    public override void OnRoundPlays() => OnlineTimer = 0;

    public override void OnResynced(bool showMessage)
    {
        if (showMessage)
            Connection.ShowResyncNotification();
    }

    public override void OnLeaving()
    {
        Connection?.StopWaiting();   // null if the map has failed to load
        PlayerLobbyModule.JoinNoMansLand();
    }

    /// <summary>
    /// <see cref="HANDLE_BOT"/> waits while a newer state is on its way. It is meant for that state, with which the computer players stop.
    /// </summary>
    public bool CanHandleMessage(GameMessageType type) => !(type == HANDLE_BOT && Connection.IsCatchingUp) && type
        is PLAYER_ACTION or TURN_TIMER_TICK or GAME_OVER or HANDLE_BOT or SIMULATE_ROUND or COMMIT_ROUND_ACTIONS
        or MATCH_PING or MATCH_CANCELED or UPDATE_SPECTATORS or SPECTATOR_PING or TEAM_ACTIONS_PREVIEW or VOICE_CHAT_REQUEST;

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is not { } user)
            return;

        switch (message)
        {
            case TurnTimerTickMessage tick when tick.matchId == MatchId:
                OnTurnTimerTickMessage(tick);
                break;
            case GameOverMessage end when end.matchId == MatchId:
                OnGameOverMessage(end);
                break;
            case CommitRoundActionsMessage commit when commit.matchId == MatchId:
                OnCommitRoundActionsMessage(commit);
                break;
            case SimulateRoundMessage round when round.matchId == MatchId:
                OnSimulateRoundMessage(round);
                break;
            case UpdateSpectatorsMessage spectators when spectators.matchId == MatchId:
                OnUpdateSpectatorsMessage(spectators);
                break;
            case SpectatorPingMessage ping when ping.matchId == MatchId:
                OnSpectatorPingMessage(user);
                break;
            case VoiceChatRequestMessage call:
                callNotice.Ring(call.voiceChatRequest);
                break;
            // Messages of the types above also end up here if they belong to another match, so
            // overrides must check the match id themselves.
            default:
                HandlePlayersMessage(message);
                break;
        }
    }

    /// <summary>Handles the messages that only players need.</summary>
    protected virtual void HandlePlayersMessage(Message message) { }

    /// <param name="simulating">Whether the players are still watching a round being played.</param>
    protected virtual void OnSpectatorsUpdated(bool simulating) { }

    /// <summary>Is called when the countdown on this machine has reached 0.</summary>
    protected virtual void OnTimeIsUp() { }

    protected virtual void ShowTimer() => Match.MatchTimerView.Show(OnlineTimer, IsWatched);

    protected void ShowWhoIsDone()
    {
        // While actions are queued, the plans may already be those of the next round. The marks
        // are then left alone until OnRoundOpened sets them.
        if (Match.Queue.Count == 0)
            Match.headerPlayerListViewController.SetDone(Game.Players.Select(player => player.UserId).Where(Match.Plans.HasEndedTurn));
    }

    protected void StartTimer()
    {
        // The first round gives extra time if the map has objectives to read: a turn of 60 seconds
        // starts at 75.
        bool readsObjective = Game.RoundNumber == Game.FIRST_ROUND && Game.gameSettings.objectives && Game.Map.Objectives.Count > 0;
        StartTimer(Game.gameSettings.turnDuration + (readsObjective ? OBJECTIVE_SECONDS : 0));
    }

    /// <summary>
    /// Also notes the round, so that a countdown started with the remaining time isn't replaced
    /// when that same round opens.
    /// </summary>
    protected void StartTimer(float seconds)
    {
        OnlineTimer = seconds;
        onlineTimerRoundNumber = Game.RoundNumber;
    }

    private void StartTimerOfNewRound()
    {
        if (onlineTimerRoundNumber < Game.RoundNumber)
            StartTimer();
    }

    private void UpdateTimer()
    {
        if (Game.Finished || OnlineTimer <= 0)
            return;

        // Stopping at exactly 0 makes the comparison below reliable. The next frame returns early,
        // so OnTimeIsUp is called once for each countdown.
        OnlineTimer = MathF.Max(0, OnlineTimer - GameTime.Delta);
        if (OnlineTimer == 0)
            OnTimeIsUp();
    }

    /// <summary>
    /// A 0 from the server must still end a running countdown through UpdateTimer, which calls
    /// OnTimeIsUp, so it becomes LAST_MOMENT. If no time runs, 0 stays 0 and nothing is triggered.
    /// Negative times count as 0.
    /// </summary>
    private void OnTurnTimerTickMessage(TurnTimerTickMessage tick) =>
        OnlineTimer = tick.turnTime == 0 && OnlineTimer > 0 ? LAST_MOMENT : Math.Max(0, tick.turnTime);

    // Only stores the result. The end of the match is shown when its last round has been played, and the menu shows the result again.
    private void OnGameOverMessage(GameOverMessage message)
    {
        if (Game.gameSettings.HasReward())
        {
            // Must come before the result is assigned and stored, so that both hold the moved
            // points.
            MigrateMatchResultData(message.matchResultData, Game.gameSettings);
            Match.MatchResult = message.matchResultData;
            PersistentData.SetObject(Variables.MATCH_RESULT_DATA, message.matchResultData);
            Match.gameOverViewController.Refresh();
        }
        else
        {
            // Without a reward, a result stored by an earlier match would remain and be taken for
            // this one's.
            PersistentData.DeleteKey(Variables.MATCH_RESULT_DATA);
        }

        PersistentData.Save();
    }

    private void OnCommitRoundActionsMessage(CommitRoundActionsMessage message)
    {
        Match.Plans[message.userId] = RoundPlans.Read(message.actionListJson);
        ShowWhoIsDone();
    }

    private void OnSimulateRoundMessage(SimulateRoundMessage round)
    {
        // The first check drops repeated rounds. The second is needed after a resync: if the state
        // has jumped to round 7 while the last received round is 4, a late round 6 passes the
        // first check but is already contained in the state.
        if (round.roundNumber <= lastReceivedRound || round.roundNumber < Game.RoundNumber || Game.Finished)
            return;

        List<PlayerAction> actions;
        try
        {
            actions = RulesJson.Read<List<PlayerAction>>(round.actionListJson);
        }
        catch (JsonException error)
        {
            Log.Warning($"Round {round.roundNumber} can't be shown, only what came of it: {error.Message}");
            Connection.CatchUp();
            return;
        }

        Match.SimulateRound(actions);
        // Set only after the call, so PlannedRound still names the round being handed over while
        // SimulateRound runs.
        lastReceivedRound = round.roundNumber;
    }

    private void OnUpdateSpectatorsMessage(UpdateSpectatorsMessage message)
    {
        // The view gets no arguments and the hook only one flag, so count and list must be set
        // before both calls.
        SpectatorCount = message.spectatorCount;
        SpectatorInfos = message.spectatorInfos;
        SpectatorView.UpdateSpectators();
        OnSpectatorsUpdated(message.simulating);
    }

    private static void OnSpectatorPingMessage(UserInfo user) => PlayerMatchModule.SpectatorPong(MatchId, user.accountInfo.userId);
}
