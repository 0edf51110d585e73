using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The materials that plates are made of.</summary>
internal static class Surfaces
{
    /// <summary>So far below its upper edge a panel has turned dark.</summary>
    private const float PANEL_LIGHT = 160;

    private static readonly Gradient UPPER_SOOT = new(Palette.SOOT_2, Palette.SOOT_1);
    private static readonly Gradient LOWER_SOOT = new(Palette.SOOT_1, Palette.Rgb(0x1B130E));
    private static readonly Gradient VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM, Palette.VELLUM_DARK);
    private static readonly SKColor PANEL_LINE = Palette.BRASS.Base.Fade(0.75f);

    extension(SKCanvas canvas)
    {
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

        /// <summary>Vellum for messages and for what is selected.</summary>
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

        /// <summary>A soot plate that can be pressed or turned: tabs, fields to choose from, rules.</summary>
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

        /// <summary>A small plate with a name or a level on it.</summary>
        public void Strip(SKRect room, float bite, Gradient face)
        {
            Shape plate = Shapes.Plate(room, bite);
            canvas.Fill(plate, face);
            canvas.Outline(plate, Palette.INK, 5);
        }

        /// <summary>The rim of a hexagon that stands for a player.</summary>
        public void BrassFrame(SKPoint middle, float height)
        {
            Shape edge = Shapes.Hexagon(middle, height);
            canvas.Outline(edge, Palette.INK, height * 0.075f);
            canvas.Outline(edge, Palette.BRASS.Base, height * 0.045f);
            canvas.Outline(edge, Palette.BRASS.Bright, height * 0.018f);
            canvas.Outline(Shapes.Hexagon(middle, height * 0.9f), SKColors.Black.Fade(0.35f), height * 0.012f);
        }

        /// <summary>The edge of what is chosen among others.</summary>
        public void ChosenLine(Shape edge)
        {
            canvas.Outline(edge, Palette.INK, 20);
            canvas.Outline(edge, Palette.EMBER.Bright, 11);
            canvas.Outline(edge, Palette.EMBER.Light, 3);
        }

        /// <summary>Shows who has the keyboard.</summary>
        public void FocusLine(float width, float height, float bite) =>
            canvas.Outline(Shapes.Plate(width, height, bite + 6, -12), Palette.VALUE, 5);
    }
}
