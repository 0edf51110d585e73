using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Everything on a map that never changes: the sea, and the lines between and around the land.</summary>
internal static class MapGround
{
    public static void AddTo(SceneObject root, MapData map, SKRect bounds)
    {
        Vector2[][] outlines = [.. map.territories.SelectMany(territory => territory.splines).Select(spline => spline.points.ToArray())];
        var borders = new OutlineRenderer { Outlines = outlines, Width = 4.4f, Softness = 2, Color = Palette.INK, SortingLayer = SortingLayer.OVERLAY, SortingOrder = MapOrder.BORDERS };
        root.AddChild(new SceneObject("Borders", borders));
    }
}
