using SkiaSharp;
using static EmberAndOath.Rules.ColorType;

namespace EmberAndOath.Client;

/// <summary>
/// What players' colours look like on land, on chips and on screens. A colour that only a newer version knows looks like NEUTRAL.
/// </summary>
public static class ColorTypeExtensions
{
    /// <param name="Tiling">How often the cloth repeats along one unit of the map.</param>
    /// <param name="ChipTiling">How often it repeats across a chip.</param>
    /// <param name="Density">How many of its pixels fill one unit of a screen.</param>
    private sealed record Weave(float Tiling = 0.01f, float ChipTiling = 1, float Density = 0.5f);

    private static readonly Weave USUAL = new();

    private static readonly Dictionary<ColorType, Weave> WEAVES = new()
    {
        [RETRO] = new(Density: 0.3f),
        [MAFIA] = new(Density: 1),
        [PIRATES] = new(0.004f),
        [ORCS] = new(0.007f),
        [HUMANS] = new(0.0085f),
        [ALIENS] = new(0.007f),
        [TOYS] = new(0.0075f),
        [US_ARMY] = new(0.0075f),
        [FRENCH_IMPERIAL_ARMY] = new(0.004f),
        [SAMURAI] = new(0.004f),
        [MEDIEVAL] = new(0.006f),
        [SAVANNA_ANIMALS] = new(0.004f, ChipTiling: 0.5f),
        [EGYPT] = new(0.006f),
        [DUSTRAGE] = new(0.006f),
        [SWAT] = new(0.006f, ChipTiling: 0.5f),
        [AZTECS] = new(0.0075f, ChipTiling: 0.5f, Density: 0.7f),
        [WINTER] = new(0.0075f),
    };

    /// <summary>On their textures, the number of a chip couldn't be read.</summary>
    private static readonly HashSet<ColorType> TOO_BUSY_FOR_CHIPS =
    [
        SPECIAL_2, SPECIAL_4, SPECIAL_5, SPECIAL_6, ITALY, USA, UK, SOVIET, DESERT, JAPAN, BRAZIL, SOCCER, JURASSIC, HALLOWEEN, TURKEY,
        VOIDHELM, STEAMPUNK, EASTER, MAFIA,
    ];

    private static readonly Cache<ColorType, Sprite?> CLOTHS = new(60, MakeCloth);

    /// <summary>In the form #FF8000.</summary>
    public static string GetHexColor(SKColorF color) => $"#{ToByte(color.Red):X2}{ToByte(color.Green):X2}{ToByte(color.Blue):X2}";

    extension(ColorType type)
    {
        public SKColor GetColor() => PlayerPaint.Of(type).Base;

        /// <summary>The colour at full brightness, for things that must be noticed at once.</summary>
        public SKColor GetVibrantColor() => type == DARK_CAMO ? type.GetColor() : Shift(type.GetColor(), (saturation, _) => (saturation + 0.2f, 1));

        /// <summary>Most premium colours are made brighter, because they are too dull for something as small as a chip.</summary>
        public SKColor GetChipColor() => !type.IsPremium() || type is US_ARMY or MEDIEVAL
            ? type.GetColor()
            : Shift(type.GetColor(), (saturation, value) => (saturation * 1.3f, value * 1.4f));

        /// <summary>True when text on the colour must be dark.</summary>
        public bool IsLight() => type is LIGHT_GRAY or DESERT or BRAZIL or US_ARMY;

        /// <summary>The texture of the player's land. It can be tiled without a seam.</summary>
        public SKImage? GetTexture2D() => type.GetSprite()?.Image;

        /// <summary>The same texture for screens.</summary>
        public Sprite? GetSprite() => CLOTHS[type];

        /// <summary>How often the texture repeats along one unit of the map.</summary>
        public float GetTexture2DTiling() => WEAVES.GetValueOrDefault(type, USUAL).Tiling;

        public bool SupportsChipTexture() => !TOO_BUSY_FOR_CHIPS.Contains(type);

        /// <summary>How often the texture repeats across a chip.</summary>
        public float GetChipTiling() => WEAVES.GetValueOrDefault(type, USUAL).ChipTiling;

        /// <summary>How many pixels of the texture fill one unit of a screen.</summary>
        public float GetPixelPerUnitMultiplierForUI() => WEAVES.GetValueOrDefault(type, USUAL).Density;

        public ImageKind GetImageType() => type.IsPremium() ? ImageKind.TILED : ImageKind.SIMPLE;

        /// <summary>True for colours that are sold and have a texture of their own. The others are plain.</summary>
        public bool IsPremium() => type is >= SPECIAL_1 and <= WINTER;

        public bool IsPurchasableWithVirtualCurrency() => type.IsPremium();

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find($"COLOR_{type}");
    }

    private static Sprite? MakeCloth(ColorType type)
    {
        SKImage? cloth = type.IsPremium()
            ? Pictures.Read(Resources.PathOf($"Colors/{type}.png"))
            : LandCloth.Weave(PlayerPaint.Of(type));
        return cloth is null ? null : new Sprite(type.ToString(), cloth);
    }

    // Saturation and value may exceed their range. Only the resulting red, green and blue are limited.
    private static SKColor Shift(SKColor color, Func<float, float, (float Saturation, float Value)> change)
    {
        color.ToHsv(out float hue, out float saturation, out float value);
        (saturation, value) = change(saturation / 100, value / 100);
        return (SKColor)new SKColorF(Channel(5), Channel(3), Channel(1)).Clamp();

        float Channel(float start)
        {
            float sixth = (start + hue / 60) % 6;
            return value - value * saturation * Math.Clamp(Math.Min(sixth, 4 - sixth), 0, 1);
        }
    }

    private static int ToByte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255, MidpointRounding.ToEven);
}
