using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Lines in the plane of its object that look equally wide at every zoom: borders and coasts, and with more
/// softness the glow around what is selected. They are laid out anew only when the zoom changes visibly.
/// </summary>
public sealed class OutlineRenderer : Renderer
{
    private const float SAME_ZOOM = 1.04f;
    private const int MOST_POINTS = 16000;   // as many as 16-bit indices can tell apart

    private static readonly SKColorSpace SRGB = SKColorSpace.CreateSrgb();

    private readonly List<SKVertices> strips = [];
    private SKPaint? paint;
    private IReadOnlyList<Vector2[]> outlines = [];
    private float width = 4, softness = 1, laidOutScale;
    private SKColorF color = new(0, 0, 0);
    private bool areOpen;

    public IReadOnlyList<Vector2[]> Outlines
    {
        get => outlines;
        set
        {
            outlines = value;
            LayOutAnew();
        }
    }

    /// <summary>The last point isn't joined to the first.</summary>
    public bool AreOpen
    {
        get => areOpen;
        set
        {
            areOpen = value;
            LayOutAnew();
        }
    }

    /// <summary>In units of the interface.</summary>
    public float Width
    {
        get => width;
        set
        {
            width = value;
            LayOutAnew();
        }
    }

    /// <summary>The distance over which a line fades out beyond its width, in units of the interface.</summary>
    public float Softness
    {
        get => softness;
        set
        {
            softness = value;
            LayOutAnew();
        }
    }

    public SKColorF Color
    {
        get => color;
        set
        {
            if (color == value)
                return;

            color = value;
            paint?.Dispose();
            paint = null;
            LookChanged();
        }
    }

    internal override void Draw(SKCanvas canvas, in Projection view)
    {
        if (outlines.Count == 0)
            return;

        Matrix4x4 toWorld = Transform.LocalToWorld;
        float scale = view.ScaleAt(view.DistanceOfPlane(toWorld)) * MathF.Abs(Transform.WorldScale.X) / view.UnitScale;
        if (scale <= 0)
            return;
        if (laidOutScale / scale is > SAME_ZOOM or < 1 / SAME_ZOOM)
            LayOut(scale);

        int saved = canvas.Save();
        SKMatrix place = view.OnPlane(toWorld);
        canvas.Concat(in place);
        foreach (SKVertices strip in strips)
            canvas.DrawVertices(strip, SKBlendMode.Modulate, paint ??= MakePaint());
        canvas.RestoreToCount(saved);
    }

    protected override void OnDestroy()
    {
        DropStrips();
        paint?.Dispose();
        paint = null;
    }

    private SKPaint MakePaint()
    {
        using SKShader shader = SKShader.CreateColor(new SKColorF(
            Math.Clamp(color.Red, 0, 1), Math.Clamp(color.Green, 0, 1), Math.Clamp(color.Blue, 0, 1)), SRGB);
        return new SKPaint { Shader = shader, ColorF = new SKColorF(0, 0, 0, Math.Clamp(color.Alpha, 0, 1)) };
    }

    private void LayOutAnew()
    {
        DropStrips();
        LookChanged();
    }

    private void DropStrips()
    {
        laidOutScale = 0;
        foreach (SKVertices strip in strips)
            strip.Dispose();
        strips.Clear();
    }

    // In the plane's own units. Points that fall on the same pixel are left out.
    private void LayOut(float scale)
    {
        DropStrips();
        laidOutScale = scale;
        var due = new List<Vector2[]>();
        int points = 0;
        foreach (Vector2[] outline in outlines)
        {
            Vector2[] thinned = Thin(outline, 0.7f / scale);
            if (thinned.Length < (areOpen ? 2 : 3))
                continue;

            if (points + thinned.Length >= MOST_POINTS && due.Count > 0)
            {
                AddStrips(due, scale);
                due.Clear();
                points = 0;
            }

            due.Add(thinned);
            points += thinned.Length + 1;
        }

        if (due.Count > 0)
            AddStrips(due, scale);
    }

    private void AddStrips(List<Vector2[]> lines, float scale)
    {
        int[] lengths = [.. lines.Select(line => areOpen ? line.Length : line.Length + 1)];
        var ribbon = new Ribbon(lengths);
        int at = 0;
        foreach (Vector2[] line in lines)
        {
            for (int i = 0; i < line.Length + (areOpen ? 0 : 1); i++)
            {
                Vector2 before = PointOf(line, i - 1), here = PointOf(line, i), after = PointOf(line, i + 1);
                ribbon.Set(at++, here, Ribbon.Side(before, here, after), width / 2 / scale, softness / scale, SKColors.White, 0);
            }
        }

        strips.Add(ribbon.Freeze());
    }

    private Vector2 PointOf(Vector2[] line, int index) =>
        areOpen ? line[Math.Clamp(index, 0, line.Length - 1)] : line[(index + line.Length) % line.Length];

    private static Vector2[] Thin(Vector2[] outline, float nearest)
    {
        nearest = MathF.Max(nearest, 0);
        var kept = new List<Vector2>(outline.Length);
        foreach (Vector2 point in outline)
        {
            if (kept.Count == 0 || Vector2.DistanceSquared(kept[^1], point) >= nearest * nearest)
                kept.Add(point);
        }

        // Beyond what one strip can hold every second point will do.
        while (kept.Count >= MOST_POINTS)
            kept = [.. kept.Where(static (_, index) => index % 2 == 0)];
        return [.. kept];
    }
}
