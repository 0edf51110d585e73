/*
 * Shows the chosen text beside an arrow on a plate, and from a height of 190 on also a title above
 * it. Arrange places and colours the texts by height, title and state, so a change of any of these
 * runs it, and it ends with a redraw. Draw then paints the plate, the arrow and the focus line.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows what is chosen; a tap opens the list to choose from. A tall one has room for its name above.</summary>
public sealed class DropDownFrame : Button
{
    public const float HEIGHT = 96, TALL = 190;

    private const float BITE = 16, MARGIN = 36;

    private static readonly Gradient REST = new(Palette.SOOT_3, Palette.SOOT_2), HOVER = new(Palette.SOOT_4, Palette.SOOT_3);

    private readonly Caption title, chosen;

    public DropDownFrame()
    {
        // Both captions are made before the height is set, as Arrange, which OnResized calls, uses
        // them.
        AddChild(title = new Caption { Format = TextStyle.SMALL.In(Palette.TEXT_QUIET) });
        AddChild(chosen = new Caption());
        Height = HEIGHT;
    }

    /// <summary>What is chosen here; only a tall one shows it.</summary>
    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            Arrange();
        }
    }

    public string Text
    {
        get => chosen.Text;
        set => chosen.Text = value;
    }

    protected override void OnResized() => Arrange();

    protected override void StateChanged(ControlState state) => Arrange();

    protected override void Draw(SKCanvas canvas)
    {
        canvas.SootPlate(Shapes.Plate(Width, Height, BITE), State is ControlState.HOVER or ControlState.PRESSED ? HOVER : REST,
            Palette.BRASS.Base.Fade(State == ControlState.DISABLED ? 0.25f : 0.6f), inset: 7);
        float size = Height >= TALL ? 48 : 42;
        canvas.Arrow(new SKPoint(Width - MARGIN - size / 2, chosen.Active && Height >= TALL ? Height * 0.66f : Height / 2), size,
            State == ControlState.DISABLED ? Palette.TEXT_DISABLED : Palette.EMBER.Bright);
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }

    private void Arrange()
    {
        bool isTall = Height >= TALL;
        SKColor color = State == ControlState.DISABLED ? Palette.TEXT_DISABLED : Palette.TEXT;
        title.Active = isTall && title.Text.Length > 0;
        title.Place = Place.Top(Height * 0.3f, MARGIN, Height * 0.15f, MARGIN);
        // The 100 units on the right keep the text off the arrow. At a height of 190 with a title,
        // the title spans 28.5 to 85.5 and the text 79.8 to 171; without a title the text gets the
        // full height.
        chosen.Place = title.Active ? Place.Top(Height * 0.48f, MARGIN, Height * 0.42f, 100) : Place.Fill(MARGIN, 0, 100, 0);
        chosen.Format = (isTall ? TextStyle.Display(66) : TextStyle.Body(Height * 0.42f)).In(color) with { Wrap = true };
        Redraw();
    }
}
