/*
 * Assembles a plinth, a glow and a bowl with flames at fixed sizes. The bowl is drawn by the
 * nested widget, whose shape is in absolute coordinates, so it doesn't scale with the widget.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A brass bowl of fire on a plinth.</summary>
public sealed class Brazier : Widget
{
    public Brazier()
    {
        (Width, Height) = (700, 1000);
        AddChild(new Plinth { Size = 680, Place = Place.At(Spot.BOTTOM) });
        AddChild(new ReadyGlow { Place = Place.At(Spot.TOP, 0, -240, 1100, 1100) });
        // The size of 512 by 800 matches the coordinates used in Bowl, whose outline runs from 20
        // to 492 across and from 490 to 790 down. Changing one means changing the other.
        AddChild(new Bowl { Touchable = false, Place = Place.At(Spot.BOTTOM, 0, 110, 512, 800) });
    }

    private sealed class Bowl : Widget
    {
        private static readonly Shape BOWL = new(SKPath.ParseSvgPathData(
            "M20 490H492V532H20ZM60 532H452C436 610 360 664 290 670L282 728H336L380 790H132L176 728H230L222 670C152 664 76 610 60 532Z")!);
        private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Base, Palette.BRASS.Dark);
        private static readonly Gradient CORE = new(Palette.EMBER.Light, Palette.VELLUM_LIGHT);

        protected override void Draw(SKCanvas canvas)
        {
            // The order matters: the two side flames come first, the large middle one covers them,
            // and its bright core lies on top. The bowl follows, so that its rim hides the feet of
            // the flames.
            Flame.Draw(canvas, new SKPoint(150, 420), 200);
            Flame.Draw(canvas, new SKPoint(366, 410), 220);
            Flame.Draw(canvas, new SKPoint(256, 330), 380);
            canvas.Fill(Shapes.Flame(new SKPoint(256, 420), 190), CORE);
            // The gradient runs across the width instead of down, which makes the metal look
            // round.
            canvas.Fill(BOWL, BRASS.Across(0, Width));
            canvas.Engrave(BOWL, 22, 5, Palette.BRASS.Deep.Fade(0.3f));
            canvas.Outline(BOWL, Palette.INK, 14);
        }
    }
}
