using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Base of cards and similar buttons, which are designed at one size and can be shown at any. Their parts and
/// <see cref="DrawPiece"/> use the units of the design.
/// </summary>
public abstract class Piece : Button
{
    private readonly SKSize design;

    protected Piece(float width, float height)
    {
        design = new SKSize(width, height);
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        AddChild(Parts);
        Parts.Place = Place.At(Spot.TOP_LEFT, 0, 0, width, height);
        Size = height;
    }

    /// <summary>The height. Setting it changes the width, too.</summary>
    public float Size
    {
        get => Height;
        set
        {
            Height = value;
            Width = value * design.Width / design.Height;
        }
    }

    /// <summary>The parent of its labels and other parts. It is scaled with the piece.</summary>
    protected Box Parts { get; } = new();

    private float Scale => Height / design.Height;

    protected abstract void DrawPiece(SKCanvas canvas);

    protected override void OnResized() => Parts.Transform.LocalScale = new Vector3(Scale);

    protected override void StateChanged(ControlState state) => Redraw();

    protected sealed override void Draw(SKCanvas canvas)
    {
        canvas.Scale(Scale);
        DrawPiece(canvas);
    }
}
