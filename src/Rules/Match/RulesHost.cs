namespace EmberAndOath.Rules;

/// <summary>
/// What the rules need from the program around them. The defaults let a match run without any set-up; the client puts
/// its own values in place, and <see cref="Reset"/> takes them back.
/// </summary>
public static class RulesHost
{
    private static WinRates? winRates;

    /// <summary>Draws everything that one machine decides alone. What all clients must agree on uses <see cref="SeedRandom"/>.</summary>
    public static Random Random { get; set; } = null!;

    public static Action<RulesLogLevel, string> Log { get; set; } = null!;

    /// <summary>The user id of the signed-in account, 0 when nobody is signed in.</summary>
    public static Func<long> LocalUserId { get; set; } = null!;

    /// <summary>The chances that fair combat is judged by. The standard table is read when it is first needed.</summary>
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
