using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A seal with a check mark, on rewards that were claimed and tasks that are done.</summary>
public sealed class TakenStamp : Widget
{
    private const float SECONDS = 0.18f, LIFTED = 1.35f;

    private static readonly SealWax WAX = new(Palette.WAX);

    public TakenStamp()
    {
        Touchable = false;
        Radius = 90;
    }

    public float Radius
    {
        get => Width / 2;
        set => Width = Height = 2 * value;
    }

    /// <summary>Shows the seal with an animation.</summary>
    public void Stamp()
    {
        Active = true;
        if (IsActiveAndEnabled)
            StartRoutine(Routines.Over(SECONDS, share => Transform.LocalScale = new Vector3(float.Lerp(LIFTED, 1, share * share))));
    }

    protected override void OnDisable() => Transform.LocalScale = Vector3.One;

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(Radius, Radius);
        WAX.Draw(canvas, Shapes.Seal(middle, Radius, 5), middle, Radius);
        canvas.Symbol(Artwork.Symbol("Accept"), middle, Radius * 1.2f, Palette.TEXT, 4);
    }
}
