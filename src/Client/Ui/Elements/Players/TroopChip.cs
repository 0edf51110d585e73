using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The number of troops in a territory, in their player's colour. Tags show planned changes and the militia.</summary>
public sealed class TroopChip : Piece
{
    private const float RADIUS = 46, WIDE = RADIUS * 1.2f, CLOTH = 0.72f;

    /// <summary>The distance between the disc and the second line around it.</summary>
    private const float SECOND_LINE = 11;

    // Darkens the pattern of a special colour, so that the number stays readable.
    private static readonly SKColor SHADE = SKColors.Black.Fade(0.42f);

    private readonly Label countLabel;
    private readonly TroopTag plannedTag = new(Palette.EMBER), militiaTag = new(Palette.VERDIGRIS);
    private int count, planned, militia;
    private ColorType color;
    private Allegiance allegiance;
    private Gradient face = null!;
    private SKShader? cloth;

    public TroopChip() : base(2 * RADIUS, 2 * RADIUS)
    {
        Touchable = false;
        countLabel = Parts.AddChild(new Label { Place = Place.Fill(-10, 0, -10, 0) });
        Parts.AddChild(plannedTag);
        Parts.AddChild(militiaTag);
        PlayerColor = ColorType.NEUTRAL;
        Count = 1;
    }

    /// <summary>The distance from the middle to the outermost line, in units of the design.</summary>
    public float Reach => allegiance is Allegiance.OWN or Allegiance.TEAMMATE ? RADIUS + SECOND_LINE + 7 : RADIUS + 8;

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

    /// <summary>Troops that will be added or removed. 0 hides the tag.</summary>
    public int Planned
    {
        get => planned;
        set
        {
            planned = value;
            ShowTag(plannedTag, value, -28);
        }
    }

    /// <summary>Troops that only defend, for one round. 0 hides the tag.</summary>
    public int Militia
    {
        get => militia;
        set
        {
            militia = value;
            ShowTag(militiaTag, value, 2 * RADIUS - 22);
        }
    }

    /// <summary>The player's own troops have a second line around them, and those of a teammate a thin green one.</summary>
    public Allegiance Allegiance
    {
        get => allegiance;
        set => ChangeLook(ref allegiance, value);
    }

    public ColorType PlayerColor
    {
        get => color;
        set
        {
            PlayerPaint look = PlayerPaint.Of(value);
            face = new Gradient(look.Dark.Mix(SKColors.Black, 0.15f), look.Dark.Mix(SKColors.Black, 0.5f));
            cloth = look.HasCloth && value.SupportsChipTexture() ? look.Pattern(1, CLOTH / value.GetChipTiling()) : null;
            ChangeLook(ref color, value);
        }
    }

    protected override void DrawPiece(SKCanvas canvas)
    {
        float half = count > 99 ? WIDE : RADIUS;
        Shape disc = Shapes.Pill(new SKRect(RADIUS - half, 0, RADIUS + half, 2 * RADIUS));
        canvas.Drop(disc, new Shadow(7, 14, SKColors.Black.Fade(0.55f)));
        if (allegiance == Allegiance.OWN)
            DrawSecondLine(canvas, half, Palette.OWN, 9);
        else if (allegiance == Allegiance.TEAMMATE)
            DrawSecondLine(canvas, half, Palette.VERDIGRIS.Bright, 6);
        canvas.Fill(disc, face);
        if (cloth is not null)
        {
            canvas.Fill(disc, cloth);
            canvas.Fill(disc, SHADE);
        }

        canvas.Outline(disc, Palette.INK, 16);
        canvas.Outline(disc, PlayerPaint.Of(color).Base.Mix(SKColors.White, 0.18f), 9);
    }

    private static void DrawSecondLine(SKCanvas canvas, float half, SKColor color, float width)
    {
        Shape around = Shapes.Pill(new SKRect(RADIUS - half - SECOND_LINE, -SECOND_LINE, RADIUS + half + SECOND_LINE, 2 * RADIUS + SECOND_LINE));
        canvas.Fill(around, Palette.INK);
        canvas.Outline(around, Palette.INK, width + 5);
        canvas.Outline(around, color, width);
    }

    // The tag begins just inside the disc and extends to the right, so that it never covers the count.
    private static void ShowTag(TroopTag tag, int troops, float top)
    {
        tag.Text = troops == 0 ? "" : troops > 0 ? $"+{troops}" : $"−{-troops}";
        tag.Place = Place.At(Spot.TOP_LEFT, 2 * RADIUS - 24, top, tag.Width, tag.Height);
    }
}
