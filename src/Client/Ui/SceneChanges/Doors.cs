/*
 * Paints a pair of wooden doors with iron bands, nails and a seal, all sized from the widget's
 * current width and height. The widget hangs above the screen with its pivot on its lower edge;
 * ChangeSceneView sets its height, and the animations from ChangeSceneLayout move it down and up.
 * Draw works from back to front, so the order of its calls decides what covers what.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The doors that cover the screen while the scene changes. They come down from its upper edge.</summary>
public sealed class Doors : Widget
{
    private const float PLANK = 240, BAND = 150, SEAL = 250;

    private static readonly Gradient WOOD = new(Palette.SOOT_1, Palette.SOOT_2, Palette.SOOT_1, Palette.SOOT_0);
    private static readonly Gradient IRON = new(Palette.IRON_BUTTON.Bright, Palette.IRON_BUTTON.Base, Palette.IRON_BUTTON.Dark);

    public Doors()
    {
        // Above the screen's upper edge.
        Place = new Place(new(0, 1), new(1, 1), new(0.5f, 0), default, default, HasSize: true);
        AddChild(new LightRays { Color = Palette.EMBER.Bright.Fade(0.12f), Place = Place.Fill() });
        AddChild(new Seal { Kind = SealKind.SWORN, Symbol = "Flame", Radius = SEAL, Touchable = false, Place = Place.At(Spot.CENTRE) });
    }

    protected override void Draw(SKCanvas canvas)
    {
        var room = SKRect.Create(Width, Height);
        canvas.Fill(room, WOOD.Down(0, Height));
        canvas.Grain(room);
        // Seams are laid in pairs outwards from the middle, so the doors stay symmetrical at any
        // width. At width 1000 they stand at 260 and 740, then at 20 and 980.
        for (float x = PLANK; x < Width / 2; x += PLANK)
        {
            DrawSeam(canvas, Width / 2 - x, 3);
            DrawSeam(canvas, Width / 2 + x, 3);
        }
        DrawBand(canvas, Height * 0.2f);
        DrawBand(canvas, Height * 0.8f);
        // Drawn after the bands so that it cuts through them and the two doors look separate. The
        // width counts to both sides, which makes this gap 24 wide.
        DrawSeam(canvas, Width / 2, 12);
        // Y grows downwards here, so this is the lower edge, which comes into view first.
        canvas.Fill(new SKRect(0, Height - 10, Width, Height), Palette.BRASS.Base);
    }

    private void DrawSeam(SKCanvas canvas, float x, float width)
    {
        canvas.Fill(new SKRect(x - width, 0, x + width, Height), Palette.INK);
        canvas.Fill(new SKRect(x + width, 0, x + width + 3, Height), Palette.BRASS.Light.Fade(0.08f));
    }

    private void DrawBand(SKCanvas canvas, float y)
    {
        var band = new SKRect(0, y - BAND / 2, Width, y + BAND / 2);
        canvas.Fill(band with { Top = band.Top - 6, Bottom = band.Bottom + 14 }, Palette.INK);
        canvas.Fill(band, IRON.Down(band.Top, band.Bottom));
        canvas.Grain(band);
        canvas.Fill(new SKRect(0, band.Top + 12, Width, band.Top + 15), Palette.BRASS.Base.Fade(0.75f));
        canvas.Fill(new SKRect(0, band.Bottom - 15, Width, band.Bottom - 12), Palette.BRASS.Base.Fade(0.75f));
        // Starting at half a plank puts the nails midway between the seams: 120, 360 and so on
        // from the middle.
        for (float x = PLANK / 2; x < Width / 2; x += PLANK)
        {
            DrawNail(canvas, new SKPoint(Width / 2 - x, y));
            DrawNail(canvas, new SKPoint(Width / 2 + x, y));
        }
    }

    /// <summary>
    /// Smaller, brighter discs shifted up and to the left make the nail look round and lit from
    /// there.
    /// </summary>
    private static void DrawNail(SKCanvas canvas, SKPoint middle)
    {
        canvas.Fill(Shapes.Disc(middle, 22), Palette.INK);
        canvas.Fill(Shapes.Disc(new SKPoint(middle.X - 1, middle.Y - 3), 17), Palette.BRASS.Dark);
        canvas.Fill(Shapes.Disc(new SKPoint(middle.X - 4, middle.Y - 7), 8), Palette.BRASS.Base);
    }
}
