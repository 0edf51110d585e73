/*
 * Base for tests that play a match between the real client and a server run by the test. Begin
 * connects, sets the rules, starts the match, loads it through Enter and returns in the first open
 * turn; the other helpers need that done first. Waiting goes through RunUntil, which steps the
 * game and passes the elapsed game time on to the server, so both clocks move together.
 * AssertInStep closes most tests by comparing the two states.
 */
using System.Diagnostics;

namespace EmberAndOath.Client.Tests;

/// <summary>
/// Plays a real match on the stand-in server, whose clock follows the game's. The account VETERAN has a client; RECRUIT can take part, but
/// has none.
/// </summary>
public abstract class ServerMatchTest : OnlineTest
{
    protected const string COMMIT = "COMMIT_ROUND_ACTIONS";

    /// <summary>
    /// STEP is game time in seconds, PATIENCE is real time, so a wait fails after two real minutes
    /// however far the game has come.
    /// </summary>
    private const double STEP = 0.1, PATIENCE = 120;

    /// <summary>
    /// Game seconds that the server has not been told of yet; kept between calls of RunUntil, so
    /// short waits add up.
    /// </summary>
    private double unreported;

    protected ServerMatchTest() : base(StartScene.BuildServices) => GameScenes.DefineAll();

    protected GameViewController Match { get; private set; } = null!;

    protected Game Game => Match.Game;

    protected Player Local => Game.GetLocalPlayer()!;

    protected Player Other => Game.Players.Find(player => player != Local && !player.isAiControlled)!;

    protected long MatchId { get; private set; }

    protected ServedMatch Served => Server.ReadMatch(MatchId);

    /// <summary>
    /// An alert that is already leaving counts as none.
    /// </summary>
    protected static string? Alert => Scenes.FindFirst<AlertView>() is { IsLeaving: false } alert ? alert.content.Text : null;

    protected void BeginDuel(object? rules = null) => Begin(QueueType.EMBER_AND_OATH_1V1, rules, Accounts.RECRUIT);

    protected void Begin(QueueType queue, object? rules = null, params string[] others)
    {
        ConnectAs(Accounts.VETERAN);
        SettingsController.StartTurnAnimation = false;
        Server.ChangeRules(queue, rules ?? new { });
        MatchId = Server.StartMatch(queue, [Accounts.VETERAN, .. others]);
        Enter();
        AwaitTurn();
    }

    /// <summary>Loads the match into a new scene, as when a player rejoins.</summary>
    /// <param name="whileLoading">Runs between the arrival of the match's state and the loading of the scene.</param>
    protected void Enter(Action? whileLoading = null)
    {
        // The first scene stays loaded. The array is a copy, so unloading cannot disturb the loop.
        foreach (Scene scene in Scenes.All.Skip(1).ToArray())
            Scenes.Unload(scene);
        // The link number is noted as the state arrives, so a reconnection after that can be told
        // from it.
        Data.SetData(Ask<Data>(done => PlayerMatchModule.GetResync(MatchId, spectator: false, (_, settings, gameJson, plans, turnTime) => done(new()
        {
            gameContext = GameContext.ONLINE, matchId = MatchId, gameSettings = settings, gameJson = gameJson, turnActionsJson = plans,
            turnTime = turnTime, linkNumber = ConnectionManager.Instance.LinkNumber,
        }))));
        whileLoading?.Invoke();
        Scenes.Load(Constants.GAME_SCENE);
        Match = Scenes.FindFirst<GameViewController>()!;
        RunUntil(() => Match.Game != null);
    }

    protected void AwaitTurn() => RunUntil(() => Game.Finished || (Match.IsPlanning(Local) && !Match.Opening.IsRunning && !Match.IsSimulating));

    /// <summary>Plans the turn as a computer player would, and ends it.</summary>
    protected void PlayTurn() => TurnTable.Plan(Game, Local, AIDifficulty.HARD).ForEach(action => Match.PlayAction(action));

    /// <summary>
    /// The server having the plan is not enough: the client must have its answer too, or the next
    /// step would run with a request still open.
    /// </summary>
    protected void AwaitCommit() => RunUntil(() => !Served.awaited.Contains(Local.UserId) && !WebSocketManager.Instance.IsAwaitingAnswer);

    protected void AwaitRound(int number) => RunUntil(() => Game.Finished || (Game.RoundNumber == number && !Match.IsSimulating));

    protected void CutLink()
    {
        // Returns only when a resync has replaced Game, so it times out if the resync is refused.
        Game before = Game;
        Server.CutLink(Accounts.VETERAN);
        RunUntil(() => Game != before);
    }

    /// <summary>Lets the server send a message, and returns when the match has handled it.</summary>
    protected void Push(Message message)
    {
        Server.Push(Accounts.VETERAN, message);
        // The answer to this request follows the pushed message, so the message has arrived when
        // it is here. The step of zero seconds then lets the game handle it without moving the
        // clock.
        Ask<PlayerMatchModuleResult, MatchState?>(done => PlayerMatchModule.GetMatchState(MatchId, done));
        Stage.Step(1, 0);
    }

    protected void AssertInStep()
    {
        Assert.Equal(Served.gameJson, Game.Write());
        // Cut links leave connection errors behind, which are allowed; any other error fails the
        // test.
        Assert.All(Stage.Errors, error => Assert.Contains("WS Error", error));
    }

    protected void Run(double seconds)
    {
        float end = GameTime.Now + (float)seconds;
        RunUntil(() => GameTime.Now >= end);
    }

    protected void RunUntil(Func<bool> condition)
    {
        for (long start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(1))
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > PATIENCE)
                throw new TimeoutException($"Waited in vain in round {Match?.Game?.RoundNumber}. Errors: {string.Join('\n', Stage.Errors)}");

            // While an answer is awaited the game is stepped by zero seconds, so slow real time
            // does not use up the turn. LetsAnswersBeLate lifts this.
            bool waits = WebSocketManager.Instance.IsAwaitingAnswer && !LetsAnswersBeLate;
            Stage.Step(1, waits ? 0 : STEP);
            if (GeneralViewController.Instance.IsVisible())
                GeneralViewController.Instance.Hide();
            if (waits)
                continue;

            unreported += STEP;
            // Time is reported in portions of about a second. Ten steps of 0.1 add up to just
            // under 1 in a double, so from zero it is the eleventh step that reports, with about
            // 1.1 seconds.
            if (unreported < 1)
                continue;

            Server.LetPass(unreported);
            unreported = 0;
        }
    }
}
