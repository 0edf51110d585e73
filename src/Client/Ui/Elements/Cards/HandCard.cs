/*
 * Draws a hand card as a hexagon or a square, a choice made once in the constructor, where the
 * card's edge and window are built and kept. DrawPiece paints glow, shadow and face, then darkens
 * the window while the card must wait, and puts the cost and the tag on top. Setters store a value
 * and ask for a redraw; the tag's setter also picks font and place by the text's length. Outline
 * gives either shape at a share of the full size.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A card in the player's hand during a match: a hexagon, or a square in the older layout.</summary>
public sealed class HandCard : Piece
{
    public const float HEIGHT = 290;

    private const float SQUARE_WIDTH = 251, BITE = 20;

    private static readonly Gradient TAG_GROUND = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK);

    private readonly bool isSquare;
    private readonly SKPoint middle, cost;
    private readonly Shape edge, window;
    private readonly Label costLabel, waitLabel;
    private readonly Caption tagCaption;
    private CardType type;
    private int roundsToWait;
    private bool isPicked, isTooDear;

    public HandCard() : this(isSquare: false) { }

    public HandCard(bool isSquare) : base(isSquare ? SQUARE_WIDTH : HEIGHT * Shapes.HEXAGON_WIDTH, HEIGHT)
    {
        this.isSquare = isSquare;
        // Order matters: Width comes from the base constructor, and Outline reads isSquare and
        // middle, so both must be set before edge and window are built.
        middle = new SKPoint(Width / 2, HEIGHT / 2);
        cost = middle with { Y = HEIGHT * (isSquare ? 0.89f : 0.92f) };
        edge = Outline(1);
        window = Outline(isSquare ? 0.91f : 0.86f);
        costLabel = Parts.AddChild(Flame.Number(cost, 78));
        waitLabel = Parts.AddChild(new Label { Format = TextStyle.Display(104).Centred, Place = Place.At(Spot.CENTRE, 35, 0, 120, 130) });
        tagCaption = Parts.AddChild(new Caption());
    }

    public CardType Type
    {
        get => type;
        set => ChangeLook(ref type, value);
    }

    /// <summary>The energy that the card costs. Null hides it.</summary>
    public int? Cost
    {
        set
        {
            costLabel.Text = value is { } cost ? Formats.Number(cost) : "";
            Redraw();
        }
    }

    /// <summary>A text such as "Passive" or the card's level. On a hexagon it is shown in place of the cost.</summary>
    public string Tag
    {
        get => tagCaption.Text;
        set
        {
            // The text is stored first, because TagFormat and, on a hexagon, TagRoom depend on its
            // length: "12" gets size 74 and "Passive" 35.
            tagCaption.Text = value;
            tagCaption.Format = TagFormat.In(Palette.PAPER_INK).Centred with { MinSize = 22 };
            tagCaption.Place = Place.At(Spot.TOP_LEFT, TagRoom.Left, TagRoom.Top, TagRoom.Width, TagRoom.Height);
            Redraw();
        }
    }

    /// <summary>The number of rounds until the card can be played again.</summary>
    public int RoundsToWait
    {
        get => roundsToWait;
        set
        {
            // Zero or less clears the number, and DrawPiece then leaves out the shade and the
            // hourglass too.
            if (ChangeLook(ref roundsToWait, value))
                waitLabel.Text = value > 0 ? Formats.Number(value) : "";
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

    // A level is written larger, so that it can be read on small cards.
    private bool HasShortTag => Tag.Length <= 2;

    private TextFormat TagFormat => HasShortTag ? TextStyle.Body(74, 800) : TextStyle.Body(35, 700);

    // On a square card the tag is at the top, as the cost is shown as well.
    private SKRect TagRoom => isSquare ? SKRect.Create(16, 16, 158, 50)
        : HasShortTag ? SKRect.Create(middle.X - 58, HEIGHT - 46, 116, 80) : SKRect.Create(middle.X - 82, HEIGHT - 41, 164, 50);

    public override bool IsHit(System.Numerics.Vector2 point) =>
        isSquare ? base.IsHit(point) : Shapes.Hexagon(default, Height).Path.Contains(point.X, point.Y);

    protected override void DrawPiece(SKCanvas canvas)
    {
        if (isPicked || State is ControlState.HOVER or ControlState.PRESSED)
            canvas.Glow(edge, Palette.EMBER.Bright, 62, isPicked);
        canvas.Drop(edge, new Shadow(10, 18, SKColors.Black.Fade(0.6f)));
        // Only the face turns gray; the waiting shade, cost and tag come after Restore and keep
        // their colours.
        if (isTooDear)
            canvas.SaveLayer(CardLook.grayscaleMaterial);
        DrawFace(canvas);
        if (isTooDear)
            canvas.Restore();

        if (roundsToWait > 0)
        {
            canvas.Fill(window, Palette.INK.Fade(0.7f));
            // The hourglass stands 38 left of the middle to balance waitLabel, which is placed 35
            // to the right.
            canvas.Symbol(Artwork.Symbol("Hourglass"), new SKPoint(middle.X - 38, middle.Y), 66, Palette.TEXT_QUIET);
        }

        // The tag's strip comes after the flame, and on a hexagon both lie at the lower edge, so a
        // caller that wants the tag alone must pass a null cost.
        if (costLabel.Text.Length > 0)
            Flame.Draw(canvas, cost, 78);
        if (tagCaption.Text.Length > 0)
            canvas.Strip(TagRoom, 8, TAG_GROUND);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Outline(1.09f), Palette.VALUE, 5);
    }

    private void DrawFace(SKCanvas canvas)
    {
        canvas.Fill(edge, CardLook.Frame(type));
        CardLook.DrawGround(canvas, type, window, middle, HEIGHT * 0.6f, darkensBelow: false);
        float size = HEIGHT * 0.68f;
        canvas.Picture(type.GetSprite(), SKRect.Create(middle.X - size / 2, middle.Y - HEIGHT * 0.03f - size / 2, size, size));
        canvas.Outline(window, Palette.INK, 6);
        canvas.Outline(edge, Palette.INK, 7);
        canvas.Outline(Outline(isSquare ? 0.96f : 0.945f), CardLook.Metal(type).Light.Fade(0.65f), 3);
    }

    /// <summary>
    /// A square turns the share into an inset on each side: 0.91 gives 290 * 0.09 / 2 = 13.05, and
    /// 1.09 for the focus line gives -13.05, which lies outside the card.
    /// </summary>
    private Shape Outline(float share) =>
        isSquare ? Shapes.Plate(SQUARE_WIDTH, HEIGHT, BITE, inset: HEIGHT * (1 - share) / 2) : Shapes.Hexagon(middle, HEIGHT * share);
}
