/*
 * Draws a plate with a two-coloured edge around a camera image and cuts the image to the same
 * shape. The edge is a child added after the picture, and each resize computes the outline again.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A brass frame around what the camera of the small map sees.</summary>
internal sealed class DemoFrame : Widget
{
    private const float BITE = 40;

    private readonly CameraImage picture;

    public DemoFrame(CameraImage picture)
    {
        Touchable = false;
        picture.Place = Place.Fill();
        AddChild(this.picture = picture);
        AddChild(new Edge { Place = Place.Fill(), Touchable = false });
    }

    protected override void OnResized()
    {
        // Works on a copy, because Offset changes the path itself.
        var outline = new SKPath(Shapes.Plate(Width, Height, BITE).Path);
        // Moves the origin to the centre: a 400 by 300 plate shifts by -200 and -150.
        outline.Offset(-Width / 2, -Height / 2);
        picture?.Outline = outline;
    }

    protected override void Draw(SKCanvas canvas) => canvas.Fill(Shapes.Plate(Width, Height, BITE), Palette.INK);

    private sealed class Edge : Widget
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Outline(Shapes.Plate(Width, Height, BITE), Palette.INK, 8);
            canvas.Outline(Shapes.Plate(Width, Height, BITE - 4, 12), Palette.BRASS.Bright.Fade(0.8f), 4);
        }
    }
}
