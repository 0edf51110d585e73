namespace EmberAndOath.Rules;

/// <summary>
/// What the rules need from the program around them. With the defaults, a match runs without any set-up. The client sets its own
/// values, and <see cref="Reset"/> restores the defaults.
/// </summary>
public static class RulesHost
{
    private static WinRates? winRates;

    /// <summary>For decisions of a single client. What all clients must calculate alike uses <see cref="SeedRandom"/>.</summary>
    public static Random Random { get; set; } = null!;

    public static Action<RulesLogLevel, string> Log { get; set; } = null!;

    /// <summary>The user id of the signed-in account, 0 when nobody is signed in.</summary>
    public static Func<long> LocalUserId { get; set; } = null!;

    /// <summary>The chances of attacks. The standard table is read when it is first needed.</summary>
    public static WinRates WinRates
    {
        get => winRates ?? WinRates.Standard;
        set => winRates = value;
    }

    static RulesHost() => Reset();

    public static void Reset()
    {
        Random = Random.Shared;
        Log = static (_, _) => { };
        LocalUserId = static () => 0;
        winRates = null;
    }

    internal static void LogInfo(string message) => Log(RulesLogLevel.INFO, message);

    internal static void LogError(string message) => Log(RulesLogLevel.ERROR, message);
}

public enum RulesLogLevel
{
    INFO,
    WARNING,
    ERROR,
}
