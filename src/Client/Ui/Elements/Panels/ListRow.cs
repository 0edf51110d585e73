using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Base of the rows of lists: a button with the background of a row.</summary>
public class ListRow : Button
{
    public const float HEIGHT = 98, GAP = 8;

    private const float BITE = 16, WASHED = 700;

    private static readonly Cache<SKColor, Gradient> WASHES = new(60, color => new Gradient((0, color.Fade(0.9f)),
        (0.3f, color.Fade(0.55f)), (1, color.Fade(0))));

    private bool isOwn, isGain, isSelected;

    public ListRow()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        Height = HEIGHT;
    }

    /// <summary>Whether the row is light, because it is the player's own or the most important one.</summary>
    public bool IsOwn
    {
        get => isOwn;
        set => ChangeLook(ref isOwn, value);
    }

    /// <summary>Whether the row is green, because it shows a gain or something completed.</summary>
    public bool IsGain
    {
        get => isGain;
        set => ChangeLook(ref isGain, value);
    }

    /// <summary>Whether the row is selected or its menu is open.</summary>
    public bool IsSelected
    {
        get => isSelected;
        set => ChangeLook(ref isSelected, value);
    }

    /// <summary>A colour that fades out from left to right.</summary>
    public SKColor? Wash { get; set => ChangeLook(ref field, value); }

    /// <summary>The content, from left to right. A widget with <c>Grow = 1, Width = 0</c> takes the remaining width.</summary>
    public IEnumerable<Widget> Cells
    {
        init => AddChild(new Row { Place = Place.Fill(), Spacing = 28, Padding = new Edges(32, 0), Children = value });
    }

    /// <summary>The colour for texts on the row.</summary>
    public SKColor TextColor => isOwn ? Palette.PAPER_INK : isGain ? Palette.VERDIGRIS.Light : Interactable ? Palette.TEXT : Palette.TEXT_DISABLED;

    /// <summary>The colour for the number by which the list is sorted.</summary>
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
