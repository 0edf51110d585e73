using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds a place for the tag of a continent's objective between the <see cref="ConqueredMark"/>s of its territories.</summary>
internal static class TagPlace
{
    // Half the size of a long tag and of a mark together, in units of the map when all of it is visible.
    private const float HALF_WIDTH = 380, HALF_HEIGHT = 82, STEP = 12;

    /// <summary>Of the places at, above and below the continent's middle, the nearest one that covers the fewest marks.</summary>
    public static Vector2 Find(Vector2[] marks, SKRect continent)
    {
        int steps = (int)((continent.Height / 2 + HALF_HEIGHT) / STEP);
        return Enumerable.Range(-steps, 2 * steps + 1)
            .OrderBy(Math.Abs)
            .Select(step => new Vector2(continent.MidX, continent.MidY + step * STEP))
            .MinBy(place => marks.Count(mark => MathF.Abs(mark.X - place.X) < HALF_WIDTH && MathF.Abs(mark.Y - place.Y) < HALF_HEIGHT));
    }
}
