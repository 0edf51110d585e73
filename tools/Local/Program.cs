/*
 * Starts the client against a local server. Main checks the arguments, joins the server that
 * already serves the folder or starts one, points the game's folders at this player's own,
 * installs the pretend services and then hands over to the client. Windows find each other's
 * server through the address file in the shared home folder.
 */
namespace EmberAndOath.Local;

/// <summary>The whole game on one machine: the stand-in server, the pretend services, and files of its own.</summary>
public static class Program
{
    private const string USAGE = """
        --as NAME         veteran, recruit, guided, admin or banned; without it you sign in as a new player
        --player 2        a second window and player on the same server
        --mischief SEED   the server loses, delays and spoils requests now and then
        --folder DIR      where the world and the players' files are kept; a new folder is a new world
        """;

    public static int Main(string[] args)
    {
        PersistentData.Arguments = args;
        string? account = PersistentData.GetArg("--as")?.ToLowerInvariant();
        string? mischief = PersistentData.GetArg("--mischief");
        // A missing option parses as its default, so only a value that is given and isn't a number
        // leads to the usage text.
        if (args.Contains("--help") || !int.TryParse(PersistentData.GetArg("--player") ?? "1", out int player)
            || !int.TryParse(mischief ?? "0", out int seed) || (account != null && !Accounts.ALL.Contains(account)))
        {
            Console.Error.WriteLine(USAGE);
            return 2;
        }

        // The default has to be read here, because Folders.Persistent is replaced by the player's
        // own folder further down.
        string home = Directory.CreateDirectory(PersistentData.GetArg("--folder") ?? Folders.Persistent).FullName;
        using ServerProcess? own = IsServed(home) ? null : Start(home);
        using var server = new ServerControl(File.ReadAllText(AddressFile(home)));
        if (mischief != null)
            server.StartMischief(seed);

        // Account and number together keep windows apart: "veteran2" for the veteran as second
        // player, "player1" without an account.
        string files = Path.Combine(home, $"{account ?? "player"}{player}");
        Folders.Persistent = files;
        Folders.Cache = Path.Combine(files, "cache");
        // The folders must be set by now, since signing in stores the session among the player's
        // data, and the client must find it there when it starts.
        Pretend.InstallAll(server.Address, player);
        if (account != null)
            server.SignInThisGame(account);
        Client.Program.Main(args);
        return 0;
    }

    private static string AddressFile(string home) => Path.Combine(home, "server.address");

    /// <summary>
    /// The file outlives its server, so its address only counts if something answers there.
    /// </summary>
    private static bool IsServed(string home) =>
        File.Exists(AddressFile(home)) && ServerControl.IsListening(File.ReadAllText(AddressFile(home)));

    private static ServerProcess Start(string home)
    {
        var server = new ServerProcess("--world", Path.Combine(home, "world.json"));
        File.WriteAllText(AddressFile(home), server.Address);
        return server;
    }
}
