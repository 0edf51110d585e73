using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The trail behind a flying object. Its colour and direction show who has sent it, and from where.</summary>
internal sealed class Trail : Component
{
    private const int POINTS = 16;
    private const float INK = 5;

    private static readonly Curve TAPER = Curve.Line(0.15f, 1), FADE = new(new CurveKey(0, 0, 0, 3), new CurveKey(0.5f, 1));

    private readonly Vector3[] points = new Vector3[POINTS];
    private readonly LineRenderer line = new()
    {
        WidthCurve = TAPER, FadeCurve = FADE, OutlineColor = Palette.INK, SortingOrder = MapOrder.EXPLOSIONS - 2,
    };

    /// <summary>The place of the object at a share of its flight.</summary>
    public required Func<float, Vector3> Path { get; init; }

    public required SKColorF Color { get; init; }

    public float Width { get; init; } = 26;

    public void Show(float from, float to, float opacity = 1)
    {
        for (int i = 0; i < POINTS; i++)
            points[i] = Path(float.Lerp(MathF.Max(from, 0), MathF.Min(to, 1), i / (POINTS - 1f)));
        float unit = Transform.WorldScale.X;
        line.Width = Width * unit;
        line.Outline = INK * unit;
        line.StartColor = Color.WithAlpha(opacity);
        line.EndColor = ((SKColorF)((SKColor)Color).Mix(SKColors.White, 0.35f)).WithAlpha(opacity);
        line.SetPoints(points);
    }

    protected override void Awake() => SceneObject.Add(line);
}
