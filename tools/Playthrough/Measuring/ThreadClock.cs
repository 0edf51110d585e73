/*
 * Reads the calling thread's processor time through the C library's clock_gettime, so two readings
 * can be compared only if the same thread took both.
 */
using System.Runtime.InteropServices;

namespace EmberAndOath.Playthrough;

/// <summary>The processor time that the calling thread has used.</summary>
internal static partial class ThreadClock
{
    private const int CLOCK_THREAD_CPUTIME_ID = 3;

    /// <summary>
    /// 2 s and 500,000,000 ns give 2500 ms.
    /// </summary>
    public static double Milliseconds => GetTime(CLOCK_THREAD_CPUTIME_ID, out TimeSpec time) == 0
        ? time.Seconds * 1000.0 + time.Nanoseconds / 1e6
        : throw new PlatformNotSupportedException("The processor time of a thread can't be read here");

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    private struct TimeSpec
    {
        public nint Seconds, Nanoseconds;
    }
}
