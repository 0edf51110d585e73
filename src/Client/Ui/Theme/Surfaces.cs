using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws the backgrounds of elements.</summary>
internal static class Surfaces
{
    /// <summary>The height of the lighter part at the top of a panel.</summary>
    private const float PANEL_LIGHT = 160;

    private static readonly Gradient UPPER_SOOT = new(Palette.SOOT_2, Palette.SOOT_1);
    private static readonly Gradient LOWER_SOOT = new(Palette.SOOT_1, Palette.Rgb(0x1B130E));
    private static readonly Gradient VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM, Palette.VELLUM_DARK);
    private static readonly SKColor PANEL_LINE = Palette.BRASS.Base.Fade(0.75f);

    extension(SKCanvas canvas)
    {
        /// <summary>The dark background of panels.</summary>
        public void SootPanel(float width, float height, float bite)
        {
            Shape plate = Shapes.Plate(width, height, bite);
            canvas.Drop(plate, Shadow.PANEL);
            float light = MathF.Min(PANEL_LIGHT, height / 2);
            canvas.Fill(plate, LOWER_SOOT.Down(light, height));
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, width, light));
            canvas.Fill(plate, UPPER_SOOT.Down(0, light));
            canvas.Restore();
            canvas.Grain(plate);
            canvas.Fill(new SKRect(bite, 0, width - bite, 6), Palette.BRASS.Light.Fade(0.14f));
            canvas.Outline(plate, Palette.INK, 6);
            canvas.Outline(Shapes.Plate(width, height, MathF.Max(8, bite - 4), 14), PANEL_LINE, 3);
        }

        /// <summary>The light background of messages and selected elements.</summary>
        public void Vellum(Shape plate)
        {
            canvas.Drop(plate, Shadow.PAPER);
            canvas.Fill(plate, VELLUM);
            canvas.Grain(plate);
            canvas.Outline(plate, Palette.INK, 5);
        }

        /// <summary>The same with a thin line inside.</summary>
        public void Vellum(float width, float height, float bite)
        {
            canvas.Vellum(Shapes.Plate(width, height, bite));
            canvas.Outline(Shapes.Plate(width, height, MathF.Max(6, bite - 3), 9), Palette.PAPER_QUIET.Fade(0.45f), 2.5f);
        }

        /// <summary>The dark background of controls, such as tabs and drop-downs.</summary>
        public void SootPlate(Shape plate, Gradient face, SKColor line, float inset = 10)
        {
            canvas.Drop(plate, Shadow.BUTTON);
            canvas.Fill(plate, face);
            canvas.Grain(plate);
            canvas.Outline(plate, Palette.INK, 6);
            SKRect inner = plate.Bounds;
            inner.Inflate(-inset, -inset);
            canvas.Outline(Shapes.Plate(inner, 16), line, 3);
        }

        /// <summary>The background of a name or level on a card.</summary>
        public void Strip(SKRect room, float bite, Gradient face)
        {
            Shape plate = Shapes.Plate(room, bite);
            canvas.Fill(plate, face);
            canvas.Outline(plate, Palette.INK, 5);
        }

        /// <summary>The hexagonal frame of a player's portrait or colour.</summary>
        public void BrassFrame(SKPoint middle, float height)
        {
            Shape edge = Shapes.Hexagon(middle, height);
            canvas.Outline(edge, Palette.INK, height * 0.075f);
            canvas.Outline(edge, Palette.BRASS.Base, height * 0.045f);
            canvas.Outline(edge, Palette.BRASS.Bright, height * 0.018f);
            canvas.Outline(Shapes.Hexagon(middle, height * 0.9f), SKColors.Black.Fade(0.35f), height * 0.012f);
        }

        /// <summary>The outline of a selected element.</summary>
        public void ChosenLine(Shape edge)
        {
            canvas.Outline(edge, Palette.INK, 20);
            canvas.Outline(edge, Palette.EMBER.Bright, 11);
            canvas.Outline(edge, Palette.EMBER.Light, 3);
        }

        /// <summary>The outline of the element that has the keyboard focus.</summary>
        public void FocusLine(float width, float height, float bite) =>
            canvas.Outline(Shapes.Plate(width, height, bite + 6, -12), Palette.VALUE, 5);
    }
}
