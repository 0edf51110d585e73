using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds places for the tags of one continent: clear of marks and other tags, and not on the land of another continent.</summary>
public sealed class TagPlace
{
    /// <summary>
    /// Length of one unit of the interface in units of the map when all of it is visible: in the match, and on the small map of a dialog.
    /// Zoomed in, a tag covers less.
    /// </summary>
    public const float WHOLE_MAP = 0.64f, SMALL_MAP = 0.9f;

    private const float STEP = 20, ANOTHER_TAG = 1000;

    private readonly SKRect land;
    private readonly float unit;
    private readonly Vector2[] own, foreign;

    /// <param name="unit">The largest of these lengths with which the tag is shown.</param>
    public TagPlace(MapData map, RegionData region, SKRect land, float unit)
    {
        this.land = land;
        this.unit = unit;
        Troops = [.. map.territories.Select(territory => territory.troopsPosition)];
        own = [.. region.territoryIds.Select(id => map.GetTerritoryData(id)!.troopsPosition)];
        foreign = [.. Troops.Except(own)];
    }

    /// <summary>The places of all troops on the map.</summary>
    public IReadOnlyList<Vector2> Troops { get; }

    /// <summary>Moves a tag to the nearest of the best places at, above and below the continent's middle.</summary>
    /// <param name="markSize">In units of the interface.</param>
    /// <param name="abroad">How many marks it may rather cover than stand nearer to another continent's troops than to its own.</param>
    public void Put(MapTag tag, IReadOnlyList<Vector2> marks, float markSize, float abroad)
    {
        SceneObject place = tag.SceneObject.GetInParents<ScreenSized>()!.SceneObject;
        SKRect[] others = [.. place.Parent!.GetAllBelow<MapTag>().Where(other => other != tag).Select(FindCovered)];
        Vector2 half = HalfSizeOf(tag), halfWithMark = half + new Vector2(markSize / 2 * unit);
        Vector2 best = default;
        float least = float.PositiveInfinity;
        foreach (Vector2 candidate in FindPlaces(halfWithMark))
        {
            float cost = marks.Count(mark => MathF.Abs(mark.X - candidate.X) < halfWithMark.X && MathF.Abs(mark.Y - candidate.Y) < halfWithMark.Y)
                + ANOTHER_TAG * others.Count(Around(candidate, half).IntersectsWith) + (IsAbroad(candidate) ? abroad : 0);
            if (cost >= least)
                continue;

            (best, least) = (candidate, cost);
            if (cost == 0)
                break;
        }

        place.Transform.LocalPosition = new Vector3(best, 0);
    }

    private Vector2 HalfSizeOf(MapTag tag) => new Vector2(tag.Width, tag.Height) / 2 * unit;

    private SKRect FindCovered(MapTag tag) =>
        Around(tag.SceneObject.GetInParents<ScreenSized>()!.Transform.LocalPosition.AsVector2(), HalfSizeOf(tag));

    private static SKRect Around(Vector2 middle, Vector2 half) =>
        new(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y);

    private static IEnumerable<float> FindSteps(float reach)
    {
        int steps = (int)(reach / STEP);
        return Enumerable.Range(-steps, 2 * steps + 1).Select(step => step * STEP);
    }

    private IEnumerable<Vector2> FindPlaces(Vector2 half)
    {
        var middle = new Vector2(land.MidX, land.MidY);
        Vector2 reach = new Vector2(land.Width, land.Height) / 2 + half;
        return FindSteps(reach.Y)
            .SelectMany(up => FindSteps(reach.X / 2).Select(aside => new Vector2(aside, up)))
            .OrderBy(step => step.LengthSquared())
            .Select(step => middle + step);
    }

    private bool IsAbroad(Vector2 place)
    {
        return FindDistance(foreign) < FindDistance(own);

        float FindDistance(Vector2[] troops) =>
            troops.Select(other => Vector2.DistanceSquared(other, place)).DefaultIfEmpty(float.PositiveInfinity).Min();
    }
}
