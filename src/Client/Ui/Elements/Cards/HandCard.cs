using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A card in a player's hand: a hexagon, because it is about to land on the table.</summary>
public sealed class HandCard : Piece
{
    /// <summary>In a hand, the cards stand so far apart, and every second one so much lower.</summary>
    public const float HEIGHT = 290, STEP_ACROSS = 265, STEP_DOWN = 140;

    private const float WIDTH = HEIGHT * Shapes.HEXAGON_WIDTH;

    private static readonly SKPoint MIDDLE = new(WIDTH / 2, HEIGHT / 2);
    private static readonly SKPoint COST = new(WIDTH / 2, HEIGHT * 0.92f);
    private static readonly Shape EDGE = Shapes.Hexagon(MIDDLE, HEIGHT), WINDOW = Shapes.Hexagon(MIDDLE, HEIGHT * 0.86f);

    private static readonly Gradient TAG_GROUND = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK);

    private readonly Label costLabel, waitLabel;
    private readonly Caption tagCaption;
    private CardType type;
    private int roundsToWait;
    private bool isPicked, isTooDear;

    public HandCard() : base(WIDTH, HEIGHT)
    {
        Parts.AddChild(costLabel = Flame.Number(COST, 78));
        Parts.AddChild(waitLabel = new Label { Format = TextStyle.Display(104).Centred, Place = Place.At(Spot.CENTRE, 35, 0, 120, 130) });
        Parts.AddChild(tagCaption = new Caption());
    }

    public CardType Type
    {
        get => type;
        set => ChangeLook(ref type, value);
    }

    /// <summary>The energy that it takes; none shows no flame.</summary>
    public int? Cost
    {
        set
        {
            costLabel.Text = value?.ToString() ?? "";
            Redraw();
        }
    }

    /// <summary>In place of the cost, on vellum: "Passive", or the level where that matters.</summary>
    public string Tag
    {
        get => tagCaption.Text;
        set
        {
            tagCaption.Text = value;
            tagCaption.Format = TagFormat.In(Palette.PAPER_INK).Centred with { MinSize = 22 };
            tagCaption.Place = Place.At(Spot.TOP_LEFT, TagRoom.Left, TagRoom.Top, TagRoom.Width, TagRoom.Height);
            Redraw();
        }
    }

    /// <summary>Rounds until it can be played again.</summary>
    public int RoundsToWait
    {
        get => roundsToWait;
        set
        {
            if (ChangeLook(ref roundsToWait, value))
                waitLabel.Text = value > 0 ? value.ToString() : "";
        }
    }

    public bool IsPicked
    {
        get => isPicked;
        set => ChangeLook(ref isPicked, value);
    }

    public bool IsTooDear
    {
        get => isTooDear;
        set => ChangeLook(ref isTooDear, value);
    }

    // A level must be readable where cards are small.
    private bool HasShortTag => Tag.Length <= 2;

    private TextFormat TagFormat => HasShortTag ? TextStyle.Body(74, 800) : TextStyle.Body(35, 700);

    private SKRect TagRoom => HasShortTag ? SKRect.Create(MIDDLE.X - 58, HEIGHT - 46, 116, 80) : SKRect.Create(MIDDLE.X - 82, HEIGHT - 41, 164, 50);

    public override bool IsHit(System.Numerics.Vector2 point) => Shapes.Hexagon(default, Height).Path.Contains(point.X, point.Y);

    protected override void DrawPiece(SKCanvas canvas)
    {
        if (isPicked || State is ControlState.HOVER or ControlState.PRESSED)
            canvas.Glow(EDGE, Palette.EMBER.Bright, 62, isPicked);
        canvas.Drop(EDGE, new Shadow(10, 18, SKColors.Black.Fade(0.6f)));
        if (isTooDear)
            canvas.SaveLayer(CardLook.Grey);
        DrawFace(canvas);
        if (isTooDear)
            canvas.Restore();

        if (roundsToWait > 0)
        {
            canvas.Fill(WINDOW, Palette.INK.Fade(0.7f));
            canvas.Symbol(Artwork.Symbol("Hourglass"), new SKPoint(MIDDLE.X - 38, MIDDLE.Y), 66, Palette.TEXT_QUIET);
        }

        if (costLabel.Text.Length > 0)
            Flame.Draw(canvas, COST, 78);
        if (tagCaption.Text.Length > 0)
            canvas.Strip(TagRoom, 8, TAG_GROUND);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Hexagon(MIDDLE, HEIGHT + 26), Palette.VALUE, 5);
    }

    private void DrawFace(SKCanvas canvas)
    {
        canvas.Fill(EDGE, CardLook.Frame(type));
        CardLook.DrawGround(canvas, type, WINDOW, MIDDLE, HEIGHT * 0.6f, darkensBelow: false);
        float size = HEIGHT * 0.68f;
        canvas.Picture(type.GetSprite(), SKRect.Create(MIDDLE.X - size / 2, MIDDLE.Y - HEIGHT * 0.03f - size / 2, size, size));
        canvas.Outline(WINDOW, Palette.INK, 6);
        canvas.Outline(EDGE, Palette.INK, 7);
        canvas.Outline(Shapes.Hexagon(MIDDLE, HEIGHT * 0.945f), CardLook.Metal(type).Light.Fade(0.65f), 3);
    }
}
