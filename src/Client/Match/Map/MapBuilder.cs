using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Builds the scene of a built-in or custom map from its <see cref="MapData"/>, which it doesn't change, because later matches use the
/// same data.
/// </summary>
public sealed class MapBuilder
{
    private const float MARGIN = 25;

    /// <summary>
    /// The largest size of a map, as a multiple of <see cref="MapData.LARGE_MAP_WIDTH"/> and <see cref="MapData.LARGE_MAP_HEIGHT"/>. The
    /// memory for its pictures grows with its area.
    /// </summary>
    private const float MOST_GROWTH = 1.5f;

    /// <summary>
    /// The most corners that the outlines, sea routes and pictures of a map may have together. Our own maps have up to 8,000, and the time to
    /// cut a territory into triangles grows with the square of its corners.
    /// </summary>
    public const int MOST_CORNERS = 30_000;

    private readonly MapData map;
    private readonly MapPictures pictures;
    private readonly GameAssetHelper assets = GameAssetHelper.Instance;
    private readonly SceneObject root = new("Map") { Tag = MapAnchors.MAP };
    private readonly MapViewController view;
    private readonly List<NationViewController> nations = [];
    private readonly GroundPlan? plan;

    private MapBuilder(MapData map, MapPictures pictures, GroundPlan? plan = null)
    {
        this.plan = plan;
        this.map = map;
        this.pictures = pictures;
        view = root.Add(new MapViewController { mapTransform = root.Transform, MapData = map });
    }

    /// <summary>Throws if the map refers to pictures outside its own folder, or is too large for the memory or for a quick start.</summary>
    /// <param name="plan">The plan of this map, if it was computed before.</param>
    internal static SceneObject Build(MapData map, MapPictures? pictures = null, GroundPlan? plan = null)
    {
        Check(map);
        pictures ??= MapPictures.NONE;
        pictures.Check(map);
        return new MapBuilder(map, pictures, plan).Build();
    }

    /// <summary>Builds only the sea and the territories, without continents and sea routes, for the casual game.</summary>
    /// <param name="furnish">
    /// Adds the caller's components to a territory. Gets its id and its object, which has <see cref="NationPartView"/>s and
    /// <see cref="NationIcons"/>.
    /// </param>
    public static SceneObject BuildLand(MapData map, Action<int, SceneObject> furnish)
    {
        var builder = new MapBuilder(map, MapPictures.NONE);
        SKRect land = SKRect.Empty;
        foreach (TerritoryData territory in map.territories)
        {
            furnish(territory.id, builder.root.AddChild(builder.BuildTerritory(territory, out SKRect bounds)));
            land = Union(land, bounds);
        }

        builder.AddGround(land, hasRoutes: false);
        return builder.root;
    }

    /// <summary>Throws if the map is too large for the memory or for a quick start.</summary>
    /// <returns>How many more corners, or units of sea routes, it may have.</returns>
    internal static int Check(MapData map)
    {
        CheckExtent(map);
        int room = MOST_CORNERS - CountCorners(map);
        return room >= 0 ? room : throw new InvalidDataException($"The map has {MOST_CORNERS - room} corners");
    }

    private static void CheckExtent(MapData map)
    {
        Vector2[] points =
        [
            .. map.territories.SelectMany(territory => territory.splines).SelectMany(spline => spline.points),
            .. map.territories.Select(territory => territory.troopsPosition),
            .. SeaRoutes.Lines(map).SelectMany(line => line),
        ];
        Vector2 extent = points.Aggregate(Vector2.Max) - points.Aggregate(Vector2.Min);
        bool isDrawable = extent.X <= MapData.LARGE_MAP_WIDTH * MOST_GROWTH && extent.Y <= MapData.LARGE_MAP_HEIGHT * MOST_GROWTH;
        if (!isDrawable)
            throw new InvalidDataException($"The map reaches over {extent.X} x {extent.Y} units");
    }

    // Sea routes are drawn in dashes, so a long one takes as much as many corners.
    private static int CountCorners(MapData map) =>
        map.territories.SelectMany(territory => territory.splines).Sum(spline => spline.points.Count)
        + SeaRoutes.Lines(map).Sum(line => line.Length + (int)SeaRoutes.LengthOf(line)) + map.sprites.Count * 4;

    private SceneObject Build()
    {
        SceneObject bonuses = root.AddChild(new SceneObject("Bonuses")), objectives = root.AddChild(new SceneObject("Objectives"));
        root.AddChild(new SceneObject("NationsConquered") { Tag = "NationsConquered" });

        SKRect bounds = SKRect.Empty;
        view.continentViewControllers = [.. map.regions.Select(region => AddRegion(region, bonuses, objectives, ref bounds))];
        view.nationViewControllers = [.. nations];
        foreach (SpriteData sprite in map.sprites)
            AddPicture(sprite);

        AddGround(bounds, hasRoutes: true);
        bounds.Inflate(MARGIN, MARGIN);
        AddAnchor("BottomLeftAnchor", MapAnchors.BOTTOM_LEFT, bounds.Left, bounds.Top);
        AddAnchor("BottomRightAnchor", MapAnchors.BOTTOM_RIGHT, bounds.Right, bounds.Top);
        AddAnchor("TopLeftAnchor", MapAnchors.TOP_LEFT, bounds.Left, bounds.Bottom);
        AddAnchor("TopRightAnchor", MapAnchors.TOP_RIGHT, bounds.Right, bounds.Bottom);
        return root;
    }

