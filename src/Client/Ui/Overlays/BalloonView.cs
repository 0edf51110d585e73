using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A balloon with a pointer, at any side of the place that it points at.</summary>
public class BalloonView : View
{
    public HelpBalloon balloon = null!;

    /// <summary>Shown instead of a text: the map with the preview of a skin.</summary>
    public CameraImage actionPreviewGo = new() { Place = Place.Fill(24), Touchable = false, Active = false };

    /// <summary>Touchable only if a tap may close the balloon.</summary>
    public Button hideButtonGraphic = new() { Place = Place.Fill(), Touchable = false };

    private static readonly (Vector2 Pivot, Spot Pointer, float PointerAt)[] SIDES =
    [
        (new(0.5f, 0), Spot.BOTTOM, 0.5f), (new(0.5f, 1), Spot.TOP, 0.5f),
        (new(1, 0), Spot.BOTTOM, 1), (new(0, 0), Spot.BOTTOM, 0), (new(1, 1), Spot.TOP, 1), (new(0, 1), Spot.TOP, 0),
        (new(0, 0.5f), Spot.LEFT, 0.5f), (new(1, 0.5f), Spot.RIGHT, 0.5f),
    ];

    /// <summary>The area of the balloon on the screen, without its pointer.</summary>
    private SKRect Covered
    {
        get
        {
            Vector2 corner = balloon.Rect.AnchoredPosition + balloon.Rect.Min + ((RectTransform)balloon.Transform.Parent!).Size / 2;
            return SKRect.Create(corner.X, corner.Y, balloon.Width, balloon.Height);
        }
    }

    public void ShowText(string text)
    {
        actionPreviewGo.Active = false;
        balloon.Text = text;
    }

    public void ShowPreview(float width, float height)
    {
        balloon.Text = "";
        (balloon.Width, balloon.Height) = (width, height);
        actionPreviewGo.Active = true;
    }

    public static BalloonView Build(SceneObject parent)
    {
        var view = new BalloonView { balloon = new HelpBalloon { Place = Place.At(Spot.CENTRE) } };
        view.balloon.AddChild(view.actionPreviewGo);
        view.balloon.AddChild(view.hideButtonGraphic);
        parent.AddChild(new Overlay(view, view.balloon));
        return view;
    }

    /// <summary>The middle of a widget, counted from the middle of the canvas, and half of its size.</summary>
    public (Vector2 Middle, Vector2 Half) Measure(RectTransform widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.GetWorldCorners(corners);
        Vector3 low = Transform.ToLocal(corners[0]), high = Transform.ToLocal(corners[2]);
        return (new Vector2(low.X + high.X, low.Y + high.Y) / 2, new Vector2(high.X - low.X, high.Y - low.Y) / 2);
    }

    /// <summary>Places the balloon so that its pointer begins at this point, counted from the middle of the canvas.</summary>
    public void Stand(TooltipSide side, Vector2 place)
    {
        (Vector2 pivot, Spot pointer, float pointerAt) = SIDES[(int)side];
        balloon.Rect.Pivot = pivot;
        balloon.Side = pointer;
        balloon.PointerAt = pointerAt;
        // A pointer at a corner is CORNER away from the balloon's edge, so the balloon is moved by as much.
        if (pivot.Y is 0 or 1 && pivot.X is 0 or 1)
            place.X += (pivot.X * 2 - 1) * HelpBalloon.CORNER;
        balloon.Rect.AnchoredPosition = place;
    }

    /// <summary>
    /// Places the balloon on the wished side, or on another one if it would cover the pointing hand, its target or something else that
    /// the player needs.
    /// </summary>
    /// <param name="stand">Places the balloon on a side.</param>
    /// <param name="useful">Less important areas.</param>
    public void StandClearOfHand(TooltipSide wish, Action<TooltipSide> stand, IEnumerable<SKRect> others, params IReadOnlyList<SKRect> useful)
    {
        SKRect[] free = [.. HandIndicatorViewController.Instance.FindShape(), .. others];
        if (free.Length > 0)
            wish = OnScreen.ChoosePlace(Enum.GetValues<TooltipSide>().Prepend(wish), Try, free, useful);
        stand(wish);

        IEnumerable<SKRect> Try(TooltipSide side)
        {
            stand(side);
            return [Covered];
        }
    }

    /// <summary>Moves the balloon sideways if it is partly outside of the screen. Its pointer stays in place.</summary>
    public void KeepOnScreen(float margin)
    {
        float room = ((RectTransform)balloon.Transform.Parent!).Width / 2 - margin;
        float left = balloon.Rect.AnchoredPosition.X + balloon.Rect.Min.X, right = left + balloon.Width;
        float shift = MathF.Max(0, -room - left) - MathF.Max(0, right - room);
        if (shift == 0)
            return;

        balloon.Rect.AnchoredPosition += new Vector2(shift, 0);
        if (balloon.Side is Spot.TOP or Spot.BOTTOM)
        {
            float at = Math.Clamp(balloon.PointerAt * balloon.Width, HelpBalloon.CORNER, balloon.Width - HelpBalloon.CORNER);
            balloon.PointerAt = (at - shift) / balloon.Width;
        }
    }
}
