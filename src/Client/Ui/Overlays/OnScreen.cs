using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Finds where things are on the screen. Rectangles are in units of the interface, from the lower left corner, with y
/// upwards.
/// </summary>
public static class OnScreen
{
    private const float CHIP = 110;

    public static SKRect Whole => SKRect.Create(Screen.Width / ScreenScaler.Scale, Screen.Height / ScreenScaler.Scale);

    /// <summary>Empty while the widget is hidden.</summary>
    public static SKRect Find(RectTransform? widget) =>
        widget is { SceneObject.ActiveInHierarchy: true } ? FindPlace(widget) : SKRect.Empty;

    /// <summary>The place of a widget, even while it is hidden.</summary>
    public static SKRect FindPlace(RectTransform widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.GetWorldCorners(corners);
        return widget.SceneObject.GetInParents<Canvas>() is { IsInMap: true } && Camera.Main is { } camera
            ? FromPixels(camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]))
            : FromPixels(corners[0], corners[2]);
    }

    /// <summary>The place of a part of the map, as a camera shows it.</summary>
    public static SKRect Find(SKRect land, Camera camera) => FromPixels(
        camera.WorldToScreen(new Vector3(land.Left, land.Top, 0)), camera.WorldToScreen(new Vector3(land.Right, land.Bottom, 0)));

    /// <summary>The place of the chip that shows the troops at a point of the map. It has the same size at each zoom.</summary>
    public static SKRect FindTroops(Vector3 place, Camera camera)
    {
        Vector3 middle = camera.WorldToScreen(place) / ScreenScaler.Scale;
        return SKRect.Create(middle.X - CHIP / 2, middle.Y - CHIP / 2, CHIP, CHIP);
    }

    /// <summary>The places of the buttons, panels and troops that the player can see, without those of whoever explains something.</summary>
    public static SKRect[] FindTools()
    {
        SceneObject[] roots = [.. Scenes.All.Select(scene => scene.Root)];
        IEnumerable<Widget> tools = [.. roots.SelectMany(root => root.GetAllBelow<Control>()), .. roots.SelectMany(root => root.GetAllBelow<Panel>())];
        return
        [
            .. tools.Where(tool => tool.SceneObject.GetInParents<GuideView>() is null && tool.SceneObject.GetInParents<BalloonView>() is null)
                .Select(tool => Find(tool.Rect)).Where(place => place.Width < Whole.Width / 2),
        ];
    }

    /// <summary>
    /// Chooses the first place where a thing covers none of the areas that should stay free, or else the one where it covers
    /// least of them. Parts of the thing that lie outside of the screen count as if they covered something.
    /// </summary>
    /// <param name="shapeOf">The areas that the thing covers at a place.</param>
    /// <param name="useful">Less important areas, which count a tenth.</param>
    public static T ChoosePlace<T>(IEnumerable<T> places, Func<T, IEnumerable<SKRect>> shapeOf, IReadOnlyList<SKRect> free,
        params IReadOnlyList<SKRect> useful) => places.MinBy(place => FindCovered(shapeOf(place), free, useful))!;

    /// <summary>How much a thing covers, as <see cref="ChoosePlace"/> counts it.</summary>
    public static float FindCovered(IEnumerable<SKRect> shape, IReadOnlyList<SKRect> free, IReadOnlyList<SKRect> useful) =>
        MathF.Round(shape.Sum(part => Beyond(part) + free.Sum(seen => Common(part, seen)) + useful.Sum(seen => Common(part, seen)) / 10));

    private static float Beyond(SKRect part) => Area(part) - Common(part, Whole);

    private static float Common(SKRect one, SKRect other) => Area(SKRect.Intersect(one, other));

    private static float Area(SKRect rect) => rect.Width * rect.Height;

    private static SKRect FromPixels(Vector3 from, Vector3 to)
    {
        float scale = ScreenScaler.Scale;
        return new SKRect(from.X / scale, from.Y / scale, to.X / scale, to.Y / scale).Standardized;
    }
}
