/*
 * Turns the command line into immutable options. Read takes one option off the front, reads the
 * rest first and then applies the front one to that result, so the leftmost wins when an option is
 * repeated: "--port 1 --port 2" gives 1. A null from any step is passed up, so one unknown name,
 * missing value or malformed number rejects the whole line.
 */
namespace EmberAndOath.Server;

public sealed record ServerOptions
{
    public const string USAGE = """
        --port 5080       0 for any free port
        --world FILE      keeps the world in this file; otherwise it lives in memory
        --seed 1          the random seed of a new world
        --mischief SEED   now and then a request is late, lost, refused or answered with nonsense, or a link is cut
        --stopped         the clock of a new world stands still until a test moves it
        --attached        ends when its standard input is closed, that is with the program that started it
        --record FOLDER   writes the data that samples show, and ends
        """;

    public int Port { get; private init; } = 5080;
    public string? WorldFile { get; private init; }
    public int Seed { get; private init; } = 1;
    /// <summary>
    /// Null unless the option is given, so that seed 0 differs from no seed.
    /// </summary>
    public int? MischiefSeed { get; private init; }
    public bool Stopped { get; private init; }
    public bool Attached { get; private init; }
    public string? RecordingFolder { get; private init; }

    /// <summary>Null when an argument isn't understood.</summary>
    public static ServerOptions? Read(string[] args) => args switch
    {
        [] => new(),
        ["--attached", .. var rest] when Read(rest) is { } others => others with { Attached = true },
        ["--stopped", .. var rest] when Read(rest) is { } others => others with { Stopped = true },
        [var name, var value, .. var rest] => Read(rest)?.With(name, value),
        _ => null,
    };

    /// <summary>
    /// Parsing as ushort keeps the port within 0 to 65535; 70000 gives null. The file and folder
    /// are taken as they stand, even when they look like another option.
    /// </summary>
    private ServerOptions? With(string name, string value) => name switch
    {
        "--port" when ushort.TryParse(value, out ushort port) => this with { Port = port },
        "--world" => this with { WorldFile = value },
        "--seed" when int.TryParse(value, out int seed) => this with { Seed = seed },
        "--mischief" when int.TryParse(value, out int seed) => this with { MischiefSeed = seed },
        "--record" => this with { RecordingFolder = value },
        _ => null,
    };
}
