using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Shows in the interface what a camera sees.</summary>
public sealed class CameraImage : Widget
{
    private Camera? camera;
    private SKPath? outline;
    private bool isBlank;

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

    /// <summary>
    /// The shape that the picture is cut to, counted from its middle. It may reach beyond the rectangle; null shows the whole
    /// rectangle.
    /// </summary>
    public SKPath? Outline { get => outline; set => ChangeLook(ref outline, value); }

    /// <summary>Shows nothing for now, as while the world is not ready to be seen.</summary>
    public bool IsBlank { get => isBlank; set => ChangeLook(ref isBlank, value); }

    internal void WorldChanged() => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        if (isBlank || camera is not { IsActiveAndEnabled: true })
            return;

        if (outline is null)
        {
            canvas.ClipRect(SKRect.Create(Width, Height));
        }
        else
        {
            canvas.Translate(Width / 2, Height / 2);
            canvas.ClipPath(outline, antialias: true);
            canvas.Translate(-Width / 2, -Height / 2);
        }

        WorldPainter.Draw(canvas, camera);
    }
}
