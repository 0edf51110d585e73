namespace EmberAndOath.Engine;

/// <summary>
/// The time that waits and timers follow. <see cref="Scale"/> slows or speeds it; the real counterparts go on as always.
/// Both advance once a frame.
/// </summary>
public static class GameTime
{
    /// <summary>In game time, longer frames count as this long, so that a hiccup doesn't make the game jump.</summary>
    private const double LONGEST_FRAME = 1.0 / 3;

    private static double now;
    private static double realNow;

    /// <summary>Seconds of game time since the start.</summary>
    public static float Now => (float)now;

    /// <summary>Seconds of game time that this frame took.</summary>
    public static float Delta { get; private set; }

    public static float RealNow => (float)realNow;

    public static float RealDelta { get; private set; }

    /// <summary>0, 0.5, 1, 2 or 4: how fast game time runs.</summary>
    public static float Scale { get; set; } = 1;

    public static long Frame { get; private set; }

    internal static double ExactNow => now;

    internal static double ExactRealNow => realNow;

    internal static void Advance(double seconds)
    {
        Frame++;
        realNow += seconds;
        RealDelta = (float)seconds;
        double delta = Math.Min(seconds, LONGEST_FRAME) * Scale;
        now += delta;
        Delta = (float)delta;
    }

    internal static void Reset()
    {
        now = 0;
        realNow = 0;
        Delta = 0;
        RealDelta = 0;
        Scale = 1;
    }
}

/// <summary>The date and time, which go on whatever the game's speed. A test sets them.</summary>
public static class WallClock
{
    /// <summary>Milliseconds since 1970-01-01 UTC.</summary>
    public static Func<long> Source { get; set; } = SystemTime;

    public static long Milliseconds => Source();

    public static long SystemTime() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
}
