using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The shades of a player's colour: Base for rings, bases and plates, Land for territories, Dark for shadows. Plain colours also
/// differ in lightness and engraving, for players who can't tell the colours apart. Premium colours have a texture of their own.
/// </summary>
public sealed record PlayerPaint(ColorType Type, SKColor Base, SKColor Land, SKColor Dark, Engraving Engraving)
{
    private const float CLOTH_SIZE = 0.5f;

    private static readonly Cache<(ColorType Type, float Scale), SKShader> CLOTHS = new(60, look => Weave(look.Type, look.Scale * CLOTH_SIZE));

    private static readonly Dictionary<ColorType, PlayerPaint> COLORS = new PlayerPaint[]
    {
        new(ColorType.RED, 0xFF4534, 0xE24E33, 0x86241A, Engraving.UPRIGHT),
        new(ColorType.BLUE, 0x57C6FF, 0x3E9CF2, 0x12568F, Engraving.LEVEL),
        new(ColorType.GREEN, 0x90E697, 0x83C57D, 0x3E7F42, Engraving.FALLING),
        new(ColorType.YELLOW, 0xE2B425, 0xF7C22C, 0x94720A, Engraving.DOTS),
        new(ColorType.MAGENTA, 0xEF6AE6, 0x8D27C1, 0x681B66, Engraving.RISING),
        new(ColorType.ORANGE, 0xBE7836, 0x7A421B, 0x43200A, Engraving.CROSSED),
        new(ColorType.CYAN, 0x5BA18B, 0x169265, 0x143F33, Engraving.WIDE_FALLING),
        new(ColorType.PURPLE, 0x7D547F, 0x4A2B55, 0x26122C, Engraving.LEVEL_DASHES),
        new(ColorType.LIGHT_GRAY, 0xAEAEAE, 0xA1A09D, 0x5A5958, Engraving.UPRIGHT_DASHES),
        new(ColorType.NEUTRAL, 0xEDDAB0, 0xEBE1C4, 0x9A8C68, Engraving.NONE),

        new(ColorType.SPECIAL_1, 0x2E4A94),
        new(ColorType.SPECIAL_2, 0xC8392E),
        new(ColorType.SPECIAL_3, 0x585860),
        new(ColorType.SPECIAL_4, 0x566F15, 0x93A53C, 0x3C4A1C, Engraving.NONE),
        new(ColorType.SPECIAL_5, 0x566F15, 0x35451C, 0x161D0F, Engraving.NONE),
        new(ColorType.SPECIAL_6, 0xA46C52),
        new(ColorType.CHRISTMAS, 0xFF0000, 0xD01818, 0x5E0B0B, Engraving.NONE),
        new(ColorType.ITALY, 0x566F15, 0x2E8B4A, 0x153F21, Engraving.NONE),
        new(ColorType.USA, 0x2E4A94),
        new(ColorType.UK, 0xC81432),
        new(ColorType.SOVIET, 0xAA0E0E),
        new(ColorType.DESERT, 0xDBB271),
        new(ColorType.DARK_CAMO, 0x646464),
        new(ColorType.JAPAN, 0x9B3A2E),
        new(ColorType.BRAZIL, 0xFFD200),
        new(ColorType.SOCCER, 0x464646),
        new(ColorType.JURASSIC, 0x4C5F3D),
        new(ColorType.HALLOWEEN, 0x7439B6),
        new(ColorType.RETRO, 0x689012),
        new(ColorType.TURKEY, 0xE30A17),
        new(ColorType.VOIDHELM, 0x5B76CB),
        new(ColorType.STEAMPUNK, 0x5F3F36),
        new(ColorType.ROMAN, 0xA55118),
        new(ColorType.EASTER, 0xF29033),
        new(ColorType.MAFIA, 0x787878),
        new(ColorType.PIRATES, 0x7C6446, 0x2B2622, 0x15110E, Engraving.NONE),
        new(ColorType.ORCS, 0x7C6446),
        new(ColorType.HUMANS, 0x7C6446, 0x3F5F86, 0x1E3048, Engraving.NONE),
        new(ColorType.ALIENS, 0xD94B46),
        new(ColorType.TOYS, 0x60ECA0),
        new(ColorType.US_ARMY, 0xC3D5DF),
        new(ColorType.COUNTRYBALL, 0x28B6FE),
        new(ColorType.FRENCH_IMPERIAL_ARMY, 0xBAA37E),
        new(ColorType.SAMURAI, 0x781A2C),
        new(ColorType.MEDIEVAL, 0xB2530F),
        new(ColorType.SAVANNA_ANIMALS, 0xBAA37E),
        new(ColorType.EGYPT, 0xD8A754),
        new(ColorType.DUSTRAGE, 0x646464),
        new(ColorType.SWAT, 0x646464, 0x1C2942, 0x0E1522, Engraving.NONE),
        new(ColorType.AZTECS, 0x003E77),
        new(ColorType.WINTER, 0x9BCFF5),
    }.ToDictionary(paint => paint.Type);

    private PlayerPaint(ColorType type, uint color, uint land, uint dark, Engraving engraving)
        : this(type, Palette.Rgb(color), Palette.Rgb(land), Palette.Rgb(dark), engraving) { }

    private PlayerPaint(ColorType type, uint cloth)
        : this(type, Palette.Rgb(cloth), Palette.Rgb(cloth), Palette.Rgb(cloth).Mix(SKColors.Black, 0.55f), Engraving.NONE) { }

    /// <summary>Whether the colour has a texture of its own.</summary>
    internal bool HasCloth => Engraving == Engraving.NONE && Type != ColorType.NEUTRAL;

    /// <summary>The background of things in this colour.</summary>
    internal Gradient Ground { get; } = new(Base.Mix(SKColors.White, 0.12f), Land, Dark);

    /// <summary>The background of land in this colour.</summary>
    internal Gradient LandGround { get; } = new(Land.Mix(SKColors.White, 0.13f), Land, Land.Mix(Dark, 0.4f));

    /// <summary>
    /// The pattern over <see cref="Ground"/> or <see cref="LandGround"/>: the engraving with the given opacity, or the colour's own
    /// texture, which lets some of the background through.
    /// </summary>
    internal SKShader Pattern(float strength, float scale = 1) =>
        HasCloth ? CLOTHS[(Type, scale)] : Engraving.In(Dark.Fade(strength), scale);

    /// <summary>Colours that this version doesn't know look neutral.</summary>
    public static PlayerPaint Of(ColorType type) => COLORS.GetValueOrDefault(type) ?? COLORS[ColorType.NEUTRAL];

    private static SKShader Weave(ColorType type, float scale)
    {
        using SKColorFilter thinner = SKColorFilter.CreateBlendMode(SKColors.White.Fade(0.8f), SKBlendMode.Modulate);
        using SKShader? cloth = type.GetTexture2D()?.ToShader(
            SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            SKMatrix.CreateScale(scale, scale));
        return cloth?.WithColorFilter(thinner) ?? SKShader.CreateColor(SKColors.Transparent);
    }
}
