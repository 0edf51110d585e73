using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What the player is about to do with a territory.</summary>
public enum TerritoryMarkType { NONE, SELECTED, TARGET }

/// <summary>A bright line around a territory that is part of what the player plans.</summary>
public sealed class TerritoryMark : Component
{
    private static readonly SKColorF INK = Palette.INK, CORE = Palette.Rgb(0xFFF6D8), TARGET = Palette.Rgb(0xFF6A4A), SELECTED = Palette.EMBER.Bright;

    private readonly OutlineRenderer glow = Line(0, 40, 0), edge = Line(16, 2, 1), line = Line(10, 2, 2), core = Line(3, 2, 3);

    public required IReadOnlyList<Vector2[]> Outlines { private get; init; }

    public void Show(TerritoryMarkType type)
    {
        SKColorF color = type == TerritoryMarkType.TARGET ? TARGET : SELECTED;
        (glow.Color, edge.Color, line.Color, core.Color) = (color.WithAlpha(0.6f), INK, color, CORE);
        SceneObject.Active = type != TerritoryMarkType.NONE;
    }

    protected override void Awake()
    {
        foreach (OutlineRenderer renderer in (ReadOnlySpan<OutlineRenderer>)[glow, edge, line, core])
        {
            renderer.Outlines = Outlines;
            SceneObject.AddChild(new SceneObject("Line", renderer)).Layer = SceneObject.Layer;
        }
    }

    private static OutlineRenderer Line(float width, float softness, int order) =>
        new() { Width = width, Softness = softness, SortingLayer = SortingLayer.OVERLAY, SortingOrder = MapOrder.MARKS + 1 + order };
}
