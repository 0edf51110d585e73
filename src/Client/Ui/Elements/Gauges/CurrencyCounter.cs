/*
 * Shows a currency's picture and amount on a pill, with an optional plus sign at the right end.
 * The amount is not set here: AddCounting adds an animator that writes to the label. HasPlus
 * decides on the label's room, the plus and whether the pill lights up under the pointer, and a
 * change of state leads to a redraw.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows how much the player has of a currency. With a plus, it is a button to get more.</summary>
public sealed class CurrencyCounter : Button
{
    public const float HEIGHT = 92;

    private readonly Image picture;
    private readonly Label label;
    private bool hasPlus;

    public CurrencyCounter()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        Width = 340;
        Height = HEIGHT;
        picture = AddChild(new Image { Touchable = false, KeepsAspect = true, Place = Place.At(Spot.LEFT, -9, -1, 104, 104) });
        label = AddChild(new Label { Format = TextStyle.Body(48, 700).AtRight });
        // Goes through the setter to give the label its first place, so the label must exist by
        // now.
        HasPlus = false;
    }

    /// <summary>Such as "softcurrency", "hardcurrency", "trophy" or "token".</summary>
    public string Picture
    {
        set => picture.Sprite = Artwork.Picture(value);
    }

    public bool HasPlus
    {
        get => hasPlus;
        set
        {
            hasPlus = value;
            // With a plus the right margin is 93.84, clear of the disc, whose inner edge is 0.82 *
            // 92 = 75.44 from the right. Without one 38.64 is enough.
            label.Place = Place.Fill(100, 0, value ? HEIGHT * 1.02f : HEIGHT * 0.42f, 0);
            Redraw();
        }
    }

    /// <summary>Adds the component that sets the amount, and counts up or down to it.</summary>
    public NumericLabelAnimator AddCounting() => SceneObject.Add(new NumericLabelAnimator { label = label });

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        Shape pill = Shapes.Pill(SKRect.Create(Width, Height));
        // The "or" joins the two states into one pattern, so hasPlus applies to both, and a
        // counter without a plus does not light up.
        bool isPointedAt = hasPlus && State is ControlState.HOVER or ControlState.PRESSED;
        canvas.Drop(pill, new Shadow(5, 12, SKColors.Black.Fade(0.45f)));
        canvas.Fill(pill, Palette.INK.Fade(0.9f));
        canvas.Outline(pill, Palette.INK, 5);
        canvas.Outline(Shapes.Pill(new SKRect(7, 7, Width - 7, Height - 7)),
            isPointedAt ? Palette.VERDIGRIS.Bright : Palette.BRASS.Base.Fade(0.6f), 3);
        if (hasPlus)
            DrawPlus(canvas, new SKPoint(Width - Height * 0.48f, Height / 2), Height * 0.34f, isPointedAt);
    }

    private static void DrawPlus(SKCanvas canvas, SKPoint middle, float radius, bool isPointedAt)
    {
        Shape disc = Shapes.Disc(middle, radius);
        // A pressed counter also gets the HOVER face, since both states arrive here as
        // isPointedAt.
        canvas.Fill(disc, ButtonLook.Of(ButtonKind.VERDIGRIS, isPointedAt ? ControlState.HOVER : ControlState.REST).Face);
        canvas.Outline(disc, Palette.INK, 4);
        // Both are measured from the middle, so the bars are twice as long and as thick.
        float length = radius * 0.55f, width = radius * 0.13f;
        canvas.Fill(new SKRect(middle.X - length, middle.Y - width, middle.X + length, middle.Y + width), Palette.TEXT);
        canvas.Fill(new SKRect(middle.X - width, middle.Y - length, middle.X + width, middle.Y + length), Palette.TEXT);
    }
}
