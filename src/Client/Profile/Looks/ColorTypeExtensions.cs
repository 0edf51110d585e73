using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What a player's colour looks like on land and on chips.</summary>
public static class ColorTypeExtensions
{
    private static readonly Kept<ColorType, SKImage?> CLOTHS = new(60, type => type.IsPremium()
        ? Pictures.Read(Resources.PathOf($"Colors/{type}.png"))
        : LandCloth.Weave(PlayerPaint.Of(type)));

    /// <summary>Made for one special look; the others are plain, and sold to nobody.</summary>
    public static bool IsPremium(this ColorType type) => type >= ColorType.SPECIAL_1;

    public static SKColor GetColor(this ColorType type) => IsKnown(type) ? PlayerPaint.Of(type).Base : throw Unhandled(type);

    /// <summary>Special colours are often too dull for a small thing.</summary>
    public static SKColor GetChipColor(this ColorType type)
    {
        SKColor color = type.GetColor();
        if (!type.IsPremium() || type is ColorType.US_ARMY or ColorType.MEDIEVAL)
            return color;

        color.ToHsv(out float hue, out float saturation, out float value);
        return SKColor.FromHsv(hue, MathF.Min(saturation * 1.3f, 100), MathF.Min(value * 1.4f, 100));
    }

    /// <summary>Text on it must be dark.</summary>
    public static bool IsLight(this ColorType type) => type is ColorType.LIGHT_GRAY or ColorType.DESERT or ColorType.BRAZIL or ColorType.US_ARMY;

    /// <summary>The cloth that land wears. It repeats without a seam.</summary>
    public static SKImage? GetTexture2D(this ColorType type) => CLOTHS[type];

    /// <summary>How often the cloth repeats along one unit of the map.</summary>
    public static float GetTexture2DTiling(this ColorType type) => type switch
    {
        ColorType.PIRATES or ColorType.FRENCH_IMPERIAL_ARMY or ColorType.SAMURAI or ColorType.SAVANNA_ANIMALS => 0.004f,
        ColorType.MEDIEVAL or ColorType.EGYPT or ColorType.DUSTRAGE or ColorType.SWAT => 0.006f,
        ColorType.ORCS or ColorType.ALIENS => 0.007f,
        ColorType.TOYS or ColorType.US_ARMY or ColorType.AZTECS or ColorType.WINTER => 0.0075f,
        ColorType.HUMANS => 0.0085f,
        _ => 0.01f,
    };

    private static bool IsKnown(ColorType type) => type is >= ColorType.NEUTRAL and <= ColorType.WINTER;

    private static ArgumentException Unhandled(ColorType type) => new($"Unhandled color {type}");
}
