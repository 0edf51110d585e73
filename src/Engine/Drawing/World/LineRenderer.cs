/*
 * Draws a row of points as a ribbon whose width and colour change along it. Setters report a
 * change and leave the geometry to Draw, which projects the points into places and lets Fill write
 * the ribbon's cross-sections, once wider for the outline and once for the line above it. The
 * points, the places and the ribbon have one common length, set through PointCount, so the count
 * must come before SetPoint.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A line through points of its object's space, which may leave the plane: the shaft of an arrow, its shadow. The
/// material's texture lies across it once and repeats along it, Tiling times a unit; moving its Offset lets it run.
/// </summary>
public sealed class LineRenderer : MaterialRenderer
{
    private static readonly Material PLAIN = new(Looks.PLAIN);
    private static readonly SKPaint WHITE = new() { Shader = SKShader.CreateColor(SKColors.White) };

    private Vector3[] points = [];
    private Vector3[] places = [];
    private Ribbon? ribbon;
    private SKPaint? paint;
    private (SKImage?, float) painted;
    private float width = 10, outline;
    private Curve? widthCurve, fadeCurve;
    private SKColorF startColor = new(1, 1, 1), endColor = new(1, 1, 1), outlineColor = new(0, 0, 0);

    public LineRenderer() : this(PLAIN) { }

    public LineRenderer(Material material) : base(material) { }

    public int PointCount
    {
        get => points.Length;
        set
        {
            if (points.Length == value)
                return;

            // Points that remain keep their values and new ones start at zero; places needs no
            // copy, as Draw fills it anew.
            Array.Resize(ref points, value);
            places = new Vector3[value];
            ribbon = new Ribbon(value);
            LookChanged();
        }
    }

    public ReadOnlySpan<Vector3> Points => points;

    /// <summary>In units of the world.</summary>
    public float Width { get => width; set => Change(ref width, value); }

    /// <summary>The share of the width from the line's start (0) to its end (1).</summary>
    public Curve? WidthCurve { get => widthCurve; set => Change(ref widthCurve, value); }

    public SKColorF StartColor { get => startColor; set => Change(ref startColor, value); }

    public SKColorF EndColor { get => endColor; set => Change(ref endColor, value); }

    /// <summary>How visible the line is from its start (0) to its end (1).</summary>
    public Curve? FadeCurve { get => fadeCurve; set => Change(ref fadeCurve, value); }

    /// <summary>Width of an edge around the line, in units of the world.</summary>
    public float Outline { get => outline; set => Change(ref outline, value); }

    public SKColorF OutlineColor { get => outlineColor; set => Change(ref outlineColor, value); }

    public void SetPoint(int index, Vector3 point)
    {
        points[index] = point;
        LookChanged();
    }

    public void SetPoints(ReadOnlySpan<Vector3> all)
    {
        // The count comes first to make room for the copy. An equal count returns early there,
        // hence the second report below.
        PointCount = all.Length;
        all.CopyTo(points);
        LookChanged();
    }

    internal override void Draw(SKCanvas canvas, in Projection view)
    {
        // A single point has no direction, and Fill would divide 0 by 0 for its share.
        if (ribbon is null || points.Length < 2)
            return;

        Matrix4x4 toWorld = Transform.LocalToWorld;
        for (int i = 0; i < points.Length; i++)
            places[i] = view.Project(Vector3.Transform(points[i], toWorld));

        if (outline > 0)
        {
            // Both passes use the same ribbon, so each must be drawn before the next fill; the
            // outline goes first to lie beneath.
            Fill(view, outline, true);
            ribbon.Draw(canvas, WHITE);
        }

        Fill(view, 0, false);
        // Tiling must be above 0 here because RefreshPaint divides by it.
        ribbon.Draw(canvas, Values is { Texture: { } texture, Tiling: > 0 } ? RefreshPaint(texture, Values.Tiling) : WHITE);
    }

    protected override void OnDestroy()
    {
        paint?.Dispose();
        paint = null;
    }

    private void Fill(in Projection view, float extra, bool isOutline)
    {
        // Dividing the offset by Tiling cancels the shader's scale: with Offset.X 0.5 and Tiling 2
        // the line starts at 0.25, which is half a texture. last is a float so that i / last keeps
        // its fraction.
        float along = Values.Tiling > 0 ? Values.Offset.X / Values.Tiling : 0, last = points.Length - 1;
        SKColorF tint = Values.Color;
        for (int i = 0; i < points.Length; i++)
        {
            // Measured between the unprojected points, so the texture's spacing doesn't depend on
            // the view.
            if (i > 0)
                along += Vector3.Distance(points[i], points[i - 1]);
            Vector2 at = Flat(i), side = Ribbon.Side(Flat(Math.Max(i - 1, 0)), at, Flat(Math.Min(i + 1, points.Length - 1)));
            // The outline is added after the curve and so keeps its width where the line tapers:
            // width 10, curve 0.5 and outline 2 give 10 * 0.5 / 2 + 2 = 4.5 before scaling.
            float share = i / last, half = (width * (widthCurve?.Evaluate(share) ?? 1) / 2 + extra) * view.ScaleAt(places[i].Z);
            ribbon!.Set(i, at, side, half, 1 / view.PixelScale, ColorAt(share, isOutline, tint), along);
        }

        Vector2 Flat(int index) => new(places[index].X, places[index].Y);
    }

    private SKColor ColorAt(float share, bool isOutline, SKColorF tint)
    {
        float alpha = (fadeCurve?.Evaluate(share) ?? 1) * tint.Alpha * float.Lerp(startColor.Alpha, endColor.Alpha, share);
        return isOutline
            ? new SKColor(Byte(outlineColor.Red), Byte(outlineColor.Green), Byte(outlineColor.Blue), Byte(alpha * outlineColor.Alpha))
            : new SKColor(Byte(float.Lerp(startColor.Red, endColor.Red, share) * tint.Red),
                Byte(float.Lerp(startColor.Green, endColor.Green, share) * tint.Green),
                Byte(float.Lerp(startColor.Blue, endColor.Blue, share) * tint.Blue), Byte(alpha));

        // Clamping keeps a curve that overshoots from wrapping round in the cast; adding 0.5
        // rounds, so 0.5 becomes 128.
        static byte Byte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }

    private SKPaint RefreshPaint(SKImage texture, float tiling)
    {
        if (paint is not null && painted == (texture, tiling))
            return paint;

        painted = (texture, tiling);
        paint?.Dispose();
        using SKShader shader = SKShader.CreateImage(texture, SKShaderTileMode.Repeat, SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest),
            SKMatrix.CreateScale(1 / (tiling * texture.Width), 1f / texture.Height));
        paint = new SKPaint { Shader = shader };
        return paint;
    }
}
