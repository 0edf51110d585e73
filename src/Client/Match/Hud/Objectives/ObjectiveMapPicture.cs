using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A camera's picture of the map, in a brass frame.</summary>
public sealed class ObjectiveMapPicture : Widget
{
    private const float BITE = 40;

    private readonly CameraImage image;

    public ObjectiveMapPicture()
    {
        Touchable = false;
        AddChild(image = new CameraImage { Place = Place.Fill() });
        AddChild(new Rim { Touchable = false, Place = Place.Fill() });
    }

    public Camera Camera { set => image.Camera = value; }

    protected override void OnResized() => image.Outline = Shapes.Plate(Width, Height, BITE).Path;

    private sealed class Rim : Widget
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Outline(Shapes.Plate(Width, Height, BITE), Palette.INK, 8);
            canvas.Outline(Shapes.Plate(Width, Height, BITE - 4, 12), Palette.BRASS.Bright.Fade(0.8f), 4);
        }
    }
}
