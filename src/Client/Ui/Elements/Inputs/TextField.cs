/*
 * Gives the text control of the base class its frame, title, placeholder and symbol. Changes of
 * title, symbol, size or state, and enabling, all lead to Arrange, which sets the padding and
 * format that the base class uses for the text and fits the children around it. Draw paints the
 * plate and one line that shows the condition of the field, then leaves the rest to the base
 * class.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A field to type in. A field of at least the height <see cref="TALL"/> shows its title above the text.</summary>
public sealed class TextField : TextControl
{
    public const float HEIGHT = 96, TALL = 190;

    private const float BITE = 16, MARGIN = 36, SYMBOL = 76, FIRST_LINE = 24;

    private static readonly Gradient HOLLOW = new(SKColors.Black.Fade(0.6f), SKColors.Black.Fade(0));
    private static readonly TextMarks MARKS = new() { Caret = Palette.EMBER.Bright, Selection = Palette.EMBER.Base.Fade(0.45f) };

    private readonly Caption title, placeholder;
    private readonly SymbolImage symbol;
    private bool isWrong;

    public TextField()
    {
        Marks = MARKS;
        title = AddChild(new Caption { LocalizesAlignment = true });
        symbol = AddChild(new SymbolImage { Active = false });
        placeholder = new Caption { LocalizesAlignment = true };
        // The placeholder is handed over as the hint instead of being added as a child here.
        // Arrange still sets its place and format.
        Hint = placeholder;
        Height = HEIGHT;
    }

    /// <summary>The name of the field. Only tall fields show it.</summary>
    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            Arrange();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder
    {
        get => placeholder.Text;
        set => placeholder.Text = value;
    }

    public string? Symbol
    {
        get => symbol.Symbol;
        set
        {
            symbol.Symbol = value;
            Arrange();
        }
    }

    /// <summary>Whether the text isn't valid. Then the field has a red line.</summary>
    public bool IsWrong
    {
        get => isWrong;
        set => ChangeLook(ref isWrong, value);
    }

    /// <summary>Replaces the format that follows from the height.</summary>
    public TextFormat? OwnFormat { get; init; }

    private bool HasFocus => IsFocused || State == ControlState.FOCUSED;

    protected override void OnEnable()
    {
        base.OnEnable();
        // Takes up a reading direction that changed while the field was disabled.
        Arrange();
    }

    protected override void OnResized()
    {
        base.OnResized();
        Arrange();
    }

    protected override void StateChanged(ControlState state)
    {
        base.StateChanged(state);
        Arrange();
    }

    protected override void Draw(SKCanvas canvas)
    {
        bool isDisabled = State == ControlState.DISABLED;
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Fill(plate, isDisabled ? Palette.SOOT_1.Fade(0.7f) : Palette.INK);
        canvas.Fill(plate, HOLLOW.Down(0, 24));
        canvas.Outline(plate, Palette.INK, 6);
        Shape line = Shapes.Plate(Width, Height, BITE - 2, 5);
        // The order is the priority: a wrong text keeps its red line even while the player types
        // in the field.
        if (isWrong)
            canvas.Outline(line, Palette.WAX.Bright, 5);
        else if (HasFocus)
            canvas.Outline(line, Palette.EMBER.Bright, 5);
        else
            canvas.Outline(line, Palette.BRASS.Base.Fade(isDisabled ? 0.25f : State == ControlState.HOVER ? 1 : 0.6f), 3);
        // Has to come last, or the plate would cover what the base class paints.
        base.Draw(canvas);
    }

    private void Arrange()
    {
        RightToLeft = Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft;
        // Height alone isn't enough: without a title, a high field gives its whole height to the
        // text.
        bool isTall = title.Text.Length > 0 && Height >= TALL;
        // A symbol takes 36 + 76 + 36 = 148 from the right, so text and title end before it.
        float right = symbol.Active ? SYMBOL + 2 * MARGIN : MARGIN;
        // Fields with several lines come first and keep their size at any height. Otherwise the
        // size grows with the height, 40.3 at 96, and stops at 56 from a height of about 133.
        TextFormat text = HasLines ? TextStyle.Body(44, 500).Flowing
            : isTall ? TextStyle.Display(66)
            : TextStyle.Body(MathF.Min(Height * 0.42f, 56), 500);
        Format = (OwnFormat ?? text).In(State == ControlState.DISABLED ? Palette.TEXT_DISABLED : Palette.TEXT);
        float margin = HasLines ? FIRST_LINE : 0;
        // The title covers the height from 0.15 to 0.45, and the text of a tall field starts right
        // below it, at 85.5 for a height of 190. This must be set before the placeholder, which
        // copies it.
        Padding = new Edges(MARGIN, isTall ? Height * 0.45f : margin, right, isTall ? Height * 0.08f : margin);

        placeholder.Format = text.In(Palette.TEXT_FAINT);
        placeholder.Place = Place.Fill(Padding.Left, Padding.Top, Padding.Right, Padding.Bottom);
        title.Active = isTall;
        title.Format = TextStyle.SMALL.In(Palette.TEXT_QUIET);
        title.Place = Place.Top(Height * 0.3f, MARGIN, Height * 0.15f, right);
        symbol.Place = Place.At(Spot.RIGHT, MARGIN, 0, SYMBOL, SYMBOL);
    }
}
