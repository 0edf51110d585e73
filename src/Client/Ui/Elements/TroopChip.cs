/*
 * Draws a round chip with a troop count, and a tag at its top right corner while a change is
 * planned. The setters keep the two labels and the paints ready, and DrawPiece only reads them,
 * together with the numbers. Each setter passes its field through ChangeLook, and the count and
 * planned setters touch their labels only when that reports a change. The labels are children that
 * hold the text, while the shapes beneath them are painted by hand, so the sizes of both must
 * match.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>How many troops stand somewhere, in their player's colour; what is planned hangs on it as a tag.</summary>
public sealed class TroopChip : Piece
{
    private const float RADIUS = 46, WIDE = RADIUS * 1.2f, CLOTH = 0.72f;

    // Keeps the number readable on a special colour's cloth.
    private static readonly SKColor SHADE = SKColors.Black.Fade(0.42f);

    private static readonly Gradient TAG = new(Palette.EMBER.Light, Palette.EMBER.Bright);

    private readonly Label countLabel, plannedLabel;
    private int count, planned;
    private ColorType color;
    private Gradient face = null!;
    private SKShader? cloth;

    public TroopChip() : base(2 * RADIUS, 2 * RADIUS)
    {
        Touchable = false;
        Parts.AddChild(countLabel = new Label { Place = Place.Fill(-10, 0, -10, 0) });
        Parts.AddChild(plannedLabel = new Label
        {
            Format = TextStyle.Body(42, 800).In(Palette.Rgb(0x2B0F04)).Centred,
            Place = Place.At(Spot.TOP_RIGHT, -RADIUS, -22, 2 * RADIUS, 50),
        });
        // Going through the setter fills face, which DrawPiece needs, even if the colour equals
        // the field's default.
        PlayerColor = ColorType.NEUTRAL;
        Count = 1;
    }

    public int Count
    {
        get => count;
        set
        {
            if (!ChangeLook(ref count, value))
                return;

            countLabel.Text = value.ToString();
            countLabel.Format = TextStyle.Body(value > 99 ? 52 : 60, 800).Centred.Outlined(3);
        }
    }

    /// <summary>Troops that will be added or taken away; 0 shows no tag.</summary>
    public int Planned
    {
        get => planned;
        set
        {
            if (ChangeLook(ref planned, value))
                plannedLabel.Text = value == 0 ? "" : value > 0 ? $"+{value}" : $"−{-value}";
        }
    }

    public ColorType PlayerColor
    {
        get => color;
        set
        {
            PlayerPaint look = PlayerPaint.Of(value);
            face = new Gradient(look.Dark.Mix(SKColors.Black, 0.15f), look.Dark.Mix(SKColors.Black, 0.5f));
            // A higher tiling shrinks the pattern: a tiling of 2 gives a scale of 0.36. Null
            // leaves the plain gradient.
            cloth = look.HasCloth && value.SupportsChipTexture() ? look.Pattern(1, CLOTH / value.GetChipTiling()) : null;
            ChangeLook(ref color, value);
        }
    }

    protected override void DrawPiece(SKCanvas canvas)
    {
        // From 100 on the disc becomes a pill that reaches from -9.2 to 101.2, past both sides of
        // the 92 wide piece.
        float half = count > 99 ? WIDE : RADIUS;
        Shape disc = Shapes.Pill(new SKRect(RADIUS - half, 0, RADIUS + half, 2 * RADIUS));
        canvas.Drop(disc, new Shadow(7, 14, SKColors.Black.Fade(0.55f)));
        canvas.Fill(disc, face);
        if (cloth is not null)
        {
            canvas.Fill(disc, cloth);
            canvas.Fill(disc, SHADE);
        }

        // The wider dark line comes first, since it would otherwise cover the coloured one.
        canvas.Outline(disc, Palette.INK, 16);
        canvas.Outline(disc, PlayerPaint.Of(color).Base.Mix(SKColors.White, 0.18f), 9);
        if (planned == 0)
            return;

        // The tag grows by 24 for each character after the first: "+5" gives 72, "+12" gives 96.
        float width = 48 + 24 * (plannedLabel.Text.Length - 1);
        Shape tag = Shapes.Pill(SKRect.Create(2 * RADIUS - width / 2, -22, width, 50));
        canvas.Drop(tag, Shadow.Glow(Palette.EMBER.Bright, 22, 0.9f));
        canvas.Fill(tag, TAG);
        canvas.Outline(tag, Palette.INK, 5);
    }
}
