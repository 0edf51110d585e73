using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Geometry that is computed from the outlines of a map. This takes a while, but it can run on any thread, and a map that is built
/// repeatedly needs it only once.
/// </summary>
internal sealed class GroundPlan
{
    private const float WATER = 60;

    /// <param name="land">The bounds of all territories.</param>
    public GroundPlan(MapData map, SKRect land)
    {
        Land = land;
        Territories = [.. map.territories.Select(territory => territory.splines.Select(spline => spline.points.ToArray()).ToArray())];
        Outlines = [.. Territories.SelectMany(parts => parts)];
        Field = new BorderField(Outlines, SKRect.Inflate(land, WATER, WATER), 2);
        Coasts = [.. map.regions.SelectMany(region => CoastLine.Find(OutlinesOf(map, region)))];
    }

    public SKRect Land { get; }

    /// <summary>For each territory the outlines of its parts.</summary>
    public Vector2[][][] Territories { get; }

    public Vector2[][] Outlines { get; }

    public BorderField Field { get; }

    /// <summary>The outlines of all continents.</summary>
    public Vector2[][] Coasts { get; }

    private static Vector2[][] OutlinesOf(MapData map, RegionData region) =>
        [.. region.territoryIds.SelectMany(id => map.GetTerritoryData(id)!.splines).Select(spline => spline.points.ToArray())];
}
