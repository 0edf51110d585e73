using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// What follows from the outlines of a map: how far each place is from a border, and where the continents end. It takes a
/// while and any thread may work it out, once for a map that is built again and again.
/// </summary>
internal sealed class GroundPlan
{
    private const float WATER = 60;

    /// <param name="land">Everything but the sea.</param>
    public GroundPlan(MapData map, SKRect land)
    {
        Land = land;
        Territories = [.. map.territories.Select(territory => territory.splines.Select(spline => spline.points.ToArray()).ToArray())];
        Outlines = [.. Territories.SelectMany(parts => parts)];
        Field = new BorderField(Outlines, SKRect.Inflate(land, WATER, WATER), 2);
        Coasts = [.. map.regions.SelectMany(region => CoastLine.Find(OutlinesOf(map, region)))];
    }

    public SKRect Land { get; }

    /// <summary>The outlines of each one's parts.</summary>
    public Vector2[][][] Territories { get; }

    public Vector2[][] Outlines { get; }

    public BorderField Field { get; }

    public Vector2[][] Coasts { get; }

    private static Vector2[][] OutlinesOf(MapData map, RegionData region) =>
        [.. region.territoryIds.SelectMany(id => map.GetTerritoryData(id)!.splines).Select(spline => spline.points.ToArray())];
}
