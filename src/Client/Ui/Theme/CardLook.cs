using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of a card, which shows its category, and its frame, which shows its rarity.</summary>
internal static class CardLook
{
    private static readonly (SKColor Light, SKColor Middle, SKColor Dark)[] GROUNDS =
    [
        (Palette.Rgb(0xF7B267), Palette.Rgb(0xC24A26), Palette.Rgb(0x5E160F)),
        (Palette.Rgb(0x9ED8CF), Palette.Rgb(0x2F7C80), Palette.Rgb(0x0D2E3A)),
        (Palette.Rgb(0xF1D38A), Palette.Rgb(0xA9762B), Palette.Rgb(0x46260E)),
    ];

    private static readonly Gradient[] GROUND_GRADIENTS =
        [.. GROUNDS.Select(ground => new Gradient((0, ground.Light), (0.45f, ground.Middle), (1, ground.Dark)))];

    private static readonly Gradient[] SHADES = [.. GROUNDS.Select(ground => new Gradient(ground.Dark.Fade(0), ground.Dark.Fade(0.9f)))];

    private static readonly Gradient[] METAL_GRADIENTS =
        [.. Enum.GetValues<CardRarity>().Select(Metal).Select(metal =>
            new Gradient((0, metal.Bright), (0.3f, metal.Base), (0.7f, metal.Base), (1, metal.Dark)))];

    /// <summary>Draws things grey and darker, such as cards that can't be played and rewards that were claimed.</summary>
    public static SKPaint grayscaleMaterial { get; } = MakeGrey();

    /// <summary>The colour of the card's category.</summary>
    public static SKColor Ground(CardType card) => GROUNDS[(int)card.GetCategory()].Middle;

    public static Accent Metal(CardType card) => Metal(card.GetRarity());

    public static Accent Metal(CardRarity rarity) => rarity.GetMetal();

    /// <summary>The metal of the card's rarity, from the lightest to the darkest tone.</summary>
    public static Gradient Frame(CardType card) => METAL_GRADIENTS[(int)card.GetRarity()];

    /// <summary>Draws the background with its rays, which start at <paramref name="light"/>.</summary>
    public static void DrawGround(SKCanvas canvas, CardType card, Shape shape, SKPoint light, float radius, bool darkensBelow)
    {
        int category = (int)card.GetCategory();
        SKRect room = shape.Bounds;
        canvas.Fill(shape, GROUND_GRADIENTS[category].Around(light, radius));
        canvas.Save();
        canvas.ClipPath(shape.Path, antialias: true);
        canvas.Rays(light, room.Height, 17, GROUNDS[category].Light, 0.3f);
        if (darkensBelow)
            canvas.Fill(room with { Top = room.MidY }, SHADES[category].Down(room.Top + room.Height * 0.55f, room.Top + room.Height * 0.82f));
        canvas.Restore();
        canvas.Grain(shape);
    }

    private static SKPaint MakeGrey()
    {
        const float LEFT = 0.55f, R = 0.3f * LEFT, G = 0.59f * LEFT, B = 0.11f * LEFT;
        float[] matrix = [R, G, B, 0, 0.03f, R, G, B, 0, 0.021f, R, G, B, 0, 0.016f, 0, 0, 0, 1, 0];
        return new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix(matrix) };
    }
}