    private void AddGround(SKRect land, bool hasRoutes)
    {
        SeaChart chart = MapGround.AddTo(root, map, plan ?? new GroundPlan(map, land), hasRoutes);
        if (pictures == MapPictures.NONE)
            SeaLife.AddTo(view, chart, map);
    }

    private ContinentViewController AddRegion(RegionData region, SceneObject bonuses, SceneObject objectives, ref SKRect mapBounds)
    {
        var continent = new ContinentViewController { id = region.id, mapViewController = view };
        SceneObject parent = root.AddChild(new SceneObject(region.name ?? "", continent));
        SKRect bounds = SKRect.Empty;
        foreach (int id in region.territoryIds)
        {
            TerritoryData territory = map.GetTerritoryData(id)
                ?? throw new InvalidDataException($"{region.name} of the map {map.mapName} has no territory {id}");
            bounds = Union(bounds, AddTerritory(territory, parent));
        }

        mapBounds = Union(mapBounds, bounds);
        MapTag bonus = new(), objective = new();
        continent.continentBonusInfoView = AddTag(bonuses, region, bonus,
            new ContinentBonusInfoView(bonus) { TagPlace = new TagPlace(map, region, bounds, TagPlace.WHOLE_MAP) });
        continent.objectiveContinentTagView = AddTag(objectives, region, objective,
            new ObjectiveContinentTagView(objective) { TagPlace = new TagPlace(map, region, bounds, TagPlace.SMALL_MAP) }, movesAside: true);
        continent.objectiveContinentTagView.SceneObject.SetLayerRecursively(assets.missionLayer);
        return continent;
    }

    private SKRect AddTerritory(TerritoryData territory, SceneObject region)
    {
        SceneObject nation = BuildTerritory(territory, out SKRect bounds);
        nations.Add(nation.Add(new NationViewController { nationAssetHelper = assets, mapViewController = view, nationId = territory.id }));
        region.AddChild(nation);
        return bounds;
    }

    private SceneObject BuildTerritory(TerritoryData territory, out SKRect bounds)
    {
        bounds = GeometryUtils.GetBounds([.. territory.splines.SelectMany(spline => spline.points)]);
        var middle = new Vector2(bounds.MidX, bounds.MidY);
        var nation = new SceneObject(territory.name ?? "");
        nation.Transform.LocalPosition = new Vector3(middle, 0);
        CreateMeshes(nation, territory, middle);

        var icons = new SceneObject("NationIcons", new NationIcons());
        icons.Transform.LocalPosition = new Vector3(territory.troopsPosition - middle, 0);
        nation.AddChild(icons);
        return nation;
    }

    private void CreateMeshes(SceneObject nation, TerritoryData territory, Vector2 middle)
    {
        foreach (Spline spline in territory.splines)
        {
            try
            {
                AddPart(nation, [.. spline.points.Select(point => point - middle)], middle);
            }
            catch (Exception error)
            {
                Log.Error($"Failed to create mesh for territory: {territory.name}", error);   // a custom map may have any outlines
            }
        }
    }

    private void AddPart(SceneObject nation, Vector2[] outline, Vector2 middle)
    {
        Mesh mesh = GenerateSimpleTerritoryMesh(outline, middle);
        var renderer = new MeshRenderer(assets.territoryMaterialTemplate, mesh) { SortingLayer = SortingLayer.TERRITORIES };
        var part = new NationPartView { outline = outline, meshRenderer = renderer };
        nation.AddChild(new SceneObject("Spline", renderer, new MeshCollider(), part));
    }

    private static Mesh GenerateSimpleTerritoryMesh(Vector2[] outline, Vector2 middle)
    {
        Mesh mesh = Mesh.FromOutline(outline);
        // Places on the whole map, so that the texture of a player continues from one territory to the next.
        mesh.TexCoords = [.. outline.Select(point => point + middle)];
        return mesh;
    }

    private static T AddTag<T>(SceneObject parent, RegionData region, MapTag tag, T behaviour, bool movesAside = false) where T : Component
    {
        tag.Place = Place.At(Spot.CENTRE);
        var canvas = new Canvas(region.name ?? "", MapOrder.TAGS) { IsInMap = true, Active = false, Children = [tag], Behaviours = [behaviour] };
        var place = new SceneObject(region.name ?? "", new ScreenSized { Label = movesAside ? tag : null });
        place.AddChild(canvas);
        parent.AddChild(place);
        return behaviour;
    }

    private void AddPicture(SpriteData sprite)
    {
        var renderer = new MeshRenderer(assets.overlayMaterialTemplate, Mesh.GenerateQuad(1, 1))
        {
            SortingLayer = sprite.layer == 0 ? SortingLayer.BACKGROUND : SortingLayer.OVERLAY, SortingOrder = MapOrder.PICTURES,
        };
        renderer.Values.Texture = pictures.GetTexture(sprite.path);
        var picture = new SceneObject("Sprite", renderer);
        picture.Transform.LocalPosition = new Vector3(sprite.position, 0);
        picture.Transform.LocalScale = new Vector3(sprite.width, sprite.height, 1);
        root.AddChild(picture);
    }

    private void AddAnchor(string name, string tag, float x, float y) =>
        root.AddChild(new SceneObject(name) { Tag = tag }).Transform.LocalPosition = new Vector3(x, y, 0);

    private static SKRect Union(SKRect one, SKRect other) => one.IsEmpty ? other : other.IsEmpty ? one : SKRect.Union(one, other);
}
