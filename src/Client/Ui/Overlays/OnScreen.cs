using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What is where on the screen: rectangles in units of the interface, from the lower left corner, with y upwards.</summary>
public static class OnScreen
{
    private const float CHIP = 110;

    public static SKRect Whole => SKRect.Create(Screen.Width / ScreenScaler.Scale, Screen.Height / ScreenScaler.Scale);

    /// <summary>Empty while the widget can't be seen.</summary>
    public static SKRect Find(RectTransform? widget) =>
        widget is { SceneObject.ActiveInHierarchy: true } ? FindPlace(widget) : SKRect.Empty;

    /// <summary>Where a widget is, or was when it could last be seen.</summary>
    public static SKRect FindPlace(RectTransform widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.GetWorldCorners(corners);
        return FromPixels(corners[0], corners[2]);
    }

    /// <summary>A part of the map, as a camera sees it.</summary>
    public static SKRect Find(SKRect land, Camera camera) => FromPixels(
        camera.WorldToScreen(new Vector3(land.Left, land.Top, 0)), camera.WorldToScreen(new Vector3(land.Right, land.Bottom, 0)));

    /// <summary>The troops that stand at a place of the map. Their chip looks equally large from everywhere.</summary>
    public static SKRect FindTroops(Vector3 place, Camera camera)
    {
        Vector3 middle = camera.WorldToScreen(place) / ScreenScaler.Scale;
        return SKRect.Create(middle.X - CHIP / 2, middle.Y - CHIP / 2, CHIP, CHIP);
    }

    /// <summary>
    /// The first of some places from which a thing covers nothing that should be seen, or the one from which it covers least. What lies
    /// beyond the edges of the screen counts as covered.
    /// </summary>
    /// <param name="shapeOf">What the thing fills there.</param>
    /// <param name="useful">What it had better not cover either, if there is a choice.</param>
    public static T ChoosePlace<T>(IEnumerable<T> places, Func<T, IEnumerable<SKRect>> shapeOf, IReadOnlyList<SKRect> free,
        params IReadOnlyList<SKRect> useful)
    {
        return places.MinBy(place => MathF.Round(shapeOf(place).Sum(Covers)))!;

        float Covers(SKRect part) => Beyond(part) + free.Sum(seen => Common(part, seen)) + useful.Sum(seen => Common(part, seen)) / 10;
    }

    private static float Beyond(SKRect part) => Area(part) - Common(part, Whole);

    private static float Common(SKRect one, SKRect other) => Area(SKRect.Intersect(one, other));

    private static float Area(SKRect rect) => rect.Width * rect.Height;

    private static SKRect FromPixels(Vector3 from, Vector3 to)
    {
        float scale = ScreenScaler.Scale;
        return new SKRect(from.X / scale, from.Y / scale, to.X / scale, to.Y / scale).Standardized;
    }
}
