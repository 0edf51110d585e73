using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A line of a list: a ground that answers the pointer, and whatever stands on it. One's own lies on vellum.</summary>
public class ListRow : Button
{
    public const float HEIGHT = 98, GAP = 8;

    private const float BITE = 16, WASHED = 700;

    private static readonly Kept<SKColor, Gradient> WASHES = new(60, color => new Gradient((0, color.Fade(0.9f)),
        (0.3f, color.Fade(0.55f)), (1, color.Fade(0))));

    private bool isOwn, isGain, isSelected;

    public ListRow()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        Height = HEIGHT;
    }

    /// <summary>The player's own line.</summary>
    public bool IsOwn
    {
        get => isOwn;
        set => ChangeLook(ref isOwn, value);
    }

    /// <summary>What the player would have after the next step.</summary>
    public bool IsGain
    {
        get => isGain;
        set => ChangeLook(ref isGain, value);
    }

    /// <summary>Its tools are open.</summary>
    public bool IsSelected
    {
        get => isSelected;
        set => ChangeLook(ref isSelected, value);
    }

    /// <summary>A colour that runs in from the left.</summary>
    public SKColor? Wash { get; set => ChangeLook(ref field, value); }

    /// <summary>What stands on it, from left to right. The one with <c>Grow = 1, Width = 0</c> takes the room that is left.</summary>
    public IEnumerable<Widget> Cells
    {
        init => AddChild(new Row { Place = Place.Fill(), Spacing = 28, Padding = new Edges(32, 0), Children = value });
    }

    /// <summary>For words that stand on the row.</summary>
    public SKColor TextColor => isOwn ? Palette.PAPER_INK : isGain ? Palette.VERDIGRIS.Light : Interactable ? Palette.TEXT : Palette.TEXT_DISABLED;

    /// <summary>For the number that the list is sorted by.</summary>
    public SKColor ValueColor => isOwn ? Palette.WAX.Base : Interactable ? Palette.BRASS.Bright : Palette.TEXT_DISABLED;

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        bool isPointedAt = isSelected || State is ControlState.HOVER or ControlState.PRESSED;
        if (isOwn)
            canvas.Vellum(plate);
        else
            canvas.Fill(plate, isGain ? Palette.VERDIGRIS.Base.Fade(0.38f)
                : isPointedAt ? Palette.BRASS.Bright.Fade(0.2f) : Palette.ROW);
        if (Wash is { } color)
        {
            canvas.Fill(plate, WASHES[color].Across(0, MathF.Min(WASHED, Width)));
            canvas.Outline(plate, Palette.INK, 5);
        }

        if (isGain || isPointedAt)
            canvas.Outline(plate, (isGain ? Palette.VERDIGRIS : Palette.BRASS).Bright.Fade(0.75f), 3);
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }
}
