/*
 * Supplies the colour filter, the sprite layouts and the overlays with which Image draws. Image
 * puts the filter from Colors into its paint, draws the sprite tiled or sliced, then adds the
 * shine and last the cut, so that crumbled parts lose their light too. DrawShine and CutAway blend
 * with what is already on the canvas, so they need a layer holding only that picture; otherwise
 * they would also change what lies behind it. The noise shader is the one native object kept
 * between calls.
 */
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Ways to draw and change pictures that several widgets share.</summary>
public static class ImageEffects
{
    /// <summary>
    /// The weights add up to 1, so greying leaves white and existing greys as they are.
    /// </summary>
    private static readonly float[] GREYS = [0.3f, 0.59f, 0.11f];

    /// <summary>
    /// Shared by later calls, so it must not be disposed. The seed is fixed, so a growing share
    /// eats further into the same pattern instead of flickering.
    /// </summary>
    private static readonly Lazy<SKShader> CRUMBS = new(() => SKShader.CreatePerlinNoiseTurbulence(0.035f, 0.035f, 3, 7));

    /// <summary>A filter that tints and greys in one go; null when nothing would change.</summary>
    public static SKColorFilter? Colors(SKColorF? tint, float greyness)
    {
        SKColorF color = tint ?? new SKColorF(1, 1, 1);
        if (greyness <= 0 && color is { Red: 1, Green: 1, Blue: 1 })
            return null;

        float grey = Math.Clamp(greyness, 0, 1);
        Span<float> scale = [color.Red, color.Green, color.Blue];
        var matrix = new float[20];
        // Each row blends the grey weights with the unchanged channel, then tints. With greyness
        // 0.5 and no tint, the red row is 0.65, 0.295, 0.055.
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
                matrix[row * 5 + column] = scale[row] * (grey * GREYS[column] + (row == column ? 1 - grey : 0));
        }

        // Alpha passes through unchanged; the tint's own alpha is ignored here, and Image sets it
        // on the paint.
        matrix[18] = 1;
        return SKColorFilter.CreateColorMatrix(matrix);
    }

    public static void DrawShine(SKCanvas canvas, SKRect bounds, float position)
    {
        // The band's centre starts one band left of the bounds and ends one band right of them:
        // for a width of 100 it runs from -35 to 135.
        float band = bounds.Width * 0.35f, x = bounds.Left - band + position * (bounds.Width + 2 * band);
        using SKShader light = SKShader.CreateLinearGradient(
            new SKPoint(x - band / 2, bounds.Top), new SKPoint(x + band / 2, bounds.Top + band * 0.3f),
            [new SKColor(255, 246, 214, 0), new SKColor(255, 246, 214, 170), new SKColor(255, 246, 214, 0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawRect(bounds, paint);
    }

    /// <summary>Removes a growing part of what was drawn in this layer.</summary>
    public static void CutAway(SKCanvas canvas, SKRect bounds, float share)
    {
        // The noise lies around 0.2; beyond the edge the alpha jumps from 0 to 1 within a tenth.
        float[] threshold = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 10, 0, 0, 0, share * 6 - 4.5f];
        using SKColorFilter edge = SKColorFilter.CreateColorMatrix(threshold);
        // The filter turns the noise's red into alpha, 10 * red + 6 * share - 4.5, and DstOut
        // erases by that alpha. At share 0.5, red below 0.15 keeps the picture and red from 0.25
        // removes it.
        using var paint = new SKPaint { Shader = CRUMBS.Value, ColorFilter = edge, BlendMode = SKBlendMode.DstOut };
        canvas.DrawRect(bounds, paint);
        if (share <= 0.7f)
            return;

        // Noise alone may leave remnants, so the last stretch also fades everything: half at share
        // 0.85, all at 1.
        using var rest = new SKPaint { ColorF = new SKColorF(0, 0, 0, (share - 0.7f) / 0.3f), BlendMode = SKBlendMode.DstOut };
        canvas.DrawRect(bounds, rest);
    }

    public static void DrawTiled(SKCanvas canvas, Sprite sprite, SKRect bounds, float scale, SKSamplingOptions sampling, SKPaint paint)
    {
        // Tiles start at the top left and the clip cuts the overhang: 64 wide in 150, they start
        // at 0, 64 and 128.
        int saved = canvas.Save();
        canvas.ClipRect(bounds);
        float width = sprite.Width * scale, height = sprite.Height * scale;
        for (float y = bounds.Top; y < bounds.Bottom; y += height)
        {
            for (float x = bounds.Left; x < bounds.Right; x += width)
                canvas.DrawImage(sprite.Image, sprite.Source, SKRect.Create(x, y, width, height), sampling, paint);
        }

        canvas.RestoreToCount(saved);
    }

    /// <summary>Stretches the middle of a sprite and leaves its edges as they are.</summary>
    public static void DrawSliced(SKCanvas canvas, Sprite sprite, SKRect bounds, float scale, SKSamplingOptions sampling, SKPaint paint)
    {
        Edges border = sprite.Border;
        SKRect source = sprite.Source;
        // Edges that don't both fit share the room.
        float shrinkX = MathF.Min(1, bounds.Width / MathF.Max(1, border.Along(Axis.HORIZONTAL) * scale));
        // The divisor is at least 1, so a sprite without edges on this axis doesn't divide by
        // zero.
        float shrinkY = MathF.Min(1, bounds.Height / MathF.Max(1, border.Along(Axis.VERTICAL) * scale));
        Span<float> fromX = [source.Left, source.Left + border.Left, source.Right - border.Right, source.Right];
        Span<float> fromY = [source.Top, source.Top + border.Top, source.Bottom - border.Bottom, source.Bottom];
        // Edges of 20 each at scale 1 in a width of 30 shrink by 0.75 to 15, which leaves the
        // middle column empty, to be skipped below.
        Span<float> toX = [bounds.Left, bounds.Left + border.Left * scale * shrinkX, bounds.Right - border.Right * scale * shrinkX, bounds.Right];
        Span<float> toY = [bounds.Top, bounds.Top + border.Top * scale * shrinkY, bounds.Bottom - border.Bottom * scale * shrinkY, bounds.Bottom];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var from = new SKRect(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]);
                var to = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                if (from.Width > 0 && from.Height > 0 && to.Width > 0 && to.Height > 0)
                    canvas.DrawImage(sprite.Image, from, to, sampling, paint);
            }
        }
    }
}
