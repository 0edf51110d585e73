/*
 * Draws a ribbon that tells of a player's action, with an avatar on the left, two captions in the
 * middle and an optional card on the right. The constructor builds these children once, and the
 * properties pass values on to them, so the children hold most of the state. The player's colour
 * also sets a tint, which Draw lays over the ribbon's dark face.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Announces what somebody just did: a ribbon of soot in the player's colour, with the card that was played.</summary>
public sealed class EventBanner : Widget
{
    public const float WIDTH = 1150, HEIGHT = 250;

    private const float NOTCH = 70;

    private static readonly Gradient FACE = new(Palette.SOOT_3, Palette.SOOT_1);

    private readonly Caption titleCaption, textCaption;
    private readonly AvatarHexagon avatar;
    private readonly HandCard card;
    /// <summary>
    /// Filled by the PlayerColor setter, which the constructor calls, so it is never null by the
    /// time Draw uses it.
    /// </summary>
    private Gradient tint = null!;

    public EventBanner()
    {
        Touchable = false;
        AddChild(avatar = new AvatarHexagon { Size = 190, Place = Place.At(Spot.LEFT, 110, 0) });
        // The margins keep the captions off their neighbours: avatar and card each end 110 + 190 =
        // 300 from their side, the text starts at 360 and stops at 340.
        AddChild(titleCaption = new Caption { Format = TextStyle.Display(66), Place = Place.Fill(360, 42, 340, 120) });
        AddChild(textCaption = new Caption { Format = TextStyle.Body(52).In(Palette.TEXT_QUIET) with { Wrap = true }, Place = Place.Fill(360, 122, 340, 44) });
        AddChild(card = new HandCard { Size = 190, Touchable = false, Place = Place.At(Spot.RIGHT, 110, -6), Active = false });
        Width = WIDTH;
        Height = HEIGHT;
        // Comes after the children are made, because the setter writes to the avatar.
        PlayerColor = ColorType.NEUTRAL;
    }

    public ColorType PlayerColor
    {
        get => avatar.PlayerColor;
        set
        {
            avatar.PlayerColor = value;
            SKColor land = PlayerPaint.Of(value).Land;
            tint = new Gradient(land.Fade(0.85f), land.Fade(0));
            Redraw();
        }
    }

    public AvatarType Avatar
    {
        get => avatar.Avatar;
        set => avatar.Avatar = value;
    }

    public string Title
    {
        get => titleCaption.Text;
        set => titleCaption.Text = value;
    }

    public string Text
    {
        get => textCaption.Text;
        set => textCaption.Text = value;
    }

    public CardType? Card
    {
        set
        {
            // Null hides the card; the default type set below is then not seen.
            card.Active = value is not null;
            card.Type = value ?? default;
        }
    }

    public string CardTag
    {
        set => card.Tag = value;
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape cloth = Shapes.Ribbon(SKRect.Create(Width, Height), NOTCH);
        canvas.Drop(cloth, new Shadow(16, 40, SKColors.Black.Fade(0.6f)));
        canvas.Fill(cloth, FACE);
        // The tint fades out at the middle, leaving plain soot on the right.
        canvas.Fill(cloth, tint.Across(0, Width / 2));
        canvas.Grain(cloth);
        // The seams end where the notches cut them.
        const float SEAM = 14, START = NOTCH * 2 * SEAM / HEIGHT;
        // A notch is 70 deep at half height, so 14 below the edge it has cut in by 70 * 14 / 125 =
        // 7.84, which is START.
        canvas.Fill(new SKRect(START, SEAM, Width - START, SEAM + 4), Palette.BRASS.Bright.Fade(0.8f));
        canvas.Fill(new SKRect(START, Height - SEAM - 4, Width - START, Height - SEAM), Palette.BRASS.Bright.Fade(0.8f));
        canvas.Outline(cloth, Palette.INK, 7);
    }
}
