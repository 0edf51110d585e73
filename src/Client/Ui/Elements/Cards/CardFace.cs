/*
 * Draws a card of fixed size in layers: glow and shadow, frame, ground and picture, strips for
 * name and level, then the cost flame and the focus line. Child captions and labels hold the
 * texts, and an empty text is the sign to leave out its strip or flame. Title and Level share
 * ArrangeName, since the name sits higher when there is a level below it. The setters store values
 * and ask for a redraw, in which DrawPiece reads them.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Draws a card of a deck, the shop or a chest. Screens use <see cref="CardView"/>.</summary>
public class CardFace : Piece
{
    private const float WIDTH = 300, HEIGHT = 400, BITE = 26, FRAME = 17, NAME_HEIGHT = 56, FLAME = 84, LEVEL_WIDTH = 124, LEVEL_MARGIN = 14;

    private static readonly SKPoint CORNER = new(34, 36), LOWER_EDGE = new(WIDTH / 2, HEIGHT - 26);
    private static readonly SKPoint LIGHT = new(WIDTH / 2, HEIGHT * 0.42f);
    private static readonly Gradient NAME_GROUND = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK);

    /// <summary>Below the card. Hidden at first.</summary>
    public readonly CardProgressView cardProgressView = new() { Place = Place.At(Spot.BOTTOM, 0, -60, WIDTH - 28, 40), Active = false };

    private readonly Caption cardNameLabel, cardLevelLabel;
    private readonly Label energyCostLabel;
    private CardType type;
    private bool isPicked, isCostAtBottom, isOwned = true;
    private float levelWidth = LEVEL_WIDTH;

    public CardFace() : base(WIDTH, HEIGHT)
    {
        cardNameLabel = Parts.AddChild(new Caption { Format = TextStyle.Display(34).In(Palette.PAPER_INK).Centred with { MinSize = 20 } });
        cardLevelLabel = Parts.AddChild(new Caption
        {
            Format = TextStyle.Body(30, 700).Centred.Raised(2) with { MinSize = 20 }, Place = Place.Bottom(44, 30, 4, 30),
        });
        energyCostLabel = Parts.AddChild(Flame.Number(CORNER, FLAME));
        Parts.AddChild(cardProgressView);
        // Gives the name its first place; without this it would have none until Title or Level is
        // set.
        ArrangeName();
    }

    public CardType Type
    {
        get => type;
        set => ChangeLook(ref type, value);
    }

    /// <summary>The name. If it is empty, the picture is larger.</summary>
    public string Title
    {
        get => cardNameLabel.Text;
        set
        {
            cardNameLabel.Text = value;
            ArrangeName();
        }
    }

    /// <summary>The text at the lower edge, such as "Level 4".</summary>
    public string Level
    {
        get => cardLevelLabel.Text;
        set
        {
            cardLevelLabel.Text = value;
            // The text must be set before it is measured. With 14 units on each side, a text 60
            // wide gives 88 and is raised to 124, one 150 wide gives 178, and the upper limit is
            // 300 - 52 = 248.
            levelWidth = Math.Clamp(cardLevelLabel.GetPreferredSize().X + 2 * LEVEL_MARGIN, LEVEL_WIDTH, WIDTH - 2 * BITE);
            ArrangeName();
        }
    }

    /// <summary>The energy that the card costs. Null hides it.</summary>
    public int? Cost
    {
        set
        {
            energyCostLabel.Text = value is { } cost ? Formats.Number(cost) : "";
            Redraw();
        }
    }

    /// <summary>Whether the card glows, because it is selected or ready to be claimed.</summary>
    public bool IsPicked
    {
        get => isPicked;
        set => ChangeLook(ref isPicked, value);
    }

    public bool IsOwned
    {
        get => isOwned;
        set => ChangeLook(ref isOwned, value);
    }

    /// <summary>Whether the cost is at the lower edge instead of the corner.</summary>
    public bool IsCostAtBottom
    {
        get => isCostAtBottom;
        set
        {
            // ChangeLook stores the value first, so CostPlace already gives the new spot. The
            // number must move along with the flame, which DrawPiece puts at the same point.
            if (ChangeLook(ref isCostAtBottom, value))
                energyCostLabel.Place = Flame.PlaceOfNumber(CostPlace, FLAME);
        }
    }

    private SKPoint CostPlace => isCostAtBottom ? LOWER_EDGE : CORNER;

    protected override void DrawPiece(SKCanvas canvas)
    {
        Shape edge = Shapes.Plate(WIDTH, HEIGHT, BITE);
        if (isPicked || State == ControlState.HOVER)
            canvas.Glow(edge, Palette.EMBER.Bright, 66, isPicked);
        canvas.Drop(edge, new Shadow(12, 22, SKColors.Black.Fade(0.6f)));
        // The gray layer holds the face only, so the glow, shadow, flame and focus line keep their
        // colours. The Restore below needs the same condition to close the layer.
        if (!isOwned)
            canvas.SaveLayer(CardLook.grayscaleMaterial);
        DrawFace(canvas, edge);
        if (!isOwned)
            canvas.Restore();
        if (energyCostLabel.Text.Length > 0)
            Flame.Draw(canvas, CostPlace, FLAME);
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(WIDTH, HEIGHT, BITE);
    }

    private void DrawFace(SKCanvas canvas, Shape edge)
    {
        Accent metal = CardLook.Metal(type);
        canvas.Fill(edge, CardLook.Frame(type).Between(default, new SKPoint(WIDTH, HEIGHT)));
        canvas.Outline(edge, Palette.INK, 6);
        canvas.Outline(Shapes.Plate(WIDTH, HEIGHT, BITE, 5), metal.Light.Fade(0.7f), 2.5f);

        Shape window = Shapes.Plate(WIDTH, HEIGHT, BITE * 0.8f, FRAME);
        CardLook.DrawGround(canvas, type, window, LIGHT, 250, darkensBelow: true);
        bool hasName = cardNameLabel.Text.Length > 0;
        // With a name the picture spans 45 to 283 from the top and ends above the name strip,
        // which starts at 296 or 308. Without one it is larger and lower, from 66 to 318.
        float size = hasName ? 238 : 252, middle = HEIGHT * (hasName ? 0.41f : 0.48f);
        canvas.Picture(type.GetSprite(), SKRect.Create((WIDTH - size) / 2, middle - size / 2, size, size));
        canvas.Outline(window, Palette.INK, 5);

        if (hasName)
            canvas.Strip(SKRect.Create(8, NameTop, WIDTH - 16, NAME_HEIGHT), 12, NAME_GROUND);
        if (cardLevelLabel.Text.Length > 0)
            canvas.Strip(SKRect.Create((WIDTH - levelWidth) / 2, HEIGHT - 48, levelWidth, 44), 10, CardLook.Frame(type));
    }

    /// <summary>
    /// With a level the name strip runs from 296 to 352, just where the level strip begins; without
    /// one it moves down to 308.
    /// </summary>
    private float NameTop => HEIGHT - (cardLevelLabel.Text.Length > 0 ? 104 : 92);

    private void ArrangeName()
    {
        cardNameLabel.Place = Place.Top(NAME_HEIGHT, 22, NameTop, 22);
        Redraw();
    }
}
