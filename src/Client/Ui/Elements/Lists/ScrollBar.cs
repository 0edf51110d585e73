using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A list with a scroll bar. It may be longer than the content of its scroll view.</summary>
internal interface IScrolled
{
    /// <summary>How far it is scrolled, from its beginning.</summary>
    float Offset { get; }

    /// <summary>How much of it is outside of the visible part.</summary>
    float Hidden { get; }

    /// <param name="offset">Between 0 and <see cref="Hidden"/>.</param>
    void ScrollTo(float offset);
}

/// <summary>The scroll bar of a list. Its thumb can be dragged.</summary>
internal sealed class ScrollBar(ScrollView view, IScrolled list) : Widget, IDragHandler
{
    private const float THICKNESS = 14, SHORTEST = 90;

    private (float Start, float Length) thumb;

    /// <summary>How far the thumb has been dragged: 0 at the beginning of the list, 1 at its end, and beyond them too.</summary>
    private float dragged;

    private float Length => view.Vertical ? Height : Width;

    private float ScrolledShare => Math.Clamp(list.Offset / MathF.Max(1, list.Hidden), 0, 1);

    public void Follow()
    {
        float visible = view.Vertical ? view.Height : view.Width;
        float length = MathF.Min(Length, MathF.Max(SHORTEST, Length * visible / MathF.Max(1, visible + list.Hidden)));
        ChangeLook(ref thumb, (MathF.Round((Length - length) * ScrolledShare), MathF.Round(length)));
    }

    public void OnBeginDrag(Pointer pointer)
    {
        view.Velocity = Vector2.Zero;
        dragged = ScrolledShare;
    }

    public void OnDrag(Pointer pointer)
    {
        float way = (view.Vertical ? -pointer.Delta.Y : pointer.Delta.X) / Transform.WorldScale.X;
        dragged += way / MathF.Max(1, Length - thumb.Length);
        list.ScrollTo(Math.Clamp(dragged, 0, 1) * list.Hidden);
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
