namespace EmberAndOath.Playthrough;

/// <summary>
/// A story with a stand-in server of its own, in a new world, and with the pretend services. It also fails on a request that
/// the server doesn't know. The server's clock follows the first player's, and a game's clock stands still while an answer is
/// on its way, so a busy machine lets no timer run out on either side.
/// </summary>
internal abstract class OnlineStory : Story
{
    private const string ADDRESS = "server";

    /// <summary>Seconds of the game after which the server's clock is moved.</summary>
    private const double CLOCK_STEP = 0.2;

    private double unreported;

    /// <summary>One of <see cref="Accounts"/>, signed in at the first start. Null for a new player, who gets to the sign-in screen.</summary>
    protected abstract string? Account { get; }

    /// <summary>The account of the player who is started by <c>game.Join(2, …)</c>.</summary>
    protected virtual string? SecondAccount => Accounts.RECRUIT;

    protected ServerControl Server { get; private set; } = null!;

    public override IDisposable SetUp(Notes notes)
    {
        var process = new ServerProcess("--stopped");
        notes[ADDRESS] = process.Address;
        Server = new ServerControl(process.Address);
        Arrange();
        return new Surroundings(process, Server);
    }

    public override string[] Prepare(LiveGame game)
    {
        Server = new ServerControl(game.Notes[ADDRESS]!);
        Pretend.InstallAll(Server.Address, game.Player);
        if (game.Notes[$"started{game.Player}"] == null && AccountOf(game.Player) is { } account)
            Server.SignInThisGame(account);
        game.Notes[$"started{game.Player}"] = "yes";

        game.Clock.StandsStillWhile = () => WebSocketManager.HasInstance && WebSocketManager.Instance.IsAwaitingAnswer;
        if (game.Player == 1)
            game.Clock.Passed += LetTheServerFollow;
        return [];
    }

    /// <summary>Changes the new world through <see cref="Server"/>, before the first game starts.</summary>
    protected virtual void Arrange() { }

    protected virtual string? AccountOf(int player) => player switch { 1 => Account, 2 => SecondAccount, _ => null };

    private void LetTheServerFollow(double seconds)
    {
        unreported += seconds;
        if (unreported < CLOCK_STEP)
            return;
        Server.LetPass(unreported);
        unreported = 0;
    }

    private sealed class Surroundings(ServerProcess process, ServerControl server) : IDisposable
    {
        public void Dispose()
        {
            using (process)
            using (server)
                server.ThrowOnProblems();
        }
    }
}
