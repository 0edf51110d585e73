/*
 * Builds one crowded map scene straight from map data, without a match, so that frames can be
 * measured under a lasting load. Map creates a root object, lets each Add method hang its part of
 * the scene below it, and hands the root to the scenes last. The helpers share only that root and
 * the MapData, which they read but don't change. Afterwards Floating and RunningArrow keep labels
 * and arrows moving by GameTime.Now, and the fires loop, so the movement never runs out.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A map with more on it than any match shows at once, for measuring frames with "Shots bench Busy": 42 territories, 8 arrows,
/// 3,000 particles and 300 labels, most of them moving.
/// </summary>
public static class BusySamples
{
    /// <summary>
    /// PARTICLES is divided evenly among the fires of AddSparks. LABELS is a total that includes
    /// the two labels of each territory. ARROWS depends on the map: AddArrows takes every fifth
    /// territory, so 8 arrows need at least 36 of them.
    /// </summary>
    private const int ARROWS = 8, PARTICLES = 3000, LABELS = 300;
    private static readonly ColorType[] CLOTHS =
        [ColorType.RED, ColorType.BLUE, ColorType.GREEN, ColorType.YELLOW, ColorType.MAGENTA, ColorType.NEUTRAL];
    private static readonly SKColorF INK = new(0.07f, 0.05f, 0.035f), EMBER = new(1, 0.68f, 0.27f), DEEP_EMBER = new(0.79f, 0.27f, 0.06f);

    [Sample]
    public static void Map(TestStage stage)
    {
        MapData map = RulesJson.Read<MapData>(Resources.ReadText("Maps/CLASSIC_WORLD.json")!);
        var world = new SceneObject("Map");
        AddCamera(world, map);
        AddSea(world, map);
        AddLand(world, map);
        AddArrows(world, map);
        AddSparks(world, map);
        AddLabels(world, map);
        Scenes.Add(world);
    }

    private static void AddCamera(SceneObject world, MapData map)
    {
        SceneObject camera = world.AddChild(new SceneObject("Camera", new Camera()));
        // The camera stands on the negative Z side of the ground and 190 below the middle of the
        // map. The tilt of 10 degrees makes up for that: 1120 * tan(10°) is about 197, so the
        // middle of the map stays near the middle of the picture. Change distance, shift and tilt
        // together.
        camera.Transform.LocalPosition = new Vector3(map.width / 2, map.height / 2 - 190, -1120);
        camera.Transform.LocalEuler = new Vector3(-10, 0, 0);
    }

    private static void AddSea(SceneObject world, MapData map)
    {
        var sea = new MeshRenderer(new Material(Looks.PICTURE), Mesh.GenerateQuad(map.width * 2, map.height * 2))
        {
            SortingLayer = SortingLayer.BACKGROUND,
        };
        // The gradient ends 300 pixels from the middle of a picture that reaches 256 to its sides
        // and 362 to its corners. So the darkest colour is pure only in the corners, and the sides
        // are still blending towards it.
        sea.Values.Texture =
            RadialPicture.Paint(512, 300, [Palette.Rgb(0x1D5066), Palette.Rgb(0x133B4D), Palette.Rgb(0x08202C)], [0, 0.5f, 1]);
        world.AddChild(new SceneObject("Sea", sea)).Transform.LocalPosition = new Vector3(map.width / 2, map.height / 2, 0);
    }

    private static void AddLand(SceneObject world, MapData map)
    {
        // All land shares this material and its tiling. Only the texture differs, so it is set on
        // the values of each renderer below.
        var cloth = new Material(Looks.TERRITORY);
        cloth.Values.Tiling = 0.01f;
        SKImage[] textures = [.. CLOTHS.Select(color => color.GetTexture2D()!)];
        var outlines = new List<Vector2[]>();
        foreach (TerritoryData territory in map.territories)
        {
            foreach (Spline spline in territory.splines)
            {
                Vector2[] outline = [.. spline.points];
                outlines.Add(outline);
                var part = new MeshRenderer(cloth, Mesh.FromOutline(outline)) { SortingLayer = SortingLayer.TERRITORIES };
                // The id chooses the cloth, so all outlines of a territory get the same one. With
                // 6 cloths, id 8 gives index 2, which is GREEN.
                part.Values.Texture = textures[territory.id % textures.Length];
                world.AddChild(new SceneObject(territory.name ?? "", part, new MeshCollider()));
            }
        }

        var borders = new OutlineRenderer { Outlines = outlines, Width = 6, Softness = 2, Color = INK, SortingLayer = SortingLayer.OVERLAY };
        world.AddChild(new SceneObject("Borders", borders));
        Vector2[][] chosen = [[.. map.territories[5].splines[0].points]];
        // A wide glow comes first, then three lines from wide to narrow around the same outline.
        // Where each lies on the one before, widths of 16, 10 and 3 leave 3 units of ink and 3.5
        // of ember visible on either side of the light core.
        AddOutline(0, 30, EMBER.WithAlpha(0.6f));
        AddOutline(16, 2, INK);
        AddOutline(10, 2, EMBER);
        AddOutline(3, 2, new SKColorF(1, 0.96f, 0.85f));

        void AddOutline(float width, float softness, SKColorF color) => world.AddChild(new SceneObject("Selected",
            new OutlineRenderer { Outlines = chosen, Width = width, Softness = softness, Color = color, SortingLayer = SortingLayer.OVERLAY }));
    }

    private static void AddArrows(SceneObject world, MapData map)
    {
        for (int i = 0; i < ARROWS; i++)
        {
            TerritoryData from = map.territories[i * 5];
            // Connections hold ids, not positions in the list, so the neighbour has to be looked
            // up, whereas the start is taken by its index.
            TerritoryData to = map.GetTerritoryData(from.connectionIds[0])!;
            world.AddChild(new SceneObject("Arrow", new RunningArrow(from.troopsPosition, to.troopsPosition)));
        }
    }

    private static void AddSparks(SceneObject world, MapData map)
    {
        const int FIRES = 10;
        for (int i = 0; i < FIRES; i++)
        {
            // Each fire may hold 3000 / 10 = 300 particles. At 10,000 a second it reaches that
            // within about 0.03 seconds, so MaxCount sets the load and not the rate. The seeds
            // differ, so that the fires don't all look alike, but stay the same from run to run.
            var fire = new ParticleSystem
            {
                PlaysAtOnce = true, Loops = true, MaxCount = PARTICLES / FIRES, Rate = 10_000, Lifetime = (0.5f, 1.5f), Speed = (10, 90),
                Size = (4, 14), Radius = 12, Gravity = new Vector3(0, 30, -60), Spin = (-90, 90), IsLight = true, Seed = i + 1,
                StartColor = EMBER, EndColor = DEEP_EMBER.WithAlpha(0),
            };
            world.AddChild(new SceneObject("Fire", fire)).Transform.LocalPosition = new Vector3(map.territories[i * 4 + 1].troopsPosition, 0);
        }
    }

    private static void AddLabels(SceneObject world, MapData map)
    {
        TextFormat number = TextStyle.Body(20, 800) with
        {
            Alignment = TextAlignment.Center, VerticalAlignment = VerticalAlignment.Middle, OutlineWidth = 2,
        };
        TextFormat name = TextStyle.Display(15) with { Alignment = TextAlignment.Center, Wrap = false, OutlineWidth = 2 };
        int labels = 0;
        foreach (TerritoryData territory in map.territories)
        {
            AddCanvas(territory.troopsPosition,
                new Label { Text = $"{territory.id}", Format = number, Width = 40, Height = 30 },
                new Label { Text = territory.name ?? "", Format = name, Place = Place.At(Spot.CENTRE, 0, -26, 120, 20) });
            labels += 2;
        }

        // Fills up to LABELS with single labels, going round the territories. With 42 territories
        // 84 labels exist already, so 216 follow, five or six to a territory. Each has a canvas of
        // its own because Floating moves the whole object.
        for (int i = 0; labels < LABELS; i++, labels++)
        {
            Vector2 place = map.territories[i % map.territories.Count].troopsPosition;
            Canvas canvas = AddCanvas(place, new Label { Text = $"+{i % 20}", Format = number, Width = 40, Height = 30 });
            // The delay is different for each label, which spreads them in height and sideways.
            // Added after AddCanvas has set the position, because Floating takes that as its
            // starting point.
            canvas.SceneObject.Add(new Floating(i * 0.37f));
        }

        Canvas AddCanvas(Vector2 place, params Label[] content)
        {
            var canvas = new Canvas("Chip") { IsInMap = true, Children = content };
            world.AddChild(canvas).Transform.LocalPosition = new Vector3(place, 0);
            return canvas;
        }
    }

    /// <summary>Lets a label rise again and again.</summary>
    private sealed class Floating(float delay) : Component
    {
        private Vector3 start;

        protected override void Start() => start = Transform.LocalPosition;

        protected override void Update()
        {
            // Runs from 0 to 1 every 2 seconds, so the label climbs from 20 to 80 above its start
            // and then jumps back. The sideways shift depends on the delay alone and stays
            // constant: a delay of 0.37 gives 40 * sin(1.85), about 38.
            float share = (GameTime.Now + delay) % 2 / 2;
            Transform.LocalPosition = start + new Vector3(40 * MathF.Sin(delay * 5), 20 + 60 * share, 0);
        }
    }

    /// <summary>An arrow with a shadow that grows again and again.</summary>
    private sealed class RunningArrow(Vector2 from, Vector2 to) : Component
    {
        private const int POINTS = 20;
        /// <summary>
        /// Filled anew in each frame and used for both lines, which saves an allocation per arrow
        /// and frame.
        /// </summary>
        private readonly Vector3[] points = new Vector3[POINTS];
        private LineRenderer line = null!, shadow = null!;

        protected override void Awake()
        {
            shadow = new LineRenderer { Width = 16, StartColor = new(0, 0, 0, 0.4f), EndColor = new(0, 0, 0, 0.4f) };
            line = new LineRenderer
            {
                Width = 16, WidthCurve = Curve.Line(0.45f, 1), Outline = 2, OutlineColor = INK, StartColor = DEEP_EMBER,
                EndColor = EMBER, SortingOrder = 1,
            };
            SceneObject.AddChild(new SceneObject("Shadow", shadow));
            SceneObject.AddChild(new SceneObject("Line", line));
        }

        protected override void Update()
        {
            // The arrow grows during the first second and stays complete during the next, then
            // starts over.
            float grown = MathF.Min(GameTime.Now % 2, 1);
            for (int i = 0; i < POINTS; i++)
            {
                float share = grown * i / (POINTS - 1);
                // The share counts along the whole way, so the arrow advances on a fixed arc
                // instead of stretching a small one. Negative Z is up: the height is 10 at both
                // ends and 10 + 120 * 0.25 = 40 in the middle.
                points[i] = new Vector3(Vector2.Lerp(from, to, share), -10 - 120 * share * (1 - share));
            }

            line.SetPoints(points);
            // Flattens the same points onto the ground for the shadow. This overwrites the arc, so
            // the line has to get its points first.
            for (int i = 0; i < POINTS; i++)
                points[i].Z = 0;
            shadow.SetPoints(points);
        }
    }
}
