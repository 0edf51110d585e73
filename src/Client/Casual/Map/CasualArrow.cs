using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The arrow from a territory to the finger, while the player drags to give an order.</summary>
public sealed class CasualArrow : Component
{
    /// <summary>The distance between its tip and the finger, and the height of its arc, in units of the map.</summary>
    public const float OFFSET = 30, HEIGHT = 0;

    public const int RESOLUTION = 2;

    // In units of the interface. SCALE converts them to units of the map.
    private const float INK = 8, RIM = 13, CHEVRON = 74, SCALE = 0.4f;

    private readonly Vector3[] arc = new Vector3[RESOLUTION];
    private readonly ArrowShape rim = new(MapOrder.ARROWS, RIM), edge = new(MapOrder.ARROWS + 1, INK);
    private readonly ArrowShape filledLineRenderer = new(MapOrder.ARROWS + 2, 0);

    public static CasualArrow Build()
    {
        var arrow = new CasualArrow();
        _ = new SceneObject("Arrow", arrow);
        return arrow;
    }

    public static SKColor GetColor(CasualPlayer? player) => (player?.ColorType ?? ColorType.NEUTRAL).GetChipColor();

    public void ShowFilledArrow(Vector3 pointA, Vector3 pointB, Vector3 up, CasualPlayer? player)
    {
        SKColor color = GetColor(player);
        filledLineRenderer.Line.StartColor = color;
        filledLineRenderer.Line.EndColor = color.Mix(SKColors.White, 0.5f);
        rim.Line.enabled = edge.Line.enabled = filledLineRenderer.Line.enabled = true;
        SetupArrow(pointA, pointB, up, alpha: 1, inverted: false);
    }

    public void SetupArrow(Vector3 pointA, Vector3 pointB, Vector3 up, float alpha, bool inverted)
    {
        ReadOnlySpan<Vector3> points = CalculateArcArray(pointA, pointB, up, alpha, inverted);
        float length = Vector3.Distance(points[0], points[^1]);
        foreach (ArrowShape shape in (ReadOnlySpan<ArrowShape>)[rim, edge, filledLineRenderer])
            shape.Lay(points, length, SCALE, isFlat: false);
    }

    /// <summary>
    /// The points of an arrow that covers only a part of its way: the first part, or if inverted, the last. The next call overwrites them.
    /// </summary>
    /// <param name="alpha">The length of the part, from 0 to 1.</param>
    public ReadOnlySpan<Vector3> CalculateArcArray(Vector3 pointA, Vector3 pointB, Vector3 up, float alpha, bool inverted)
    {
        Vector3 direction = Space.Normalize(pointB - pointA), end = pointB - direction * OFFSET;
        float whole = Vector3.Distance(pointA, end), drawn = whole * alpha;
        Vector3 start = inverted ? end - direction * drawn : pointA;
        for (int i = 0; i < RESOLUTION; i++)
        {
            float along = drawn * i / (RESOLUTION - 1), share = whole == 0 ? 0 : along / whole;
            arc[i] = start + direction * along + up * (4 * HEIGHT * share * (1 - share));
        }

        return arc;
    }

    protected override void Awake()
    {
        foreach (ArrowShape shape in (ReadOnlySpan<ArrowShape>)[rim, edge, filledLineRenderer])
            SceneObject.AddChild(new SceneObject("Line", shape.Line));
        rim.Line.StartColor = Palette.VELLUM_LIGHT;
        rim.Line.EndColor = Palette.VELLUM_LIGHT;
        edge.Line.StartColor = Palette.INK;
        edge.Line.EndColor = Palette.INK;
        filledLineRenderer.Line.Values.Texture = ArrowLook.CHEVRONS;
        filledLineRenderer.Line.Values.Tiling = 1 / (CHEVRON * SCALE);
    }

    protected override void Update() => filledLineRenderer.Line.Values.Offset -= new Vector2(GameTime.Delta, 0);
}
