using System.Diagnostics;
using SDL;

namespace EmberAndOath.Engine;

/// <summary>Spaces frames evenly: as many as are wanted, and no more than the display can show.</summary>
/// <param name="screenSetsPace">Showing a frame waits for the display.</param>
public sealed class FramePace(bool screenSetsPace)
{
    private long next = Stopwatch.GetTimestamp();

    /// <summary>
    /// The wanted rate, but at most that of the display. When showing a frame waits for the display, that keeps the pace already,
    /// and the limit is a little higher. It is still needed, because some drivers don't wait, and the frames of a minimised
    /// window aren't shown.
    /// </summary>
    public float FramesPerSecond(int wanted, float refreshRate) =>
        wanted < MathF.Round(refreshRate) ? wanted : refreshRate * (screenSetsPace ? 1.1f : 1);

    public void Wait(int wanted, float refreshRate)
    {
        long now = Stopwatch.GetTimestamp();
        // After a long frame, the next ones aren't shown faster to make up for it.
        next = Math.Max(next + (long)(Stopwatch.Frequency / FramesPerSecond(wanted, refreshRate)), now);
        SDL3.SDL_DelayPrecise((ulong)((next - now) * (1_000_000_000.0 / Stopwatch.Frequency)));
    }
}
