/*
 * Paints glowing backdrops with canvas calls alone. DrawTile runs the usual sequence: Fill lays a
 * radial gradient and rays inside a clipped shape, then Edge inks the outline on top. Fill, Edge
 * and DrawRays can also be called singly, and they keep no state between calls.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Backgrounds of pictures: light in the middle, with rays, and darker at the lower edge.</summary>
public static class Grounds
{
    /// <summary>A square plate with an ink edge.</summary>
    public static void DrawTile(SKCanvas canvas, int size, SKColor colour)
    {
        using SKPath plate = Shapes.Plate(SKRect.Create(6, 6, size - 12, size - 12), size * 0.08f);
        Fill(canvas, plate, colour.Towards(SKColors.White, 0.45f), colour, colour.Towards(Tones.Ink, 0.6f));
        // The stroke is centred on the outline, so 4 of its 8 pixels lie outside, within the
        // margin of 6.
        Edge(canvas, plate, 8);
    }

    public static void Fill(SKCanvas canvas, SKPath area, SKColor light, SKColor middle, SKColor dark)
    {
        SKRect bounds = area.Bounds;
        var centre = new SKPoint(bounds.MidX, bounds.Top + bounds.Height * 0.42f);
        // For an area of 100 by 100 the centre is (50, 42) and the reach 72. The lower corners are
        // about 77 away and get the full dark, the upper ones about 65.
        float reach = Math.Max(bounds.Width, bounds.Height) * 0.72f;
        canvas.Save();
        canvas.ClipPath(area, antialias: true);
        using var glow = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(centre, reach, [light, middle, dark], [0, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(bounds, glow);
        DrawRays(canvas, centre, reach * 1.5f, light.Fade(0.3f));
        canvas.Restore();
    }

    public static void Edge(SKCanvas canvas, SKPath area, float width)
    {
        using var ink = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Color = Tones.Ink, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(area, ink);
    }

    public static void DrawRays(SKCanvas canvas, SKPoint centre, float reach, SKColor colour, int count = 18)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        using var builder = new SKPathBuilder();
        // Half the ray's width over its length is 1.57 / count, a quarter turn shared out. With 18
        // rays each spans about 10 of its 20 degrees, so light and gap are equal.
        builder.AddPoly([default, new(reach, -reach * 1.57f / count), new(reach, reach * 1.57f / count)], close: true);
        using SKPath ray = builder.Detach();
        canvas.Save();
        canvas.Translate(centre.X, centre.Y);
        for (int i = 0; i < count; i++)
        {
            canvas.DrawPath(ray, paint);
            canvas.RotateDegrees(360f / count);
        }
        canvas.Restore();
    }
}
