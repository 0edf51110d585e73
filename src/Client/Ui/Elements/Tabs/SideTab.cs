/*
 * Draws a page's tab as a dark plate, or as a longer light one when selected. The base class calls
 * UpdateLook when the state or value changes, which restyles the children and requests a redraw;
 * Draw then reads the same state for the background.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A tab at the left of its page. The selected one is drawn longer than its width.</summary>
public sealed class SideTab : PageTab
{
    public const float WIDTH = 760, HEIGHT = 156, GAP = 22;

    private const float BITE = 30, LONGER = 60;

    private static readonly Gradient REST = new(Palette.SOOT_3, Palette.SOOT_2, Palette.SOOT_1);
    private static readonly Gradient HOVER = new(Palette.SOOT_4, Palette.SOOT_2, Palette.SOOT_1);

    public SideTab()
    {
        AddChild(image);
        AddChild(caption);
        AddChild(badge);
        caption.Place = Place.Fill(184, 0, 40, 0);
        Width = WIDTH;
        Height = HEIGHT;
        UpdateLook();
    }

    protected override void Draw(SKCanvas canvas)
    {
        // Only the drawing is longer; Width stays the same, so neighbours don't move when the
        // selection changes.
        if (IsOn)
            canvas.Vellum(Width + LONGER, Height, BITE);
        else
            canvas.SootPlate(Shapes.Plate(Width, Height, BITE), State is ControlState.HOVER or ControlState.PRESSED ? HOVER : REST,
                Palette.BRASS.Base.Fade(State == ControlState.HOVER ? 1 : 0.55f), inset: 12);
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }

    protected override void UpdateLook()
    {
        bool isDisabled = State == ControlState.DISABLED;
        SKColor text = IsOn ? Palette.PAPER_INK : isDisabled ? Palette.TEXT_DISABLED : Palette.TEXT_QUIET;
        caption.Format = TextStyle.Display(IsOn ? 66 : 58).In(text);
        image.Place = Place.At(Spot.LEFT, IsOn ? 58 : 62, 0);
        image.Size = IsOn ? 92 : 84;
        image.Color = IsOn ? Palette.WAX.Base : isDisabled ? Palette.TEXT_DISABLED : Palette.BRASS.Bright;
        // Follows the longer plate: 60 + 14 = 74 beyond the tab's width when selected, so the
        // badge keeps its distance of 14 from the drawn edge.
        badge.Place = Place.At(Spot.TOP_RIGHT, IsOn ? -LONGER - 14 : -14, -6);
        Redraw();
    }
}
