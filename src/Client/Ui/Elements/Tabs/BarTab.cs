using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The tab of a main page of the menu. The selected one is drawn higher than the bar.</summary>
public sealed class BarTab : PageTab
{
    public const float WIDTH = 620, RISE = 34, FOOT = 60;

    private readonly Row content;

    public BarTab()
    {
        content = AddChild(new Row
        {
            Along = Align.CENTRE,
            Spacing = 22,
            Padding = new Edges(40, 0),
            Children = [image, caption],
        });
        caption.Height = 120;
        caption.AddChild(badge);
        badge.Place = Place.At(Spot.TOP_RIGHT, -52, -4);
        Width = WIDTH;
        UpdateLook();
    }

    /// <summary>Whether another widget is at its lower edge, so that the name must be higher.</summary>
    public bool HasFoot
    {
        get;
        set
        {
            if (ChangeLook(ref field, value))
                UpdateLook();
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (IsOn)
        {
            // Its lower edge is hidden below the edge of the screen.
            canvas.Save();
            canvas.Translate(20, -RISE);
            canvas.Vellum(Width - 40, Height + RISE + 60, 30);
            canvas.Restore();
        }
        else if (State is ControlState.HOVER or ControlState.PRESSED)
        {
            canvas.Fill(new SKRect(20, 18, Width - 20, Height), Palette.BRASS.Bright.Fade(0.1f));
        }

        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Plate(new SKRect(20, 24, Width - 20, Height - 12), 20), Palette.VALUE, 5);
    }

    protected override void UpdateLook()
    {
        bool isPointedAt = State is ControlState.HOVER or ControlState.PRESSED;
        SKColor text = IsOn ? Palette.PAPER_INK : isPointedAt ? Palette.TEXT : Palette.TEXT_QUIET;
        caption.Format = TextStyle.Display(IsOn ? 66 : 58).In(text);
        image.Size = IsOn ? 104 : 88;
        image.Color = IsOn ? Palette.WAX.Base : Palette.BRASS.Bright;
        content.Place = IsOn ? Place.Fill(0, -RISE, 0, 0) : Place.Fill(0, 12, 0, HasFoot ? FOOT : 0);
        Redraw();
    }
}
