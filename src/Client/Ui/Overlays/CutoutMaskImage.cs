/*
 * Draws the dark cover around the hole that CutoutViewController moves. Setting Hole changes the
 * look, and Draw then paints the cover, the glow and three outlines, from the widest to the
 * narrowest.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A dark cover with a hole that has a glowing edge. It doesn't catch touches.</summary>
public sealed class CutoutMaskImage : Widget
{
    private const float BITE = 40, VISIBLE = 8;

    private static readonly SKColor COVER = Palette.DIM.Fade(0.78f);

    private SKRect hole;

    public CutoutMaskImage()
    {
        Touchable = false;
        Place = Place.Fill();
    }

    /// <summary>Counted from the upper left corner.</summary>
    public SKRect Hole
    {
        get => hole;
        set => ChangeLook(ref hole, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        // A hole narrower or lower than 8 counts as closed, so the cover is drawn without a gap or
        // an edge.
        if (hole.Width < VISIBLE || hole.Height < VISIBLE)
        {
            canvas.Fill(SKRect.Create(Width, Height), COVER);
            return;
        }

        Shape edge = Shapes.Plate(hole, BITE);
        canvas.Save();
        canvas.ClipPath(edge.Path, SKClipOperation.Difference, antialias: true);
        canvas.Fill(SKRect.Create(Width, Height), COVER);
        canvas.Drop(edge, Shadow.Glow(Palette.EMBER.Bright, 70));
        // The clip keeps cover and glow out of the hole. It ends here, as it would also cut off
        // the inner half of the outlines.
        canvas.Restore();
        canvas.Outline(edge, Palette.INK, 16);
        canvas.Outline(edge, Palette.EMBER.Bright, 8);
        canvas.Outline(edge, Palette.EMBER.Light, 3);
    }
}
