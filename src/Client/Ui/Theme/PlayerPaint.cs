/*
 * Gives the colours, engraving and gradients for a ColorType. Of looks the type up in a fixed
 * table and falls back to the neutral entry, so callers needn't handle a missing one. Entries with
 * four values state each tone, while those with one value derive their tones from the colour of
 * the cloth. Both gradients are made when an entry is constructed, and later lookups return the
 * same object.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// How a player's colour looks: on rings, bases and plates, on land, and in the shade. Lightness keeps the plain ones
/// apart for every eye, and the engraving is a second sign. The others come with a cloth of their own.
/// </summary>
public sealed record PlayerPaint(SKColor Base, SKColor Land, SKColor Dark, Engraving Engraving)
{
    /// <summary>
    /// The NEUTRAL entry must stay, as Of throws for an unknown type without it. A key that is
    /// written twice doesn't fail here: the later entry replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<ColorType, PlayerPaint> COLORS = new()
    {
        [ColorType.RED] = new(0xFF4534, 0xE0523A, 0x86241A, Engraving.UPRIGHT),
        [ColorType.BLUE] = new(0x57C6FF, 0x3FA4EE, 0x12568F, Engraving.LEVEL),
        [ColorType.GREEN] = new(0x90E697, 0x86D884, 0x3E7F42, Engraving.FALLING),
        [ColorType.YELLOW] = new(0xE2B425, 0xF5CF35, 0x94720A, Engraving.DOTS),
        [ColorType.MAGENTA] = new(0xEF6AE6, 0xB748B4, 0x681B66, Engraving.RISING),
        [ColorType.ORANGE] = new(0xBE7836, 0x7A421B, 0x43200A, Engraving.CROSSED),
        [ColorType.CYAN] = new(0x5BA18B, 0x3A8C6D, 0x143F33, Engraving.WIDE_FALLING),
        [ColorType.PURPLE] = new(0x7D547F, 0x4A2B55, 0x26122C, Engraving.LEVEL_DASHES),
        [ColorType.LIGHT_GRAY] = new(0xAEAEAE, 0xA1A09D, 0x5A5958, Engraving.UPRIGHT_DASHES),
        [ColorType.NEUTRAL] = new(0xEDDAB0, 0xEBE1C4, 0x9A8C68, Engraving.NONE),

        [ColorType.SPECIAL_1] = new(0x2E4A94),
        [ColorType.SPECIAL_2] = new(0xC8392E),
        [ColorType.SPECIAL_3] = new(0x585860),
        [ColorType.SPECIAL_4] = new(0x566F15),
        [ColorType.SPECIAL_5] = new(0x566F15),
        [ColorType.SPECIAL_6] = new(0xA46C52),
        [ColorType.CHRISTMAS] = new(0xD01818),
        [ColorType.ITALY] = new(0x2E8B4A),
        [ColorType.USA] = new(0x2E4A94),
        [ColorType.UK] = new(0xC81432),
        [ColorType.SOVIET] = new(0xAA0E0E),
        [ColorType.DESERT] = new(0xDBB271),
        [ColorType.DARK_CAMO] = new(0x646464),
        [ColorType.JAPAN] = new(0x9B3A2E),
        [ColorType.BRAZIL] = new(0xFFD200),
        [ColorType.SOCCER] = new(0x464646),
        [ColorType.JURASSIC] = new(0x4C5F3D),
        [ColorType.HALLOWEEN] = new(0x7439B6),
        [ColorType.RETRO] = new(0x689012),
        [ColorType.TURKEY] = new(0xE30A17),
        [ColorType.VOIDHELM] = new(0x5B76CB),
        [ColorType.STEAMPUNK] = new(0x5F3F36),
        [ColorType.ROMAN] = new(0xA55118),
        [ColorType.EASTER] = new(0xF29033),
        [ColorType.MAFIA] = new(0x787878),
        [ColorType.PIRATES] = new(0x7C6446),
        [ColorType.ORCS] = new(0x7C6446),
        [ColorType.HUMANS] = new(0x7C6446),
        [ColorType.ALIENS] = new(0xD94B46),
        [ColorType.TOYS] = new(0x60ECA0),
        [ColorType.US_ARMY] = new(0xC3D5DF),
        [ColorType.COUNTRYBALL] = new(0x28B6FE),
        [ColorType.FRENCH_IMPERIAL_ARMY] = new(0xBAA37E),
        [ColorType.SAMURAI] = new(0x781A2C),
        [ColorType.MEDIEVAL] = new(0xB2530F),
        [ColorType.SAVANNA_ANIMALS] = new(0xBAA37E),
        [ColorType.EGYPT] = new(0xD8A754),
        [ColorType.DUSTRAGE] = new(0x646464),
        [ColorType.SWAT] = new(0x646464),
        [ColorType.AZTECS] = new(0x003E77),
        [ColorType.WINTER] = new(0x9BCFF5),
    };

    /// <summary>
    /// The initialisers of the two gradients run with the primary constructor that is called here.
    /// A copy made by a "with" expression skips them, so it would keep the gradients of the old
    /// tones.
    /// </summary>
    private PlayerPaint(uint color, uint land, uint dark, Engraving engraving)
        : this(Palette.Rgb(color), Palette.Rgb(land), Palette.Rgb(dark), engraving) { }

    /// <summary>
    /// Base and Land are both the cloth's colour, and Dark is that colour mixed with black. Ground
    /// still gets three different tones in general, as its first one is Base mixed with white.
    /// There is no engraving, so only the cloth and its colour tell these players apart.
    /// </summary>
    private PlayerPaint(uint cloth)
        : this(Palette.Rgb(cloth), Palette.Rgb(cloth), Palette.Rgb(cloth).Mix(SKColors.Black, 0.55f), Engraving.NONE) { }

    /// <summary>From light to dark, for a thing that stands in the colour.</summary>
    internal Gradient Ground { get; } = new(Base.Mix(SKColors.White, 0.12f), Land, Dark);

    /// <summary>The same for land, which is darker.</summary>
    internal Gradient LandGround { get; } = new(Land.Mix(SKColors.White, 0.13f), Land, Land.Mix(Dark, 0.4f));

    /// <summary>Colours that this version doesn't know look neutral.</summary>
    public static PlayerPaint Of(ColorType type) => COLORS.GetValueOrDefault(type) ?? COLORS[ColorType.NEUTRAL];
}
