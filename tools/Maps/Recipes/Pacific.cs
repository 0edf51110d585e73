/*
 * Describes a map that runs eastwards from Asia to America without a break at the date line. Seam
 * cuts the earth at 20 east, so longitudes here go on past 180, and a western one is written with
 * 360 added: Hawaii, at 156 west, is 204. Land steps take the coasts from the atlas, Isle steps
 * place the small islands by hand, and Routes ties the two together. An island has no neighbour by
 * land, so its routes are its only links, and each one here has at least two. A place with a
 * negative longitude would lie outside Frame, which spans 72 to 316.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>The great ocean: coasts all around, and small islands as stepping stones between them.</summary>
public static class Pacific
{
    /// <summary>
    /// Broad claims come first and narrower ones take ground from them. CENTRAL_CHINA gets all of
    /// China before EAST_CHINA and TIBET cut off its sides, and EAST_AUSTRALIA and EAST_USA cover
    /// their whole country until the western halves follow. SUMATRA's box reaches 116 east and thus
    /// into the island of Borneo, which the next step takes from 108.5 on. ALBERTA gets the
    /// southern strip of Alaska in the same way. EAST_RUSSIA and KAMCHATKA share the corners from
    /// (150, 40) to (128, 73.9), so those have to be moved in both. Through leads two routes around
    /// land, for example THAILAND to SUMATRA by way of (97, 7).
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "PACIFIC_THEATER",
        Title = "Pacific",
        Width = 2000,
        Height = 1200,
        Projection = Projection.GALL,
        Frame = new(72, -56.5, 316, 76),
        Seam = 20,
        Squeezes = [new(208, 232, 0.45), new(236, 262, 0.7)],
        Swellings = [new((112, 8), 0.3, 130), new((135, 37), 0.4, 80), new((284, 2), 0.5, 110), new((98, 60), -0.2, 120)],
        SmallestIsland = 260,
        Continents =
        [
            new("ASIA", "#5D9460", "KAMCHATKA", "EAST_RUSSIA", "MONGOLIA", "KOREA", "JAPAN", "EAST_CHINA", "CENTRAL_CHINA", "TIBET", "THAILAND",
                "INDOCHINA"),
            new("OCEANIA", "#A05A9C", "SUMATRA", "BORNEO", "INDONESIA", "GUINEA", "WEST_AUSTRALIA", "EAST_AUSTRALIA", "NEW_ZEALAND"),
            new("PACIFIC_ISLANDS", "#4F6FAE", "MARIANAS", "WAKE", "MARSHALL", "MIDWAY", "HAWAII"),
            new("SOUTH_PACIFIC_ISLANDS", "#4D9AA0", "KIRIBATI", "POLYNESIA", "EASTER_ISLAND", "GALAPAGOS"),
            new("NORTH_AMERICA", "#D3A13D", "ALASKA", "YUKON", "ALBERTA", "WEST_USA", "EAST_USA", "MEXICO", "CENTRAL_AMERICA"),
            new("SOUTH_AMERICA", "#C2553F", "COLOMBIA", "ECUADOR", "PERU", "CHILE", "ARGENTINA", "VENEZUELA"),
        ],
        Paint =
        [
            Land("EAST_RUSSIA", "Russia").Within((100, 40), (150, 40), (150, 59), (144, 62), (128, 73.9), (112, 74.2), (106, 70), (109, 64),
                (104, 58), (97, 54)),
            Land("KAMCHATKA", "Russia").Within((150, 40), (150, 59), (144, 62), (128, 73.9), (195, 73.5), (195, 40)),
            Land("MONGOLIA", "Mongolia"),
            Land("CENTRAL_CHINA", "China"),
            Land("EAST_CHINA", "China").Within((111, 17), (111, 35), (116, 42), (117, 55), (138, 55), (138, 17)),
            Land("TIBET", "China").Within((70, 20), (98, 20), (99, 34), (94, 42), (88, 50), (70, 50)),
            Land("EAST_CHINA", "Taiwan"),
            Land("KOREA", "North Korea", "South Korea"),
            Land("JAPAN", "Japan"),
            Land("THAILAND", "Myanmar", "Thailand"),
            Land("THAILAND", "Malaysia").Within(new Box(99, 0, 105, 8)),
            Land("INDOCHINA", "Laos", "Cambodia", "Vietnam"),
            Land("SUMATRA", "Indonesia").Within(new Box(94, -9.5, 116, 7)),
            Land("BORNEO", "Indonesia", "Malaysia", "Brunei").Within(new Box(108.5, -4.6, 119.3, 8)),
            Land("INDONESIA", "Philippines"),
            Land("INDONESIA", "Indonesia").Within(new Box(118.5, -6.5, 129, 4)),
            Land("GUINEA", "Papua New Guinea", "Solomon Is."),
            Land("GUINEA", "Indonesia").Within(new Box(130.3, -10, 142, 1)),
            Land("EAST_AUSTRALIA", "Australia").Within(new Box(110, -45, 155, -9)),
            Land("WEST_AUSTRALIA", "Australia").Within(new Box(110, -40, 134, -9)),
            Land("NEW_ZEALAND", "New Zealand").Within(new Box(160, -50, 180, -30)),
            Isle("MARIANAS", 62, (145.5, 16)), Isle("WAKE", 60, (166, 19)), Isle("MARSHALL", 62, (171, 4)), Isle("MIDWAY", 60, (187, 31)),
            Isle("HAWAII", 70, (204, 19.5)), Isle("KIRIBATI", 64, (188, -6)), Isle("POLYNESIA", 68, (211, -18)), Isle("EASTER_ISLAND", 66,
                (250.5, -29)),
            Isle("GALAPAGOS", 62, (262, -4)),
            Land("ALASKA", "United States of America").Within(new Box(190, 53, 231, 72)),
            Land("YUKON", "Canada").Within((215, 60), (215, 71), (238, 71), (247, 69), (262, 69), (259, 64), (260, 60)),
            Land("ALBERTA", "Canada").Within((215, 45), (215, 60), (260, 60), (266, 56), (264, 45)),
            Land("ALBERTA", "United States of America").Within(new Box(220, 54, 231, 61)),
            Land("EAST_USA", "United States of America").Within(new Box(234, 24, 294, 50)),
            Land("WEST_USA", "United States of America").Within(new Box(234, 24, 257, 50)),
            Land("MEXICO", "Mexico"),
            Land("CENTRAL_AMERICA", "Guatemala", "Belize", "Honduras", "El Salvador", "Nicaragua", "Costa Rica", "Panama", "Cuba", "Haiti",
                "Dominican Rep.", "Jamaica"),
            Land("COLOMBIA", "Colombia"),
            Land("ECUADOR", "Ecuador"),
            Land("VENEZUELA", "Venezuela", "Guyana", "Suriname"),
            Land("PERU", "Peru", "Bolivia"),
            Land("CHILE", "Chile"),
            Land("ARGENTINA", "Argentina", "Uruguay", "Paraguay"),

            // Chile gets a part of Argentina, because it is too narrow for troops.
            Land("CHILE", "Argentina").Within(new Box(280, -57, 292.3, -17)),
        ],
        Routes =
        [
            new("KAMCHATKA", "ALASKA"), new("KAMCHATKA", "JAPAN"), new("JAPAN", "KOREA"), new("JAPAN", "MARIANAS"), new("JAPAN", "MIDWAY"),
            new("EAST_CHINA", "INDONESIA"), new("THAILAND", "SUMATRA", new(97, 7)), new("SUMATRA", "BORNEO"), new("INDOCHINA", "BORNEO"),
            new("BORNEO", "INDONESIA"), new("INDONESIA", "GUINEA"), new("INDONESIA", "MARIANAS"), new("SUMATRA", "WEST_AUSTRALIA"),
            new("GUINEA", "EAST_AUSTRALIA", new(149, -13.5)), new("GUINEA", "MARSHALL"),
            new("EAST_AUSTRALIA", "NEW_ZEALAND"), new("NEW_ZEALAND", "KIRIBATI"),
            new("MARIANAS", "WAKE"), new("WAKE", "MIDWAY"), new("WAKE", "MARSHALL"), new("MIDWAY", "HAWAII"),
            new("MARSHALL", "HAWAII"), new("HAWAII", "WEST_USA"), new("KIRIBATI", "POLYNESIA"), new("POLYNESIA", "HAWAII"),
            new("POLYNESIA", "EASTER_ISLAND"), new("EASTER_ISLAND", "GALAPAGOS"), new("EASTER_ISLAND", "CHILE"), new("GALAPAGOS", "ECUADOR"),
                new("GALAPAGOS", "CENTRAL_AMERICA"),
        ],
    };
}
