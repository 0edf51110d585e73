/*
 * Draws one reward as a picture, a name and an animated number, with a ribbon for bonuses. The
 * constructor builds the parts and ties the ribbon and the number to their animators. Clear hides
 * the row and sets it to zero, CountTo shows it and runs the number to a total, and ShowModifier
 * puts a bonus on the ribbon between two counts.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A reward for a match. The row appears when it starts to count, and a ribbon names the bonus that is being added.</summary>
public sealed class MatchRewardRow : Widget
{
    private const float COUNT_SECONDS = 1, TEXT_LEFT = 450, NUMBER = 470;

    private readonly bool isMain;
    private readonly Image picture;
    private readonly Ribbon modifierLabel;
    private readonly AnimController modifierAnimController;
    private readonly NumericLabelAnimator counter;

    /// <param name="isMain">Whether the row is larger and highlighted.</param>
    public MatchRewardRow(LocKey name, string pictureName, bool isMain = false)
    {
        this.isMain = isMain;
        Height = isMain ? 380 : 220;
        // The picture is centred 230 from the left in both sizes: 230 - 160 = 70 for the main row,
        // 230 - 88 = 142 for the others. Draw lets the rays start from the same point.
        float size = isMain ? 320 : 176;
        var group = new Group();
        var number = new Label { Format = TextStyle.Display(isMain ? 220 : 150).AtRight, Place = Place.Right(NUMBER - 64, 64) };
        modifierLabel = new Ribbon { IsGain = !isMain, Width = isMain ? 600 : 520, Height = isMain ? 104 : 80, Behaviours = [group] };
        Children =
        [
            picture = new Image { KeepsAspect = true, Touchable = false, Place = Place.At(Spot.LEFT, 230 - size / 2, 0, size, size) },
            new Column
            {
                Place = Place.Fill(TEXT_LEFT, 0, isMain ? NUMBER : NUMBER - 140, 0),
                Along = Align.CENTRE, Across = Align.START, Spacing = isMain ? 16 : 0,
                Children =
                [
                    new Caption
                    {
                        Text = Localization.Say(name), Height = 104, Width = isMain ? 600 : 700,
                        Format = isMain ? TextStyle.Display(88).In(Palette.PAPER_INK) : TextStyle.NUMBER,
                    },
                    modifierLabel,
                ],
            },
            number,
        ];
        // Only after Children, because the setter writes to the image created there.
        Picture = pictureName;
        modifierAnimController = modifierLabel.SceneObject.Add(Motion.PutDown(group, modifierLabel.Transform));
        // Write looks up IsGain each time it is called, so it respects a value that an initializer
        // sets after this constructor.
        counter = SceneObject.Add(new NumericLabelAnimator { label = number, Wording = Write });
    }

    /// <summary>Whether the number is written with a plus sign.</summary>
    public bool IsGain { get; init; } = true;

    public int Value => counter.CurrentValue;

    public string Picture
    {
        set => picture.Sprite = Artwork.Picture(value);
    }

    /// <summary>
    /// The zero matters as well as the hiding: callers add bonuses to Value, and an old total would
    /// be carried into the next result.
    /// </summary>
    public void Clear()
    {
        counter.SetValue(0);
        modifierLabel.Active = false;
        Active = false;
    }

    /// <summary>
    /// Takes the new total. The returned routine can be awaited, or ignored if nothing has to
    /// follow.
    /// </summary>
    public Routine CountTo(int value)
    {
        Active = true;
        // Only the main row changes colour: a loss such as -12 is written in WAX, zero and gains
        // in VERDIGRIS.
        if (isMain)
            counter.label.Format = counter.label.Format.In(value < 0 ? Palette.WAX.Base : Palette.VERDIGRIS.Dark);
        return counter.Animate(value, sfx: null, COUNT_SECONDS);
    }

    public void ShowModifier(string text)
    {
        modifierLabel.Text = text;
        modifierAnimController.Play(AnimConstants.OpenKey);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, isMain ? 30 : 22);
        if (!isMain)
        {
            canvas.Fill(plate, Palette.ROW);
            return;
        }

        canvas.Vellum(Width, Height, 30);
        // The clip keeps the rays inside the rounded plate, so it has to be set before they are
        // drawn.
        canvas.ClipPath(plate.Path, antialias: true);
        canvas.Rays(new SKPoint(230, Height / 2), 560, 22, Palette.EMBER.Bright, 0.5f);
    }

    private string Write(long value) => IsGain ? Formats.Change(value) : Formats.Number(value);
}
