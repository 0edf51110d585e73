using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Why a territory stands out.</summary>
public enum TerritoryMarkType { NONE, POINTED_AT, SELECTED, TARGET }

/// <summary>A bright line around a territory that the player points at, or that is part of what he plans.</summary>
public sealed class TerritoryMark : Component
{
    private static readonly SKColorF INK = Palette.INK, CORE = Palette.Rgb(0xFFF6D8), TARGET = Palette.Rgb(0xFF6A4A), SELECTED = Palette.EMBER.Bright;

    private readonly OutlineRenderer glow = Line(0, 40, 0), edge = Line(16, 2, 1), line = Line(10, 2, 2), core = Line(3, 2, 3);
    private BorderAnimatorController breath = null!;
    private TerritoryMarkType type;

    public required IReadOnlyList<Vector2[]> Outlines { private get; init; }

    public TerritoryMarkType Type
    {
        get => type;
        set
        {
            type = value;
            bool isPlanned = value is TerritoryMarkType.SELECTED or TerritoryMarkType.TARGET;
            SKColorF color = value == TerritoryMarkType.TARGET ? TARGET : value == TerritoryMarkType.SELECTED ? SELECTED : CORE;
            (glow.Color, line.Color) = (color.WithAlpha(0.6f), color);
            glow.Softness = isPlanned ? 40 : 20;
            edge.enabled = line.enabled = core.enabled = isPlanned;
            breath.enabled = !isPlanned;
            SceneObject.Active = value != TerritoryMarkType.NONE;
        }
    }

    protected override void Awake()
    {
        (edge.Color, core.Color) = (INK, CORE);
        foreach (OutlineRenderer renderer in (ReadOnlySpan<OutlineRenderer>)[glow, edge, line, core])
        {
            renderer.Outlines = Outlines;
            SceneObject.AddChild(new SceneObject("Border", renderer)).Layer = SceneObject.Layer;
        }

        breath = SceneObject.Add(new BorderAnimatorController { territoryBorder = glow });
    }

    private static OutlineRenderer Line(float width, float softness, int order) =>
        new() { Width = width, Softness = softness, SortingLayer = SortingLayer.OVERLAY, SortingOrder = MapOrder.MARKS + order };
}
