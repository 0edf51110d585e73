/*
 * Shows a camera's picture in a notched plate, with a dark ground drawn by the frame itself and
 * the lines drawn by Rim, a child added after the picture.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A frame around the picture of a camera.</summary>
public class CameraFrame : Widget
{
    private const float BITE = 40;

    protected readonly CameraImage picture;

    public CameraFrame(CameraImage picture)
    {
        Touchable = false;
        this.picture = picture;
        picture.Place = Place.Fill();
        AddChild(picture);
        AddChild(new Rim { Place = Place.Fill(), Touchable = false });
    }

    /// <summary>
    /// This outline is centred on the origin, unlike the plates in Draw, which start at the corner.
    /// It depends on the size, so it is rebuilt on each resize.
    /// </summary>
    protected override void OnResized() => picture.Outline = Shapes.Plate(SKRect.Create(-Width / 2, -Height / 2, Width, Height), BITE).Path;

    protected override void Draw(SKCanvas canvas) => canvas.Fill(Shapes.Plate(Width, Height, BITE), Palette.INK);

    private sealed class Rim : Widget
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Outline(Shapes.Plate(Width, Height, BITE), Palette.INK, 8);
            canvas.Outline(Shapes.Plate(Width, Height, BITE - 4, 12), Palette.BRASS.Bright.Fade(0.8f), 4);
        }
    }
}
