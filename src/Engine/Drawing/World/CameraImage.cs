using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Shows in the interface what a camera sees.</summary>
public sealed class CameraImage : Widget
{
    private Camera? camera;

    public Camera? Camera
    {
        get => camera;
        set
        {
            if (camera is not null)
                camera.Image = null;
            camera = value;
            if (value is not null)
                value.Image = this;
            Redraw();
        }
    }

    internal void WorldChanged() => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        if (camera is not { IsActiveAndEnabled: true })
            return;

        canvas.ClipRect(SKRect.Create(Width, Height));
        WorldPainter.Draw(canvas, camera);
    }
}
