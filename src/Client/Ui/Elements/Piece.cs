using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A thing on the table, such as a card: designed at one size and shown at any. Its parts and its drawing count in the
/// units of the design.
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

    /// <summary>Its height; the width follows.</summary>
    public float Size
    {
        get => Height;
        set
        {
            Height = value;
            Width = value * design.Width / design.Height;
        }
    }

    /// <summary>Holds the labels and what else stands on the piece.</summary>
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
