using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The whole map in a brass frame. Its picture has the map's proportions; the sea around it fills the frame.</summary>
public sealed class ObjectiveMapPicture : Widget
{
    private const float BITE = 40;

    private readonly CameraImage picture;

    public ObjectiveMapPicture()
    {
        Touchable = false;
        AddChild(picture = new CameraImage { Place = Place.Fill() });
        AddChild(new Rim { Touchable = false, Place = Place.Fill() });
    }

    public ObjectiveCamera Camera
    {
        set
        {
            picture.Camera = value.camera;
            picture.SceneObject.Add(new ObjectiveMapSizer { objectiveCamera = value });
        }
    }

    protected override void OnResized() => picture.Outline = Shapes.Plate(SKRect.Create(-Width / 2, -Height / 2, Width, Height), BITE).Path;

    private sealed class Rim : Widget
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Outline(Shapes.Plate(Width, Height, BITE), Palette.INK, 8);
            canvas.Outline(Shapes.Plate(Width, Height, BITE - 4, 12), Palette.BRASS.Bright.Fade(0.8f), 4);
        }
    }
}
