using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds a place for a continent's tag between the troops, or the <see cref="ConqueredMark"/>s, of the territories.</summary>
internal static class TagPlace
{
    /// <summary>Half the size of the tag of an objective and of a mark together, in units of the map when all of it is visible.</summary>
    public static readonly Vector2 OBJECTIVE = new(380, 82);

    private const float STEP = 20;

    /// <summary>Of the places at, above and below the continent's middle, the nearest one that covers the fewest marks.</summary>
    /// <param name="half">Half the size of the tag and of a mark together.</param>
    public static Vector2 Find(IReadOnlyCollection<Vector2> marks, SKRect continent, Vector2 half)
    {
        var middle = new Vector2(continent.MidX, continent.MidY);
        Vector2 reach = new Vector2(continent.Width, continent.Height) / 2 + half;
        return FindSteps(reach.Y)
            .SelectMany(up => FindSteps(reach.X / 2).Select(aside => new Vector2(aside, up)))
            .OrderBy(step => step.LengthSquared())
            .Select(step => middle + step)
            .MinBy(place => marks.Count(mark => MathF.Abs(mark.X - place.X) < half.X && MathF.Abs(mark.Y - place.Y) < half.Y));
    }

    private static IEnumerable<float> FindSteps(float reach)
    {
        int steps = (int)(reach / STEP);
        return Enumerable.Range(-steps, 2 * steps + 1).Select(step => step * STEP);
    }
}
