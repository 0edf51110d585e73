/*
 * Draws a mark as four outlines on top of each other: a soft glow, a dark edge, the coloured line
 * and a light core. Awake gives them the same outlines and adds the animator for the glow. Setting
 * the type then picks colours, widths and which of the layers are on, so the objects are reused
 * when the mark changes. Awake must have run before the type is set.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Why a territory is highlighted.</summary>
public enum TerritoryMarkType
{
    NONE,
    POINTED_AT,

    /// <summary>Troops of the selected territory could attack it.</summary>
    ATTACKABLE,

    /// <summary>Troops of the selected territory could move there.</summary>
    ENTERABLE,
    SELECTED,
    TARGET,
}

/// <summary>A bright line around a territory. Its look depends on the <see cref="TerritoryMarkType"/>.</summary>
public sealed class TerritoryMark : Component
{
    private static readonly SKColorF INK = Palette.INK, CORE = Palette.Rgb(0xFFF6D8), TARGET = Palette.Rgb(0xFF6A4A);
    private static readonly SKColorF FRIEND = Palette.VERDIGRIS.Base, SELECTED = Palette.EMBER.Bright;

    /// <summary>
    /// The last number is the drawing order, from the widest at the bottom to the narrowest on top.
    /// An edge of 16 under a line of 10 therefore shows 3 on either side.
    /// </summary>
    private readonly OutlineRenderer glow = Line(0, 40, 0, isFaint: true), edge = Line(16, 2, 1), line = Line(10, 2, 2), core = Line(3, 2, 3);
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
            // The default covers the territory under the pointer and NONE, which isn't visible
            // anyway.
            SKColorF color = value switch
            {
                TerritoryMarkType.SELECTED => SELECTED,
                TerritoryMarkType.TARGET or TerritoryMarkType.ATTACKABLE => TARGET,
                TerritoryMarkType.ENTERABLE => FRIEND,
                _ => CORE,
            };

            // Important marks also have a light core and dark edges, which are visible on land of any colour.
            bool standsOut = isPlanned || value == TerritoryMarkType.ATTACKABLE;
            glow.Color = color.WithAlpha(value == TerritoryMarkType.ENTERABLE ? 0.25f : 0.6f);
            // Selected and targeted territories get the softest glow, attackable ones less, and
            // the remaining types a tight one.
            glow.Softness = isPlanned ? 40 : standsOut ? 28 : 10;
            edge.enabled = standsOut;
            // The widths have to shrink in step. For an attackable territory 15, 9 and 5 leave 3
            // of the edge and 2 of the line on either side.
            edge.Width = isPlanned ? 16 : standsOut ? 15 : 0;
            // Under the pointer only the glow remains, and its animator runs for that type alone.
            line.enabled = value != TerritoryMarkType.POINTED_AT;
            line.Color = color;
            line.Width = isPlanned ? 10 : standsOut ? 9 : 3;
            core.enabled = standsOut;
            core.Width = isPlanned ? 3 : standsOut ? 5 : 0;
            breath.enabled = value == TerritoryMarkType.POINTED_AT;
            // Switches the object with its layers off, whatever was set above for NONE.
            SceneObject.Active = value != TerritoryMarkType.NONE;
        }
    }

    protected override void Awake()
    {
        edge.Color = INK;
        core.Color = CORE;
        foreach (OutlineRenderer renderer in (OutlineRenderer[])[glow, edge, line, core])
        {
            // The layers share one list of outlines, and they take over the layer of the mark so
            // that the same cameras show them.
            renderer.Outlines = Outlines;
            SceneObject.AddChild(new SceneObject("Border", renderer)).Layer = SceneObject.Layer;
        }

        breath = SceneObject.Add(new BorderAnimatorController { territoryBorder = glow });
    }

    private static OutlineRenderer Line(float width, float softness, int order, bool isFaint = false) => new()
    {
        Width = width, Softness = softness, IsFaint = isFaint, SortingLayer = SortingLayer.OVERLAY, SortingOrder = MapOrder.MARKS + order,
    };
}
