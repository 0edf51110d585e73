/*
 * Maps a skin to the colours and pieces from which Blast builds its explosion. Blast paints the
 * outer, middle and inner star with Rim, Fire and Core; the pieces fade from Core to a transparent
 * Fire, and the light from Fire to a transparent Rim. The kits are shared and immutable, and Piece
 * is appended to "Piece_", so a new name needs a picture called that.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The look of a skin's explosions: three colours from the rim to the core, and the picture of the pieces that fly out.</summary>
internal sealed record ExplosionKit(SKColor Rim, SKColor Fire, SKColor Core, string Piece)
{
    private static readonly ExplosionKit DEFAULT = new(0xE2541C, 0xFFAE45, 0xFFF6CF, "Splinter");

    private static readonly Dictionary<SkinType, ExplosionKit> KITS = new()
    {
        [SkinType.CHRISTMAS] = new(0xB5302A, 0x4DA05A, 0xFFF6E0, "Present"),
        [SkinType.EASTER] = new(0xF29033, 0xF5CF55, 0xFFFFFF, "Egg"),
        [SkinType.DINOSAURS] = new(0x6E7F3A, 0xC8B560, 0xFFF3C4, "Bone"),
        [SkinType.HALLOWEEN] = new(0x6C3AA8, 0xF47A22, 0xFFE0A0, "Bat"),
        [SkinType.RETRO] = new(0x689012, 0xB8E04A, 0xF6FFD0, "Dice"),
        [SkinType.VOIDHELM] = new(0x4A5FC0, 0x8FB4FF, 0xF0F6FF, "Star"),
        [SkinType.STEAMPUNK] = new(0x8A5A34, 0xE0A850, 0xFFF1D0, "Cog"),
        [SkinType.ROMAN] = new(0xA03A1E, 0xE9BE6B, 0xFFF6D8, "Laurel"),
        [SkinType.MAFIA] = new(0x5A5A60, 0xD8B860, 0xFFF8E0, "Coin"),
        [SkinType.PIRATES] = new(0x7C4A2A, 0xE8B04A, 0xFFF0C0, "Coin"),
        [SkinType.ORCS] = new(0x4E7A34, 0xA9C44E, 0xF4FFD0, "Axe"),
        [SkinType.HUMANS] = new(0x2E6CA8, 0xE9BE6B, 0xFFF6D8, "Axe"),
        [SkinType.TOYS] = new(0xE0508A, 0x60D8C8, 0xFFFFFF, "Dice"),
        [SkinType.COUNTRYBALL] = new(0x2A9AD8, 0xFFD84A, 0xFFFFFF, "Star"),
        [SkinType.FRENCH_IMPERIAL_ARMY] = new(0x2A4A9A, 0xE8C468, 0xFFF8E0, "Laurel"),
        [SkinType.SAMURAI] = new(0xA0243A, 0xF0A0B0, 0xFFF4F4, "Leaf"),
        [SkinType.MEDIEVAL] = new(0xB2530F, 0xE9BE6B, 0xFFF3D0, "Axe"),
        [SkinType.SAVANNA_ANIMALS] = new(0xB08A50, 0xDDC08A, 0xFFF4DC, "Paw"),
        [SkinType.EGYPT] = new(0xB07A28, 0xF0C858, 0xFFF6D0, "Sun"),
        [SkinType.DUSTRAGE] = new(0x8A6A4A, 0xE0903A, 0xFFE8C0, "Cog"),
        [SkinType.SWAT] = new(0x3A4A60, 0x9AC0E8, 0xF4FAFF, "Splinter"),
        [SkinType.AZTECS] = new(0x1E7A6A, 0xF0B040, 0xFFF4D0, "Feather"),
        [SkinType.WINTER] = new(0x4A94C8, 0xBFE6FF, 0xFFFFFF, "Snowflake"),
        [SkinType.ALIENS] = new(0x3A9A4A, 0xA0F070, 0xF0FFE0, "Star"),
    };

    /// <summary>
    /// Lets the table use plain RGB numbers. They must pass through Palette.Rgb, because SKColor's
    /// own conversion from uint reads the top byte as alpha: 0xE2541C would have alpha 0 and be
    /// invisible.
    /// </summary>
    private ExplosionKit(uint rim, uint fire, uint core, string piece) : this(Palette.Rgb(rim), Palette.Rgb(fire), Palette.Rgb(core), piece) { }

    /// <summary>
    /// A skin without an entry gives null from the lookup and so gets DEFAULT; the result is never
    /// null.
    /// </summary>
    public static ExplosionKit Of(SkinType skin) => KITS.GetValueOrDefault(skin) ?? DEFAULT;
}
