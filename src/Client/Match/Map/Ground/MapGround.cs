using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Everything on a map that never changes: the sea, the light on the land, the lines between and around it.</summary>
internal sealed class MapGround
{
    /// <summary>Units of the map that look as long as one of the interface, all the way out and quite near.</summary>
    private const float FAR_UNIT = 0.58f, NEAR_UNIT = 0.27f;

    private const float FAR_PIXELS = 1.2f, NEAR_PIXELS = 2.2f, WATER = 60, OPEN_SEA = 5;

    private readonly SceneObject ground = new("Ground");
    private readonly Vector2[][][] territories;
    private readonly Vector2[][] outlines;
    private readonly Vector2[] troops;
    private readonly SKRect land;

    private MapGround(MapData map, SKRect land)
    {
        territories = [.. map.territories.Select(territory => territory.splines.Select(spline => spline.points.ToArray()).ToArray())];
        outlines = [.. territories.SelectMany(parts => parts)];
        troops = [.. map.territories.Select(territory => territory.troopsPosition)];
        this.land = land;
    }

    /// <summary>Returns the open water, where there is room for more.</summary>
    public static SeaChart AddTo(SceneObject map, MapData definition, SKRect land, bool hasRoutes) =>
        new MapGround(definition, land).AddTo(map, definition, hasRoutes);

    private SeaChart AddTo(SceneObject map, MapData definition, bool hasRoutes)
    {
        AddSea();
        SKRect shore = SKRect.Inflate(land, WATER, WATER);
        var field = new BorderField(outlines, shore, 2);
        Vector2[][] routes = [.. SeaRoutes.Lines(definition)];
        var chart = new SeaChart(field, outlines, land, routes);
        Vector2[] plan = [.. outlines.Concat(routes).SelectMany(line => line), .. troops];
        GroundPictures pictures = ground.Add(new GroundPictures(GroundPaint.TakeLast(definition.id, plan)
            ?? Paint(definition.id, plan, territories, field, new Landscape(field, troops, Landscape.KindOf(definition)), land, chart)));
        foreach (bool isNear in (ReadOnlySpan<bool>)[false, true])
        {
            AddPicture("Water", pictures.Water(isNear), shore, SortingLayer.BACKGROUND, isNear);
            AddPicture("Relief", pictures.Relief(isNear), land, SortingLayer.OVERLAY, isNear);
        }

        AddLine("Borders", outlines, 4.4f, MapOrder.BORDERS);
        // What ends a continent is as strong as a coast.
        AddLine("Coast", [.. definition.regions.SelectMany(region => CoastLine.Find(OutlinesOf(definition, region)))], 7, MapOrder.COAST);
        if (hasRoutes)
            SeaRoutes.AddTo(ground, definition);
        map.AddChild(ground);
        return chart;
    }

    // Static, because the paint outlives the match and must not hold on to it.
    private static GroundPaint Paint(
        string? mapId, Vector2[] plan, Vector2[][][] territories, BorderField field, Landscape landscape, SKRect land, SeaChart chart)
    {
        SKRect shore = field.Area;
        return new GroundPaint(mapId, plan, () => new(field, territories, landscape, FAR_PIXELS, FAR_UNIT),
            () => new(new BorderField([.. territories.SelectMany(parts => parts)], shore, 1), territories, landscape, NEAR_PIXELS, NEAR_UNIT),
            shore, land, chart);
    }

    private static Vector2[][] OutlinesOf(MapData map, RegionData region) =>
        [.. region.territoryIds.SelectMany(id => map.GetTerritoryData(id)!.splines).Select(spline => spline.points.ToArray())];

    private void AddSea()
    {
        const int SIZE = 256;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(SIZE, SIZE));
        using SKShader depth = SKShader.CreateRadialGradient(new SKPoint(SIZE / 2, SIZE / 2), SIZE * 0.72f / OPEN_SEA,
            [Palette.Rgb(0x1D5066), Palette.Rgb(0x133B4D), Palette.Rgb(0x08202C)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = depth, IsDither = true };
        surface.Canvas.DrawPaint(paint);
        var sea = SKRect.Inflate(land, land.Width * (OPEN_SEA - 1) / 2, land.Height * (OPEN_SEA - 1) / 2);
        AddPicture("Sea", Looks.PICTURE, sea, SortingLayer.BACKGROUND, MapOrder.RELIEF - 1).Values.Texture = surface.Snapshot();
    }

    private void AddPicture(string name, Look look, SKRect area, SortingLayer layer, bool isNear)
    {
        MeshRenderer renderer = AddPicture(name, look, area, layer, MapOrder.RELIEF);
        renderer.SceneObject.Add(new ZoomFade(renderer, isNear));
    }

    private MeshRenderer AddPicture(string name, Look look, SKRect area, SortingLayer layer, int order)
    {
        var renderer = new MeshRenderer(new Material(look), Mesh.GenerateQuad(area.Width, area.Height))
        {
            SortingLayer = layer, SortingOrder = order,
        };
        ground.AddChild(new SceneObject(name, renderer)).Transform.LocalPosition = new Vector3(area.MidX, area.MidY, 0);
        return renderer;
    }

    private void AddLine(string name, IReadOnlyList<Vector2[]> lines, float width, int order) => ground.AddChild(new SceneObject(name,
        new OutlineRenderer
        {
            Outlines = lines, Width = width, Softness = 1.6f, Color = Palette.INK, SortingLayer = SortingLayer.OVERLAY, SortingOrder = order,
        }));
}
