using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Keeps an object on the map at the same size on the screen at every zoom, and turns it to the camera.</summary>
public sealed class ScreenSized : CameraFollower
{
    private const float LABEL_MARGIN = 32;

    private float? picturedUnits;

    /// <summary>The largest scale, in units of the map for one of the interface. When zoomed out further, the object shrinks with the map.</summary>
    public float Widest { get; init; } = float.PositiveInfinity;

    /// <summary>How much larger it looks when zoomed in fully than when zoomed out, as a share of its size.</summary>
    public float LargerFromNear { get; init; }

    /// <summary>A label in the middle of this object. It moves aside as far as a panel or the window's edge would cover it.</summary>
    public Widget? Label { get; init; }

    /// <summary>Its scale on the small map of a dialog, which has less room.</summary>
    public float OnSmallMap { get; init; } = 1;

    /// <summary>Distances from its place to the edges of the view, in its own units.</summary>
    public Edges Room
    {
        get
        {
            if (CameraController?.Camera is not { } camera)
                return new Edges(1000);

            Vector3 place = camera.WorldToView(Transform.Position);
            float height = 2 * place.Z * MathF.Tan(Space.ToRadians(camera.FieldOfView) / 2) / Transform.LocalScale.Y;
            float width = height * camera.Aspect;
            return new Edges(place.X * width, (1 - place.Y) * height, (1 - place.X) * width, place.Y * height);
        }
    }

    /// <summary>Like <see cref="Room"/>, but only up to the panels over the map.</summary>
    public Edges FreeRoom
    {
        get
        {
            Edges free = Room;
            foreach (SKRect panel in FindPanels(free))
            {
                float left = -panel.Right, right = panel.Left, above = panel.Top, below = -panel.Bottom;
                float gap = new[] { left, right, above, below }.Max();
                if (gap <= 0)
                    continue;   // it covers the place itself

                if (gap == left)
                    free = free with { Left = MathF.Min(free.Left, gap) };
                else if (gap == right)
                    free = free with { Right = MathF.Min(free.Right, gap) };
                else if (gap == above)
                    free = free with { Top = MathF.Min(free.Top, gap) };
                else
                    free = free with { Bottom = MathF.Min(free.Bottom, gap) };
            }

            return free;
        }
    }

    /// <summary>Set while the objective's dialog shows the map as a picture: the length of one unit of that picture in units of the map.</summary>
    public float? PicturedUnits
    {
        set
        {
            picturedUnits = value;
            Follow();
        }
    }

    /// <summary>Call this when the <see cref="Label"/> appears, or its place or width has changed.</summary>
    public void MoveLabelAside()
    {
        if (Label is not { SceneObject.ActiveInHierarchy: true } label)
            return;

        // The dialog's picture of the map has no panels.
        Vector2 aside = picturedUnits is null ? FindFreePlace(new Vector2(label.Width, label.Height) / 2 + new Vector2(LABEL_MARGIN)) : Vector2.Zero;
        label.Place = Place.At(Spot.CENTRE, aside.X, -aside.Y);
    }

    protected override void Follow()
    {
        float growth = CameraController?.Camera.Image is null ? 1 + LargerFromNear * (CameraController?.NormalizedZoom ?? 0) : OnSmallMap;
        Transform.LocalScale = new Vector3(growth * MathF.Min(picturedUnits ?? CameraController?.MapUnitsPerUnit ?? 1, Widest));
        Transform.LocalEuler = new Vector3(picturedUnits is null ? CameraController?.CameraTilt ?? 0 : 0, 0, 0);
        MoveLabelAside();
    }

    // The panels over the map, seen from this object's place and in its units. Y points up, so Top is the lower edge.
    private IEnumerable<SKRect> FindPanels(Edges view)
    {
        float width = view.Left + view.Right, height = view.Top + view.Bottom;
        return (CameraController?.Covered ?? []).Select(panel => new SKRect(
            panel.Left * width - view.Left, panel.Top * height - view.Bottom, panel.Right * width - view.Left, panel.Bottom * height - view.Bottom));
    }

    // Comes into the window, unless its own place is outside, and leaves each panel on the shortest way. Y points up.
    private Vector2 FindFreePlace(Vector2 half)
    {
        Edges view = Room;
        Vector2 from = half - new Vector2(view.Left, view.Bottom), to = new Vector2(view.Right, view.Top) - half;
        if (view is not { Left: > 0, Top: > 0, Right: > 0, Bottom: > 0 } || from.X > to.X || from.Y > to.Y)
            return Vector2.Zero;

        Vector2 place = Vector2.Clamp(Vector2.Zero, from, to);
        foreach (SKRect panel in FindPanels(view))
        {
            SKRect near = SKRect.Inflate(panel, half.X, half.Y);
            if (place.X <= near.Left || place.X >= near.Right || place.Y <= near.Top || place.Y >= near.Bottom)
                continue;

            Vector2[] ways = [place with { X = near.Left }, place with { X = near.Right }, place with { Y = near.Top }, place with { Y = near.Bottom }];
            place = ways.Where(way => way == Vector2.Clamp(way, from, to)).DefaultIfEmpty(place).MinBy(way => Vector2.DistanceSquared(way, place));
        }

        return place;
    }
}
