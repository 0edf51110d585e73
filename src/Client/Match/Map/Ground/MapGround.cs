/*
 * Assembles the unchanging ground under one scene object: a large sea, painted water and relief in
 * a far and a near version, then the lines. The static AddTo makes a short-lived builder around a
 * GroundPlan, whose field, outlines and coasts feed the pictures and lines. The pictures come from
 * a GroundPaint, which TakeLast may supply; otherwise a new one gets two functions that prepare
 * its far and near painters.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Builds the parts of a map that never change: the sea, the shading of the land, borders, coasts and sea routes.</summary>
internal sealed class MapGround
{
    /// <summary>Length of one unit of the interface in units of the map, fully zoomed out and zoomed in.</summary>
    private const float FAR_UNIT = 0.58f, NEAR_UNIT = 0.27f;

    /// <summary>Pixels of the pictures for one unit of the map.</summary>
    private const float FAR_PIXELS = 1.2f, NEAR_PIXELS = 2.2f;

    /// <summary>Size of the sea, as a multiple of the land's.</summary>
    private const float OPEN_SEA = 5;

    private readonly SceneObject ground = new("Ground");
    private readonly GroundPlan plan;

    private MapGround(GroundPlan plan) => this.plan = plan;

    /// <returns>The open water, for further decorations.</returns>
    public static SeaChart AddTo(SceneObject map, MapData definition, GroundPlan plan, bool hasRoutes) =>
        new MapGround(plan).AddTo(map, definition, hasRoutes);

    private SeaChart AddTo(SceneObject map, MapData definition, bool hasRoutes)
    {
        AddSea();
        SKRect land = plan.Land, shore = plan.Field.Area;
        Vector2[][] routes = [.. SeaRoutes.Lines(definition)];
        Vector2[] troops = [.. definition.territories.Select(territory => territory.troopsPosition)];
        // Built even when TakeLast supplies the paint, because the caller gets it. Its constructor
        // has already taken a place for the compass rose, so later decorations keep away from it.
        var chart = new SeaChart(plan.Field, plan.Outlines, land, routes);
        Vector2[] points = [.. plan.Outlines.Concat(routes).SelectMany(line => line), .. troops];
        GroundPaint paint = GroundPaint.TakeLast(definition.id, points)
            ?? Paint(definition.id, points, plan, troops, Landscape.KindOf(definition), chart);
        GroundPictures pictures = ground.Add(new GroundPictures(paint));
        foreach (bool isNear in (bool[])[false, true])
        {
            AddPicture("Water", pictures.Water(isNear), shore, SortingLayer.BACKGROUND, isNear);
            AddPicture("Relief", pictures.Relief(isNear), land, SortingLayer.OVERLAY, isNear);
        }

        AddLine("Borders", plan.Outlines, 4.4f, MapOrder.BORDERS);
        AddLine("Coast", plan.Coasts, 7, MapOrder.COAST);
        if (hasRoutes)
            SeaRoutes.AddTo(ground, definition);
        map.AddChild(ground);
        return chart;
    }

    // Static, because the GroundPaint is kept after the match and must not keep the map in memory.
    private static GroundPaint Paint(
        string? mapId, Vector2[] points, GroundPlan plan, Vector2[] troops, LandscapeKind kind, SeaChart chart)
    {
        // Shared by both painters: whichever is prepared first builds it, and the other reuses it.
        var landscape = new Lazy<Landscape>(() => new Landscape(plan.Field, troops, kind));
        SKRect shore = plan.Field.Area;
        return new GroundPaint(mapId, points, PrepareFar, PrepareNear, shore, plan.Land, chart);

        GroundPainter PrepareFar() => new(plan.Field, plan.Territories, landscape.Value, FAR_PIXELS, FAR_UNIT);

        GroundPainter PrepareNear()
        {
            // The near view needs a finer field than the plan's. It is computed when this function
            // runs, not when the paint is created.
            var fineField = new BorderField(plan.Outlines, shore, cell: 1);
            return new GroundPainter(fineField, plan.Territories, landscape.Value, NEAR_PIXELS, NEAR_UNIT);
        }
    }

    private void AddSea()
    {
        const int SIZE = 256;
        SKImage depth = RadialPicture.Paint(SIZE, SIZE * 0.72f / OPEN_SEA,
            [Palette.Rgb(0x1D5066), Palette.Rgb(0x133B4D), Palette.Rgb(0x08202C)], [0, 0.55f, 1]);
        // Adds twice the land's size on each side: land 1000 wide grows by 1000 * (5 - 1) / 2 =
        // 2000 left and right, to 5000, around the same middle.
        var sea = SKRect.Inflate(plan.Land, plan.Land.Width * (OPEN_SEA - 1) / 2, plan.Land.Height * (OPEN_SEA - 1) / 2);
        // One below the water pictures in the same layer, so the sea stays beneath them.
        AddPicture("Sea", Looks.PICTURE, sea, SortingLayer.BACKGROUND, MapOrder.RELIEF - 1).Values.Texture = depth;
    }

    private void AddPicture(string name, Look look, SKRect area, SortingLayer layer, bool isNear)
    {
        MeshRenderer renderer = AddPicture(name, look, area, layer, MapOrder.RELIEF);
        // ZoomFade searches the parents of its object for GroundPictures, so the picture has to
        // hang below the ground object, which carries that component.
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
