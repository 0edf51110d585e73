/*
 * Draws a ribbon-shaped banner with a player's avatar, a title, a text and the card that was
 * played. The constructor lays out the small form; a large banner needs Arrange as the last call,
 * because it measures which parts are shown and how wide they are. The property setters pass their
 * values to child widgets, whose Active flags also serve as the banner's state. Draw paints the
 * cloth and lays the shared tint over it, which PlayerColor and HasPlayer both write, so the later
 * of the two decides.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Announces what a player has just done, in his colour and with the card that he has played.</summary>
public sealed class EventBanner : Widget
{
    public const float WIDTH = 1150, HEIGHT = 250;

    private const float NOTCH = 70;

    private static readonly Gradient FACE = new(Palette.SOOT_3, Palette.SOOT_1);

    private readonly Caption titleCaption, textCaption;
    private readonly NameStrip cardName;
    private readonly AvatarHexagon avatar;
    private readonly HandCard card;
    /// <summary>
    /// Laid over the cloth in Draw. The constructor fills it through PlayerColor, so it is never
    /// null when drawing.
    /// </summary>
    private Gradient tint = null!;

    public EventBanner()
    {
        Touchable = false;
        avatar = AddChild(new AvatarHexagon { Size = 190, Place = Place.At(Spot.LEFT, 110, 0) });
        titleCaption = AddChild(new Caption { Format = TextStyle.Display(66), LocalizesAlignment = true, Place = Place.Fill(360, 42, 340, 120) });
        textCaption = AddChild(new Caption
        {
            Format = TextStyle.Body(52).In(Palette.TEXT_QUIET) with { Wrap = true }, LocalizesAlignment = true, Place = Place.Fill(360, 122, 340, 44),
        });
        card = AddChild(new HandCard { Size = 190, Touchable = false, Place = Place.At(Spot.RIGHT, 110, -6), Active = false });
        cardName = AddChild(new NameStrip { Active = false });
        Width = WIDTH;
        Height = HEIGHT;
        // Goes through the setter, which also creates the tint that Draw needs.
        PlayerColor = ColorType.NEUTRAL;
    }

    /// <summary>Whether everything is larger, and the card's name is shown below it.</summary>
    public bool IsLarge { get; init; }

    /// <summary>Whether it shows a player. Otherwise avatar and title are hidden, and the text of a large banner is centred.</summary>
    public bool HasPlayer
    {
        get => avatar.Active;
        set
        {
            avatar.Active = value;
            titleCaption.Active = value;
            // Clears the player's colour from the cloth. Setting true doesn't bring it back; only
            // PlayerColor does, so set the colour first and then false.
            if (!value)
                tint = new Gradient(SKColors.Transparent, SKColors.Transparent);
            Redraw();
        }
    }

    public Country Country
    {
        set => avatar.Country = value;
    }

    /// <summary>Only used by large banners.</summary>
    public string CardName
    {
        set
        {
            cardName.Text = value;
            cardName.Active = value.Length > 0;
        }
    }

    public ColorType PlayerColor
    {
        get => avatar.PlayerColor;
        set
        {
            avatar.PlayerColor = value;
            SKColor land = PlayerPaint.Of(value).Land;
            // Strong at the left, where the avatar is, and gone at the far end, which Draw puts at
            // half the width.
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
            card.Active = value is not null;
            // With null the card is hidden, so the default type given here isn't seen.
            card.Type = value ?? default;
        }
    }

    /// <summary>Fits the texts of a large banner between player and card. Must be called after everything else is set.</summary>
    public void Arrange()
    {
        // IsLarge is set after the constructor has run, so the large layout can't be made there.
        if (!IsLarge)
            return;

        const float PLAYER = 430, CARD = 500, EDGE = 150;
        // A missing avatar or card gives its room to the texts: at a width of 1150 they get 1150 -
        // 430 - 500 = 220 with both, and 850 with neither.
        float left = HasPlayer ? PLAYER : EDGE, right = card.Active ? CARD : EDGE;
        avatar.Size = 236;
        avatar.Place = Place.At(Spot.LEFT, 114, 0);
        titleCaption.Format = TextStyle.Display(76).Raised(4) with { Ellipsis = true };
        titleCaption.Place = Place.Top(96, left, 34, right);
        textCaption.Format = TextStyle.LEAD with { Wrap = true, Alignment = HasPlayer ? TextAlignment.Left : TextAlignment.Center };
        textCaption.Place = HasPlayer ? Place.Fill(left, 122, right, 26) : Place.Fill(left, 30, right, 30);
        card.Size = HandCard.HEIGHT;
        // Puts the card's centre 270 from the right edge. The name below uses the same centre, so
        // a strip 300 wide is inset by 120 and one of 500 by 20. Both widths must be final by now.
        card.Place = Place.At(Spot.RIGHT, 270 - card.Width / 2, -26);
        cardName.Place = Place.At(Spot.BOTTOM_RIGHT, 270 - cardName.Width / 2, -28);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape cloth = Shapes.Ribbon(SKRect.Create(Width, Height), NOTCH);
        canvas.Drop(cloth, new Shadow(16, 40, SKColors.Black.Fade(0.6f)));
        canvas.Fill(cloth, FACE);
        canvas.Fill(cloth, tint.Across(0, Width / 2));
        canvas.Grain(cloth);
        // Two lines along the edges, which end where the notches begin.
        const float SEAM = 14, START = NOTCH * 2 * SEAM / HEIGHT;
        // The notch reaches its full depth at half the height, so 14 below the edge it is 70 * 2 *
        // 14 / 250 = 7.84 deep, and the line starts there.
        canvas.Fill(new SKRect(START, SEAM, Width - START, SEAM + 4), Palette.BRASS.Bright.Fade(0.8f));
        canvas.Fill(new SKRect(START, Height - SEAM - 4, Width - START, Height - SEAM), Palette.BRASS.Bright.Fade(0.8f));
        canvas.Outline(cloth, Palette.INK, 7);
    }

    /// <summary>The card's name on a light strip, as wide as its text.</summary>
    private sealed class NameStrip : Widget
    {
        private static readonly Gradient FACE = new(Palette.VELLUM_LIGHT, Palette.VELLUM);

        private readonly Caption caption;

        public NameStrip()
        {
            Touchable = false;
            Height = 74;
            caption = AddChild(new Caption { Format = TextStyle.Display(44).In(Palette.PAPER_INK).Centred, Place = Place.Fill(20, 0, 20, 0) });
        }

        public string Text
        {
            set
            {
                caption.Text = value;
                // The caption's insets take 40 of the 64. A text of 200 gives the least width,
                // 300, one of 400 gives 464, and one of 480 is held at 500.
                Width = Math.Clamp(caption.GetPreferredSize().X + 64, 300, 500);
            }
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Drop(Shapes.Plate(Width, Height, 14), new Shadow(5, 12, SKColors.Black.Fade(0.5f)));
            canvas.Strip(SKRect.Create(Width, Height), 14, FACE);
        }
    }
}
