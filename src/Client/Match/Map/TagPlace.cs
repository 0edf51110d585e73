using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds room for a continent's tag between the ticks that its territories may get.</summary>
internal static class TagPlace
{
    // Half of a long tag and half of a tick together, in units of a map that is seen whole.
    private const float HALF_WIDTH = 380, HALF_HEIGHT = 82, STEP = 12;

    /// <summary>As near to the continent's middle as is free; where nothing is, where it covers the fewest.</summary>
    public static Vector2 Beside(Vector2[] ticks, SKRect continent)
    {
        int steps = (int)((continent.Height / 2 + HALF_HEIGHT) / STEP);
        return Enumerable.Range(-steps, 2 * steps + 1)
            .OrderBy(Math.Abs)
            .Select(step => new Vector2(continent.MidX, continent.MidY + step * STEP))
            .MinBy(place => ticks.Count(tick => MathF.Abs(tick.X - place.X) < HALF_WIDTH && MathF.Abs(tick.Y - place.Y) < HALF_HEIGHT));
    }
}
