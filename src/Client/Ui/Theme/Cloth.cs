using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws folds and a seam on a shape, so that it looks like a hanging cloth.</summary>
internal static class Cloth
{
    /// <summary>The length of the cloth's point, as a fraction of its width.</summary>
    public const float POINT = 0.2f;

    private const float INSET = 20;

    private static readonly Gradient FOLDS = new(
        (0, SKColors.Black.Fade(0.38f)), (0.14f, SKColors.Black.Fade(0)), (0.34f, SKColors.White.Fade(0.09f)), (0.52f, SKColors.Black.Fade(0.07f)),
        (0.72f, SKColors.White.Fade(0.08f)), (0.88f, SKColors.Black.Fade(0)), (1, SKColors.Black.Fade(0.38f)));

    private static readonly Gradient ROD_SHADOW = new(SKColors.Black.Fade(0.5f), SKColors.Black.Fade(0));

    public static void DrawFoldsAndSeam(SKCanvas canvas, Shape cloth, SKColor thread)
    {
        (float width, float height) = (cloth.Bounds.Width, cloth.Bounds.Height);
        canvas.Fill(cloth, FOLDS.Across(0, width));
        canvas.Fill(SKRect.Create(width, 70), ROD_SHADOW.Down(0, 70));
        canvas.Grain(cloth);
        canvas.Outline(cloth, Palette.INK, 8);

        // The seam has no upper line, as the cloth is fastened there.
        canvas.Save();
        canvas.ClipRect(SKRect.Create(width, height));
        canvas.Outline(Shapes.Pennant(new SKRect(INSET, -INSET, width - INSET, height - INSET * 1.3f), POINT * (width - 2 * INSET)), thread, 5);
        canvas.Restore();
    }
}
