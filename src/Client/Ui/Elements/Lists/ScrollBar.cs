using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The scroll bar of a list. Its thumb can be dragged.</summary>
internal sealed class ScrollBar(ScrollView view) : Widget, IDragHandler
{
    private const float THICKNESS = 14, SHORTEST = 90;

    private (float Start, float Length) thumb;

    private float Length => view.Vertical ? Height : Width;

    public void Follow()
    {
        float visible = view.Vertical ? view.Height : view.Width;
        float hidden = view.Vertical ? view.Range.Y : view.Range.X;
        float length = MathF.Min(Length, MathF.Max(SHORTEST, Length * visible / MathF.Max(1, visible + hidden)));
        float share = Math.Clamp(view.Vertical ? 1 - view.VerticalPosition : view.HorizontalPosition, 0, 1);
        ChangeLook(ref thumb, (MathF.Round((Length - length) * share), MathF.Round(length)));
    }

    public void OnBeginDrag(Pointer pointer) => view.Velocity = Vector2.Zero;

    public void OnDrag(Pointer pointer)
    {
        Vector2 share = new Vector2(pointer.Delta.X, -pointer.Delta.Y) / Transform.WorldScale.X / MathF.Max(1, Length - thumb.Length);
        view.Scrolled = Vector2.Clamp(view.Scrolled + share * view.Range, Vector2.Zero, view.Range);
    }

    public void OnEndDrag(Pointer pointer) { }

    protected override void OnResized() => Follow();

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Fill(Stretch(Length), SKColors.Black.Fade(0.45f));
        canvas.Translate(view.Vertical ? 0 : thumb.Start, view.Vertical ? thumb.Start : 0);
        canvas.Fill(Stretch(thumb.Length), Palette.BRASS.Base);
    }

    private Shape Stretch(float length)
    {
        SKRect room = view.Vertical
            ? SKRect.Create(Width - THICKNESS, 0, THICKNESS, length)
            : SKRect.Create(0, Height - THICKNESS, length, THICKNESS);
        return Shapes.Rounded(room, THICKNESS / 2);
    }
}
