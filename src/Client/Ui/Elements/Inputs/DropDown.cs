/*
 * Shows the chosen entry with its optional picture, and supplies the list that the base class
 * opens. A new title, value, size or state leads to Arrange, which places the children, picks
 * their formats and asks for a redraw. Draw then paints the plate and the arrow, and relies on
 * Arrange having decided whether the title is visible. While the list is open, the control is
 * registered with UIFocusController, so that going back closes the list.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Shows the present choice, and opens a list of all choices when it is tapped. A tall one shows its title above the choice.
/// </summary>
public sealed class DropDown : ChoiceControl, INavigatable
{
    public const float HEIGHT = 96, TALL = 190;

    internal const float PICTURE_SHAPE = 1.3f, PICTURE_GAP = 24;

    private const float BITE = 16, MARGIN = 36, ARROW_ROOM = 100;

    private static readonly Gradient REST = new(Palette.SOOT_3, Palette.SOOT_2), HOVER = new(Palette.SOOT_4, Palette.SOOT_3);

    private readonly Caption title, chosen;
    private readonly Image picture;
    private DropDownList? list;

    public DropDown()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        title = AddChild(new Caption());
        picture = AddChild(new Image { KeepsAspect = true, Touchable = false, Active = false });
        chosen = AddChild(new Caption());
        Height = HEIGHT;
    }

    /// <summary>The name of the setting. Only shown from the height <see cref="TALL"/> on.</summary>
    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            Arrange();
        }
    }

    /// <summary>Closes only the list.</summary>
    public void HandleNavigationBack() => Close();

    protected override Widget BuildList()
    {
        // Kept so that ShowMarked can reach the list. Before the first opening it is null, and
        // marks are ignored.
        list = new DropDownList(this);
        return list;
    }

    protected override void ShowMarked(int choice) => list?.Mark(choice);

    protected override void ValueChanged()
    {
        chosen.Text = Chosen?.Text ?? "";
        picture.Sprite = Chosen?.Picture;
        Arrange();
    }

    protected override void OpenChanged(bool isOpen)
    {
        // Without a focus controller there is nothing to register with. Otherwise Push and Remove
        // must stay paired, or a closed drop-down would still receive the back command.
        if (!UIFocusController.HasInstance)
            return;

        if (isOpen)
            UIFocusController.Instance.Push(this);
        else
            UIFocusController.Instance.Remove(this);
    }

    protected override void OnResized() => Arrange();

    protected override void StateChanged(ControlState state) => Arrange();

    protected override void Draw(SKCanvas canvas)
    {
        canvas.SootPlate(Shapes.Plate(Width, Height, BITE), State is ControlState.HOVER or ControlState.PRESSED ? HOVER : REST,
            Palette.BRASS.Base.Fade(State == ControlState.DISABLED ? 0.25f : 0.6f), inset: 7);
        float size = Height >= TALL ? 48 : 42;
        // With a title the arrow moves to 0.66 of the height, the middle of the row of the choice:
        // Arrange starts that row at 0.42 and makes it 0.48 high.
        canvas.Arrow(new SKPoint(Width - MARGIN - size / 2, title.Active ? Height * 0.66f : Height / 2), size,
            State == ControlState.DISABLED ? Palette.TEXT_DISABLED : Palette.EMBER.Bright);
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }

    /// <summary>
    /// Sets title.Active before the sizes, because the row of the choice shrinks only if the title
    /// is shown. At height 190 with a title, that row starts at 79.8 and is 91.2 high, so a picture
    /// is about 60 high and 78 wide, and the text starts at about 138. Without a picture it starts
    /// at 36.
    /// </summary>
    private void Arrange()
    {
        bool isTall = Height >= TALL;
        SKColor color = State == ControlState.DISABLED ? Palette.TEXT_DISABLED : Palette.TEXT;
        title.LocalizesAlignment = picture.Sprite is null;
        chosen.LocalizesAlignment = picture.Sprite is null;
        title.Active = isTall && title.Text.Length > 0;
        title.Format = TextStyle.SMALL.In(Palette.TEXT_QUIET);
        // Text that is read from the right starts at the right edge, so there the title keeps the
        // same distance as the choice, which leaves room for the arrow.
        title.Place = Place.Top(Height * 0.3f, MARGIN, Height * 0.15f, title.RightToLeft ? ARROW_ROOM : MARGIN);

        float top = title.Active ? Height * 0.42f : 0;
        float height = title.Active ? Height * 0.48f : Height;
        float size = MathF.Min(height, HEIGHT) * 0.66f;
        picture.Active = picture.Sprite is not null;
        picture.Place = Place.At(Spot.TOP_LEFT, MARGIN, top + (height - size) / 2, size * PICTURE_SHAPE, size);
        float left = picture.Active ? MARGIN + size * PICTURE_SHAPE + PICTURE_GAP : MARGIN;
        chosen.Place = Place.Top(height, left, top, ARROW_ROOM);
        chosen.Format = (isTall ? TextStyle.Display(66) : TextStyle.Body(Height * 0.52f)).In(color) with { Wrap = true };
        Redraw();
    }
}
