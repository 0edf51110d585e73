/*
 * Draws a tab whose letters, symbol and spacing scale with its height. UpdateLook sets them on
 * waking, on each resize and, through the base class, on changes of state or value, while Draw
 * paints the plate behind them.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A tab in a row. Tabs of one row share a toggle group.</summary>
public sealed class Tab : PageTab
{
    private const float BITE = 20;

    private static readonly Gradient REST = new(Palette.SOOT_3, Palette.SOOT_2, Palette.SOOT_1);
    private static readonly Gradient HOVER = new(Palette.SOOT_4, Palette.SOOT_2, Palette.SOOT_1);

    private readonly Row content;

    public Tab()
    {
        content = AddChild(new Row
        {
            Place = Place.Fill(30, 0, 30, 0),
            Along = Align.CENTRE,
            Children = [image, caption],
        });
        AddChild(badge);
        badge.Place = Place.At(Spot.TOP_RIGHT, -10, -14);
        // Symbol and name both start hidden, so that one which is never set takes no room in the
        // row. The setters in PageTab show them.
        image.Symbol = null;
        caption.Active = false;
        Height = 110;
    }

    protected override void Awake() => UpdateLook();

    protected override void OnResized() => UpdateLook();

    protected override void Draw(SKCanvas canvas)
    {
        if (IsOn)
            canvas.Vellum(Width, Height, BITE);
        else
        {
            bool isPointedAt = State is ControlState.HOVER or ControlState.PRESSED;
            // The opacity of the plate's line: full under the pointer, faint when disabled.
            float line = State switch { ControlState.HOVER => 1, ControlState.DISABLED => 0.2f, _ => 0.55f };
            canvas.SootPlate(Shapes.Plate(Width, Height, BITE), isPointedAt ? HOVER : REST, Palette.BRASS.Base.Fade(line));
        }

        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }

    protected override void UpdateLook()
    {
        SKColor text = IsOn ? Palette.PAPER_INK : State switch
        {
            ControlState.DISABLED => Palette.TEXT_DISABLED,
            ControlState.HOVER or ControlState.PRESSED => Palette.TEXT,
            _ => Palette.TEXT_QUIET,
        };
        // At a height of 110 the letters are 50.6 high; from about 144 on they stay at 66.
        caption.Format = TextStyle.Display(MathF.Min(66, Height * 0.46f)).In(text).Centred with { Wrap = true };
        caption.Height = Height * 0.8f;
        image.Color = IsOn ? Palette.WAX.Base : State == ControlState.DISABLED ? text : Palette.BRASS.Bright;
        image.Size = MathF.Min(104, Height * 0.6f);
        content.Spacing = Height * 0.16f;
        Redraw();
    }
}
