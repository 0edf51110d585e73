using System.Runtime.InteropServices;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Runs and draws each frame as a person's game does, and knows how long the main thread worked at the longest one. Only
/// its own processor time counts, so that it doesn't matter how busy the machine is.
/// </summary>
internal sealed partial class FrameTimes
{
    private const int CLOCK_THREAD_CPUTIME_ID = 3;

    /// <summary>Milliseconds of the longest frame since this was last set to 0.</summary>
    public double Longest { get; set; }

    public bool Run(double seconds)
    {
        double start = ReadClock();
        bool goesOn = Desktop.Step(seconds);
        if (GameLoop.NeedsDrawing)
            Desktop.Draw();
        Longest = Math.Max(Longest, ReadClock() - start);
        return goesOn;
    }

    private static double ReadClock()
    {
        if (GetTime(CLOCK_THREAD_CPUTIME_ID, out TimeSpec time) != 0)
            throw new PlatformNotSupportedException("The processor time of a thread can't be read here");
        return time.Seconds * 1000.0 + time.Nanoseconds / 1e6;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    private struct TimeSpec
    {
        public nint Seconds, Nanoseconds;
    }
}
