using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>
/// The time of a game in a story. A frame lasts as long as the story says, however long the machine needs for it. So stories run
/// faster than real time, and no timer runs out because the machine is busy.
/// </summary>
internal sealed class StoryClock
{
    /// <summary>Limited because other threads, which read and decode files, don't run any faster.</summary>
    private const double HIGHEST_SPEED = 12;

    private double milliseconds = WallClock.SystemTime();
    private long lastFrame = Stopwatch.GetTimestamp();

    /// <summary>True for real time, for a game that must agree with a server or another game about the time.</summary>
    public bool IsReal { get; set; }

    /// <summary>While this returns true, frames take no time, so that an answer can't be late.</summary>
    public Func<bool> StandsStillWhile { get; set; } = () => false;

    /// <summary>Raised before each frame, with its seconds.</summary>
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
