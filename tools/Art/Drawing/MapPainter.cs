/*
 * Draws a map in layers, from the water up. DrawMap moves the canvas into map units, paints the
 * sea if wanted, builds the coast lines by stroking and hollowing out the outlines, inks the coast
 * and then hands each territory to DrawTerritory for colour, engraving and border. DrawAll sets up
 * one shared paint for each pass over the outlines, so the order of the passes decides what stays
 * visible.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Engraves a whole map at once: sea, lines along the coast, land, borders.</summary>
public static class MapPainter
{
    private static readonly SKColor[] sea = [SKColor.Parse("#1D5066"), SKColor.Parse("#133B4D"), SKColor.Parse("#08202C")];
    private static readonly SKColor waterline = SKColor.Parse("#8FD0CC");
    /// <summary>
    /// Distances must fall from first to last, because hollowing out one line wipes everything
    /// nearer to the land.
    /// </summary>
    private static readonly (float Distance, float Alpha)[] waterlines =
    [
        (52, 0.1f), (39, 0.16f), (28, 0.24f), (19, 0.34f), (12, 0.46f), (6.5f, 0.62f),
    ];

    /// <param name="zoom">Pixels for each unit of the map.</param>
    /// <param name="line">How thick lines are, in map units.</param>
    /// <param name="withSea">Without it the land and its coast lines can lie on any water.</param>
    public static void DrawMap(this SKCanvas canvas, MapOutlines map, SKRect area, float zoom, Func<int, SKColor> colourOf,
        float line = 4.4f, bool withSea = true)
    {
        canvas.Save();
        canvas.ClipRect(area);
        // Moving comes before scaling, so the offset is in pixels, and everything after is in map
        // units.
        canvas.Translate(area.MidX - map.Width * zoom / 2, area.MidY - map.Height * zoom / 2);
        canvas.Scale(zoom);
        var middle = new SKPoint(map.Width / 2, map.Height / 2);
        using SKShader water = SKShader.CreateRadialGradient(middle, map.Width * 0.62f, sea, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, Shader = water };
        if (withSea)
            canvas.DrawPaint(paint);

        // From the outermost line inwards: each is a broad stroke, hollowed out by a narrower one of water.
        paint.IsStroke = true;
        foreach ((float distance, float alpha) in waterlines)
        {
            DrawAll(canvas, map, paint, 2 * distance + line * 0.8f, null, waterline.Fade(alpha));
            // Without sea the inside is erased to transparency, which also removes what was on the
            // canvas before, so the map then needs a layer of its own.
            paint.BlendMode = withSea ? SKBlendMode.SrcOver : SKBlendMode.Clear;
            DrawAll(canvas, map, paint, 2 * distance - line * 0.8f, water, SKColors.Black);
            paint.BlendMode = SKBlendMode.SrcOver;
        }
        // Land covers the inner half of this stroke, so it shows as a heavier line along the
        // coast.
        DrawAll(canvas, map, paint, line * 2.6f, null, Tones.Ink);

        foreach ((int region, SKPath shape) in map.Territories)
            DrawTerritory(canvas, shape, colourOf(region), line);
        canvas.Restore();
    }

    private static void DrawAll(SKCanvas canvas, MapOutlines map, SKPaint paint, float width, SKShader? shader, SKColor colour)
    {
        paint.StrokeWidth = width;
        paint.Shader = shader;
        paint.Color = colour;
        // Each pass takes in the whole map, so hollowing also clears lines that a neighbour's
        // stroke left over land.
        foreach ((_, SKPath shape) in map.Territories)
            canvas.DrawPath(shape, paint);
    }

    private static void DrawTerritory(SKCanvas canvas, SKPath shape, SKColor colour, float line)
    {
        SKRect bounds = shape.Bounds;
        using SKShader light = SKShader.CreateLinearGradient(new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Bottom),
            [colour.Towards(SKColors.White, 0.12f), colour, colour.Towards(Tones.Ink, 0.34f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(shape, paint);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        Woodcut.Engrave(canvas, bounds, colour.Towards(Tones.Ink, 0.6f).Fade(0.4f), gap: line * 2.6f, width: line * 0.45f);
        canvas.Restore();
        // The shader has to go, or the border would be drawn in the gradient instead of ink.
        paint.Shader = null;
        paint.Color = Tones.Ink;
        paint.IsStroke = true;
        paint.StrokeWidth = line;
        canvas.DrawPath(shape, paint);
    }
}
