using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>
/// The time of a game in a story. Frames last as long as the hands ask, however long the machine needs for them, so a story
/// is over sooner than a person would be and a busy machine lets no timer run out.
/// </summary>
internal sealed class StoryClock
{
    /// <summary>Other threads read and decode meanwhile, and not any faster.</summary>
    private const double HIGHEST_SPEED = 12;

    private double milliseconds = WallClock.SystemTime();
    private long lastFrame = Stopwatch.GetTimestamp();

    /// <summary>Runs as the clock on the wall does, for a game that must agree with a server or another game about the time.</summary>
    public bool IsReal { get; set; }

    /// <summary>While this is true frames take no time: an answer that is on its way is never late.</summary>
    public Func<bool> StandsStillWhile { get; set; } = () => false;

    /// <summary>Seconds of each frame, before it runs.</summary>
    public event Action<double>? Passed;

    public long Milliseconds => (long)milliseconds;

    /// <summary>Waits until the next frame is due.</summary>
    /// <returns>How many seconds it lasts in the game.</returns>
    public double NextFrame(double wanted)
    {
        bool standsStill = StandsStillWhile();
        TimeSpan early = TimeSpan.FromSeconds(IsReal ? wanted : wanted / HIGHEST_SPEED) - Stopwatch.GetElapsedTime(lastFrame);
        if (early > TimeSpan.Zero)
            Thread.Sleep(early);

        long now = Stopwatch.GetTimestamp();
        double seconds = standsStill ? 0 : IsReal ? Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds : wanted;
        lastFrame = now;
        milliseconds += seconds * 1000;
        Passed?.Invoke(seconds);
        return seconds;
    }
}
