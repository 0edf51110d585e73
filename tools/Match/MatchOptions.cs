using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>What to play, as the command line says. Without a map or players, every match has its own map and rules.</summary>
public sealed record MatchOptions
{
    public const string USAGE =
        "--map CLASSIC_WORLD --players 6 --matches 20 --seed 7 [--teams 2] [--rounds 10] [--cards]"
        + " [--difficulty MIXED] [--random] [--check] [--tamper 100000]"
        + "\nor: experiment [NAME]";

    private static readonly Dictionary<string, Func<MatchOptions, string, MatchOptions>> settings = new()
    {
        ["--map"] = (options, value) => options with { Map = Enum.Parse<MapType>(value) },
        ["--players"] = (options, value) => options with { Players = ReadNumber(value, 2, Game.MAX_PLAYERS) },
        ["--teams"] = (options, value) => options with { Teams = ReadNumber(value, 2, Game.MAX_PLAYERS) },
        ["--matches"] = (options, value) => options with { Matches = ReadNumber(value, 1, int.MaxValue) },
        ["--seed"] = (options, value) => options with { Seed = ReadNumber(value, int.MinValue, int.MaxValue) },
        ["--rounds"] = (options, value) => options with { Rounds = ReadNumber(value, 0, int.MaxValue) },
        ["--tamper"] = (options, value) => options with { ForgedLists = ReadNumber(value, 1, int.MaxValue) },
        ["--difficulty"] = (options, value) => options with { Difficulty = value == "MIXED" ? null : Enum.Parse<AIDifficulty>(value) },
    };

    public MapType? Map { get; init; }
    public int? Players { get; init; }
    public int Teams { get; init; }
    public bool Cards { get; init; }

    /// <summary>Null to spread all difficulties over the seats.</summary>
    public AIDifficulty? Difficulty { get; init; } = AIDifficulty.MEDIUM;

    /// <summary>The attack rounds after which the match is counted out; 0 means never.</summary>
    public int Rounds { get; init; } = 10;
    public int Matches { get; init; } = 1;
    public int Seed { get; init; }

    /// <summary>Any legal moves, instead of those of computer players.</summary>
    public bool Random { get; init; }

    /// <summary>Plays every round a second time, from the written state, and compares.</summary>
    public bool Check { get; init; }

    /// <summary>If not 0, plays matches with forged lists of moves, until there were so many of them.</summary>
    public int ForgedLists { get; init; }

    public bool IsVaried => Map == null && Players == null;

    /// <exception cref="ArgumentException">An option is unknown or has a value that it can't have.</exception>
    public static MatchOptions Read(IEnumerable<string> arguments)
    {
        var options = new MatchOptions();
        var left = new Queue<string>(arguments);
        while (left.TryDequeue(out string? name))
        {
            if (name == "--cards")
                options = options with { Cards = true };
            else if (name == "--random")
                options = options with { Random = true };
            else if (name == "--check")
                options = options with { Check = true };
            else if (settings.TryGetValue(name, out var set) && left.TryDequeue(out string? value))
                options = set(options, value);
            else
                throw new ArgumentException($"Unknown or unfinished option {name}");
        }

        return options;
    }

    private static int ReadNumber(string value, int least, int most) =>
        int.TryParse(value, out int number) && number >= least && number <= most
            ? number
            : throw new ArgumentException($"{value} is no number from {least} to {most}");
}
