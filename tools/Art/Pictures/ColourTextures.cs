/*
 * Pairs sprite names with a cloth pattern and its colours, and turns the table into square
 * textures. All() does no drawing: it hands out sprites whose callbacks paint later, when they are
 * given a canvas. A callback first runs the row's pattern and then lays the grain on top. The
 * patterns, the grain and the size come in through the static import of ClothPatterns.
 */
using SkiaSharp;
using static EmberAndOath.Art.ClothPatterns;

namespace EmberAndOath.Art;

/// <summary>The cloths of the special colours that players give their land. The game itself engraves the plain ones.</summary>
public static class ColourTextures
{
    /// <summary>
    /// Motif(...) runs while this table is built and returns the pattern that paints later, whereas
    /// Stripes or Checks are handed over as they are. The colours reach the pattern by position, so
    /// swapping two of them changes the cloth; a row carries two or three.
    /// </summary>
    private static readonly (string Name, ClothPattern Pattern, string[] Colours)[] cloths =
    [
        ("SPECIAL_1", Motif("round-star"), ["#2E4A94", "#E8E4D8"]),
        ("SPECIAL_2", Stripes, ["#C8392E", "#F0D9A8"]),
        ("SPECIAL_3", Checks, ["#585860", "#3E3E46"]),
        ("SPECIAL_4", Camouflage, ["#93A53C", "#6B7F22", "#D2D08A"]),
        ("SPECIAL_5", Camouflage, ["#35451C", "#6B5A34", "#161D0F"]),
        ("SPECIAL_6", Camouflage, ["#A46C52", "#C99B6B", "#6E4636"]),
        ("CHRISTMAS", Motif("snowflake-1"), ["#D01818", "#FFF3E6"]),
        ("ITALY", Stripes, ["#2E8B4A", "#F4F0E4", "#C8393A"]),
        ("USA", StarsAndStripes, ["#2E4A94", "#F4F0E4", "#B8323A"]),
        ("UK", Crosses, ["#24387A", "#F4F0E4", "#C81432"]),
        ("SOVIET", Motif("wheat"), ["#AA0E0E", "#F0C23C"]),
        ("DESERT", Camouflage, ["#DBB271", "#C0935A", "#A67B48"]),
        ("DARK_CAMO", Camouflage, ["#646464", "#3F4347", "#2B2E31"]),
        ("JAPAN", Waves, ["#9B3A2E", "#F1E4D0"]),
        ("BRAZIL", Motif("rhombus"), ["#FFD200", "#2E9E4A"]),
        ("SOCCER", Hexagons, ["#464646", "#F0EEE6"]),
        ("JURASSIC", Motif("monstera-leaf"), ["#4C5F3D", "#8FAE5A"]),
        ("HALLOWEEN", Motif("pumpkin-lantern"), ["#7439B6", "#F08A24"]),
        ("RETRO", Bricks, ["#689012", "#A8C83C"]),
        ("TURKEY", Motif("crescent"), ["#E30A17", "#FFF3E6"]),
        ("VOIDHELM", Hexagons, ["#5B76CB", "#2B3166"]),
        ("STEAMPUNK", Motif("gears"), ["#5F3F36", "#C08A4A"]),
        ("ROMAN", Motif("laurels"), ["#A55118", "#E8C35A"]),
        ("EASTER", Motif("easter-egg"), ["#F29033", "#FFE3F0"]),
        ("MAFIA", Pinstripes, ["#787878", "#D8D4CC"]),
        ("PIRATES", Motif("skull-crossed-bones"), ["#2B2622", "#EDE3CC"]),
        ("ORCS", Motif("orc-head"), ["#7C6446", "#9BC53D"]),
        ("HUMANS", Motif("checked-shield"), ["#3F5F86", "#EAD9A0"]),
        ("ALIENS", Motif("alien-stare"), ["#D94B46", "#5CE07A"]),
        ("TOYS", Bricks, ["#60ECA0", "#F7D23E", "#F06A5A"]),
        ("US_ARMY", Camouflage, ["#C3D5DF", "#8FA3AE", "#6E7F88"]),
        ("COUNTRYBALL", Balls, ["#28B6FE", "#FFF8E6"]),
        ("FRENCH_IMPERIAL_ARMY", Motif("fleur-de-lys"), ["#BAA37E", "#2F4A8C"]),
        ("SAMURAI", Motif("samurai-helmet"), ["#781A2C", "#D8A04A"]),
        ("MEDIEVAL", HeraldicChecks, ["#B2530F", "#E8C35A"]),
        ("SAVANNA_ANIMALS", Spots, ["#BAA37E", "#5A4028"]),
        ("EGYPT", Motif("eye-of-horus"), ["#D8A754", "#2B6F86"]),
        ("DUSTRAGE", Motif("tire-tracks"), ["#646464", "#B5652E"]),
        ("SWAT", Checks, ["#1C2942", "#DDE2E6"]),
        ("AZTECS", Motif("aztec-calendar-sun"), ["#003E77", "#3FC0A0"]),
        ("WINTER", Motif("snowflake-2"), ["#9BCFF5", "#FFFFFF"]),
    ];

    public static IEnumerable<Sprite> All() => cloths.Select(cloth => new Sprite(cloth.Name, SIZE, SIZE, canvas =>
    {
        // Parsing happens on drawing, so a malformed colour string throws here and not when the
        // table is built or All() is called.
        cloth.Pattern(canvas, [.. cloth.Colours.Select(SKColor.Parse)]);
        // The grain goes last so that it lies over the finished cloth; drawn first, it would be
        // under the pattern.
        DrawGrain(canvas);
    }));
}
