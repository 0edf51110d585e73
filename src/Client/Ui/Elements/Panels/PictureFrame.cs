/*
 * Draws a map's picture on a sea-coloured plate, with an edge that shows whether it is picked,
 * pointed at or focused. Draw works from back to front and leaves the picture to DrawPicture and
 * the border to DrawEdge. The properties and StateChanged only record or announce changes, and the
 * whole look is derived again in Draw.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A button with the picture of a map.</summary>
public class PictureFrame : Button
{
    private static readonly Gradient SEA = new((0, Palette.Rgb(0x1D5066)), (0.5f, Palette.Rgb(0x133B4D)), (1, Palette.Rgb(0x08202C)));
    private static readonly Gradient VIGNETTE = new((0, Palette.PITCH.Fade(0)), (0.6f, Palette.PITCH.Fade(0)), (1, Palette.PITCH.Fade(0.6f)));

    /// <summary>
    /// Saturation blending takes the saturation from the paint and keeps the hue and lightness of
    /// what is beneath, so grey removes the colour.
    /// </summary>
    private static readonly SKPaint GREY = new() { IsAntialias = true, Color = SKColors.Gray, BlendMode = SKBlendMode.Saturation };

    private Sprite? sprite;
    private float bite = 40;
    private bool isPicked;

    public PictureFrame() => SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });

    public Sprite? Sprite
    {
        get => sprite;
        set => ChangeLook(ref sprite, value);
    }

    public float Bite
    {
        get => bite;
        set => ChangeLook(ref bite, value);
    }

    public bool IsPicked
    {
        get => isPicked;
        set => ChangeLook(ref isPicked, value);
    }

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        Shape frame = Shapes.Plate(Width, Height, bite);
        var middle = new SKPoint(Width / 2, Height / 2);
        canvas.Drop(frame, Shadow.PANEL);
        if (isPicked)
            canvas.Glow(frame, Palette.EMBER.Bright, 70, isChosen: true);
        canvas.Fill(frame, SEA.Around(middle, Width * 0.65f));
        DrawPicture(canvas, frame);
        canvas.Fill(frame, VIGNETTE.Around(middle, MathF.Max(Width, Height) * 0.62f));
        if (State == ControlState.DISABLED)
        {
            // This has to come after the picture and the vignette, which it turns grey, and before
            // the edge, which keeps its colours.
            canvas.DrawPath(frame.Path, GREY);
            canvas.Fill(frame, Palette.PITCH.Fade(0.55f));
        }

        DrawEdge(canvas, frame);
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, bite);
    }

    private void DrawPicture(SKCanvas canvas, Shape frame)
    {
        if (sprite is null)
            return;

        // The smaller ratio shows the whole picture, with the sea on the free sides. A 200 × 100
        // picture in a 400 × 300 frame gets scale 2, becomes 400 × 200 and starts at y = 50.
        float scale = MathF.Min(Width / sprite.Width, Height / sprite.Height);
        canvas.Save();
        canvas.ClipPath(frame.Path, antialias: true);
        SKSize size = new(sprite.Width * scale, sprite.Height * scale);
        canvas.Picture(sprite, SKRect.Create((Width - size.Width) / 2, (Height - size.Height) / 2, size.Width, size.Height));
        canvas.Restore();
    }

    private void DrawEdge(SKCanvas canvas, Shape frame)
    {
        if (!isPicked)
        {
            canvas.Outline(frame, Palette.INK, 8);
            bool isPointedAt = State is ControlState.HOVER or ControlState.PRESSED;
            canvas.Outline(Shapes.Plate(Width, Height, MathF.Max(8, bite - 4), 12),
                isPointedAt ? Palette.BRASS.Light : Palette.BRASS.Bright.Fade(0.8f), 4);
            return;
        }

        // The lines share one path and get narrower, so each leaves the margins of the one before
        // it visible. In another order the wide ones would hide the narrow ones.
        canvas.Outline(frame, Palette.INK, 18);
        canvas.Outline(frame, Palette.EMBER.Bright, 10);
        canvas.Outline(frame, Palette.Rgb(0xFFF6D8), 3);
    }
}
