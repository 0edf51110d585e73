using System.Diagnostics;

namespace EmberAndOath.Client.Tests;

/// <summary>
/// A test of the real client against the stand-in server: a new world whose clock stands still, the pretend services, and a
/// stage with the connection on it. It also fails on a request that the server doesn't know.
/// </summary>
public abstract class OnlineTest : IDisposable
{
    /// <summary>Real seconds that a busy machine may take for one thing.</summary>
    private const double PATIENCE = 60;

    // One server for all tests of this process. It ends with the process.
    private static readonly Lazy<ServerProcess> process = new(() => new ServerProcess("--stopped"));

    /// <param name="buildServices">Adds the services that the test needs. By default only the connection.</param>
    protected OnlineTest(Action<SceneObject>? buildServices = null)
    {
        Server.NewWorld(time: WallClock.Milliseconds, clockRuns: false);
        Pretend.InstallAll(Server.Address);
        (buildServices ?? BuildConnection)(Scenes.Active.Root);

        static void BuildConnection(SceneObject root) => root.AddChild(new SceneObject("Connection",
            new InformationController(), new RequestManager(), new WebSocketManager(), new ConnectionManager()));
    }

    protected TestStage Stage { get; } = new();

    protected ServerControl Server { get; } = new(process.Value.Address);

    /// <summary>The player's record as the client holds it.</summary>
    protected static UserInfo Me => InformationController.Instance.UserInfo;

    /// <summary>Lets the game's clock run while an answer is on its way, for a test of a time-out.</summary>
    protected bool LetsAnswersBeLate { get; set; }

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        using (Server)
        using (Stage)
            Server.ThrowOnProblems();
    }

    /// <summary>
    /// Signs in as one of <see cref="Accounts"/>, or any other by id, and waits for the initial data. An earlier connection is closed.
    /// </summary>
    protected UserInfo ConnectAs(string account)
    {
        Server.SignInThisGame(account);
        Assert.Equal(ConnectionResult.SUCCESS, Connect());
        return Me;
    }

    /// <summary>Connects from the first step on, with the session that is stored on this device.</summary>
    protected ConnectionResult Connect()
    {
        ConnectionManager.Instance.Shutdown();
        return Ask<ConnectionResult>(done => ConnectionManager.Instance.ConnectionRequest(result =>
        {
            if (result is ConnectionResult.SUCCESS or > ConnectionResult.FETCHING_INITIAL_DATA)
                done(result);
        }));
    }

    /// <summary>Waits for a callback: <c>Ask&lt;DeckServiceResult&gt;(done => DeckService.UpgradeCard(card, done))</c>.</summary>
    protected T Ask<T>(Action<Action<T>> ask)
    {
        List<T> answers = [];
        ask(answers.Add);
        WaitUntil(() => answers.Count > 0);
        return answers.Single();
    }

    protected (T1, T2) Ask<T1, T2>(Action<Action<T1, T2>> ask) => Ask<(T1, T2)>(done => ask((first, second) => done((first, second))));

    /// <summary>Runs frames until the server, which is another process, has done its part.</summary>
    protected void WaitUntil(Func<bool> condition)
    {
        for (long start = Stopwatch.GetTimestamp(); !condition(); Thread.Sleep(1))
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > PATIENCE)
                throw new TimeoutException($"Waited in vain. Errors: {string.Join('\n', Stage.Errors)}");
            Stage.Step(1, WebSocketManager.Instance.IsAwaitingAnswer && !LetsAnswersBeLate ? 0 : 1.0 / 30);
        }
    }
}
