using System.Diagnostics;
using SDL;

namespace EmberAndOath.Engine;

/// <summary>Spaces frames evenly where no screen does it.</summary>
internal sealed class FramePace(float framesPerSecond)
{
    private readonly long ticksPerFrame = (long)(Stopwatch.Frequency / framesPerSecond);
    private long next = Stopwatch.GetTimestamp();

    public void Wait(int frames = 1)
    {
        long now = Stopwatch.GetTimestamp();
        // After a long frame the next ones don't hurry to catch up.
        next = Math.Max(next + frames * ticksPerFrame, now);
        SDL3.SDL_DelayPrecise((ulong)((next - now) * (1_000_000_000.0 / Stopwatch.Frequency)));
    }
}
