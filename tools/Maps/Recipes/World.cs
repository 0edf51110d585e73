/*
 * Holds the geography that the map recipes share, and the recipe of the full world built from it.
 * Continents say which territories belong together, Step arrays turn countries of the atlas into
 * those territories, and Recipe combines both by name, so a territory must be spelt alike
 * everywhere. Steps work in order: a later one takes over land that an earlier one painted. Points
 * are longitude and latitude in degrees, and a Box runs west, south, east, north. Tutorial and
 * Versus reuse these fields, so a change here reaches their maps too.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>The world with 42 territories. The tutorial and the training matches use its ids.</summary>
public static class World
{
    /// <summary>
    /// Versus declares a EUROPE without ICELAND, so a new colour or name here must be repeated
    /// there.
    /// </summary>
    public static readonly Continent EUROPE = new("EUROPE", "#4F6FAE", "SCANDINAVIA", "SPAIN", "RUSSIA", "ITALY", "BRITAIN", "GERMANY", "ICELAND");
    public static readonly Continent OCEANIA = new("OCEANIA", "#A05A9C", "WEST_AUSTRALIA", "EAST_AUSTRALIA", "NEW_GUINEA", "INDONESIA");
    /// <summary>
    /// Its steps stand in EURASIA beside Europe's, because one atlas country, Russia, is split
    /// between RUSSIA in EUROPE and five territories here.
    /// </summary>
    public static readonly Continent ASIA = new("ASIA", "#5D9460", "CHINA", "INDIA", "ARABIA", "URAL", "KAMCHATKA", "SIBERIA",
        "AFGHANISTAN", "MONGOLIA", "IRKUTSK", "YAKUTSK", "JAPAN", "INDOCHINA");
    public static readonly Continent SOUTH_AMERICA = new("SOUTH_AMERICA", "#C2553F", "ARGENTINA", "BRAZIL", "PERU", "VENEZUELA");
    public static readonly Continent NORTH_AMERICA = new("NORTH_AMERICA", "#D3A13D", "GREENLAND", "ALASKA", "MEXICO", "EAST_USA", "WEST_USA",
        "ONTARIO", "QUEBEC", "ALBERTA", "YUKON");
    /// <summary>
    /// Versus uses this very object against six European territories, so a seventh here would tip
    /// the duel.
    /// </summary>
    public static readonly Continent AFRICA = new("AFRICA", "#B97A45", "CONGO", "SOUTH_AFRICA", "MADAGASCAR", "ALGERIA", "EGYPT", "ETHIOPIA");

    /// <summary>
    /// East goes past 180 so that the far end of Siberia stays joined to Asia. The seam of Recipe,
    /// -169, is the same meridian as 191, so the frame reaches 2 degrees beyond it on either side:
    /// -171 and 193.
    /// </summary>
    public static readonly Box FRAME = new(-171, -57.5, 193, 84.2);

    /// <summary>Enlarges crowded places, and shrinks the empty north.</summary>
    public static readonly Swelling[] SWELLINGS =
    [
        new((11, 50), 1.05, 150), new((-42, 74), -0.38, 130), new((118, 0), 0.55, 85), new((140, 37), 0.6, 60), new((-88, 16), 0.45, 75),
        new((134, -25), 0.25, 90), new((-18.6, 65), 0.9, 32), new((166, 65), -0.15, 80), new((-3, 54), 0.35, 45), new((142, -10), 0.75, 50),
    ];

    /// <summary>
    /// Russia first goes to SIBERIA as a whole, then polygons carve the other territories out of
    /// it, and what none of them covers stays SIBERIA. China likewise comes before the northern
    /// strip that MONGOLIA takes. Neighbouring polygons repeat their common corners, such as (58,
    /// 51) in RUSSIA and URAL, so move a corner in both. The box around SPAIN keeps out French
    /// Guiana, which AMERICAS gives to VENEZUELA.
    /// </summary>
    public static readonly Step[] EURASIA =
    [
        Land("SIBERIA", "Russia"),
        Land("RUSSIA", "Russia").Within((15, 40), (51, 40), (51, 50), (58, 51), (60, 60), (66, 68), (66, 73), (60, 85), (15, 85)),
        Land("URAL", "Russia").Within((51, 40), (51, 50), (58, 51), (60, 60), (66, 68), (66, 73), (72, 76), (80, 72), (80, 60), (82, 48), (70, 45)),
        Land("YAKUTSK", "Russia").Within((112, 85), (108, 72), (112, 62), (118, 59), (133, 60), (143, 62), (150, 66), (152, 80)),
        Land("IRKUTSK", "Russia").Within((93, 45), (94, 56), (100, 60), (112, 62), (118, 59), (122, 56), (121, 45)),
        Land("KAMCHATKA", "Russia").Within((121, 45), (122, 56), (118, 59), (133, 60), (143, 62), (150, 66), (152, 80), (195, 80), (195, 40),
            (125, 40)),
        Land("RUSSIA", "Ukraine", "Belarus", "Moldova", "Lithuania", "Latvia", "Estonia", "Georgia", "Armenia", "Azerbaijan"),
        Land("SCANDINAVIA", "Norway", "Sweden", "Finland", "Åland").Within(new Box(0, 54, 33, 72)),
        Land("SPAIN", "Spain", "Portugal", "France", "Andorra", "Monaco").Within(new Box(-10, 35.5, 10, 52)),
        Land("ITALY", "Italy", "Slovenia", "Croatia", "Bosnia and Herz.", "Serbia", "Montenegro", "Kosovo", "Albania", "Macedonia",
            "Greece", "Bulgaria", "Romania", "San Marino", "Vatican"),
        Land("BRITAIN", "United Kingdom", "Ireland", "Isle of Man").Within(new Box(-12, 49, 3, 61.5)),
        Land("GERMANY", "Germany", "Denmark", "Netherlands", "Belgium", "Luxembourg", "Switzerland", "Liechtenstein", "Austria",
            "Czechia", "Slovakia", "Poland", "Hungary").Within(new Box(2, 45, 26, 58)),
        Land("ICELAND", "Iceland"),
        Land("CHINA", "China", "Taiwan", "Hong Kong", "Macao"),
        Land("MONGOLIA", "China").Within((96, 44), (97, 41), (104, 40.5), (110, 40), (115, 41), (120, 39.5), (125, 38), (136, 40), (136, 55),
            (96, 55)),
        Land("MONGOLIA", "Mongolia", "North Korea", "South Korea"),
        Land("INDIA", "India", "Pakistan", "Nepal", "Bhutan", "Bangladesh", "Sri Lanka", "Siachen Glacier").Within(new Box(60, 5, 98, 38)),
        Land("ARABIA", "Saudi Arabia", "Yemen", "Oman", "United Arab Emirates", "Qatar", "Bahrain", "Kuwait", "Iraq", "Iran", "Syria",
            "Jordan", "Israel", "Palestine", "Lebanon", "Turkey", "Cyprus", "N. Cyprus"),
        Land("AFGHANISTAN", "Afghanistan", "Kazakhstan", "Uzbekistan", "Turkmenistan", "Kyrgyzstan", "Tajikistan"),
        Land("JAPAN", "Japan"),
        Land("INDOCHINA", "Myanmar", "Thailand", "Laos", "Cambodia", "Vietnam"),
        Land("INDOCHINA", "Malaysia").Within(new Box(99, 0, 105, 8)),
    ];

    /// <summary>For maps that end where these islands would be cut in two.</summary>
    public static readonly Step NO_ARCTIC_ISLANDS = Fill(SEA, (48, 70.6), (62, 70.6), (72, 74), (72, 79), (48, 79));

    /// <summary>
    /// Narrow steps follow wide ones: Australia is all EAST_AUSTRALIA until the box west of 134
    /// turns WEST_AUSTRALIA, so Perth at 116 changes hands and Sydney at 151 doesn't. NEW_GUINEA
    /// takes its Indonesian half the same way. Malaysia's mainland is painted in EURASIA, its part
    /// of Borneo here.
    /// </summary>
    public static readonly Step[] SOUTH_SEAS =
    [
        Land("EAST_AUSTRALIA", "Australia").Within(new Box(110, -45, 155, -9)),
        Land("WEST_AUSTRALIA", "Australia").Within(new Box(110, -40, 134, -9)),
        Land("EAST_AUSTRALIA", "New Zealand").Within(new Box(160, -50, 180, -30)),
        Land("INDONESIA", "Indonesia", "Brunei", "Timor-Leste", "Philippines"),
        Land("INDONESIA", "Malaysia").Within(new Box(108, -1, 120, 8)),
        Land("NEW_GUINEA", "Papua New Guinea", "Solomon Is."),
        Land("NEW_GUINEA", "Indonesia").Within(new Box(130.3, -10, 142, 1)),
    ];

    /// <summary>
    /// Canada starts as YUKON, and the United States between 24 and 50 degrees north as EAST_USA,
    /// before later steps cut pieces off. ALBERTA's step for the United States must follow ALASKA,
    /// whose box also covers that southern strip of coast. Islands outside the boxes, such as
    /// Hawaii and the Galápagos, get no territory.
    /// </summary>
    public static readonly Step[] AMERICAS =
    [
        Land("ARGENTINA", "Argentina", "Chile", "Uruguay", "Paraguay", "Falkland Is.").Within(new Box(-77, -57, -50, -17)),
        Land("BRAZIL", "Brazil"),
        Land("PERU", "Peru", "Bolivia"),
        Land("VENEZUELA", "Venezuela", "Colombia", "Ecuador", "Guyana", "Suriname").Within(new Box(-82, -6, -50, 13)),
        Land("VENEZUELA", "France").Within(new Box(-55, 1, -50, 7)),
        Land("GREENLAND", "Greenland"),
        Land("EAST_USA", "United States of America").Within(new Box(-126, 24, -66, 50)),
        Land("WEST_USA", "United States of America").Within((-126, 50), (-126, 24), (-103, 24), (-103, 31.5), (-97, 37), (-97, 43), (-97.5, 50)),
        Land("ALASKA", "United States of America").Within(new Box(-170, 53, -129, 72)),
        Land("MEXICO", "Mexico", "Guatemala", "Belize", "Honduras", "El Salvador", "Nicaragua", "Costa Rica", "Panama", "Cuba",
            "Haiti", "Dominican Rep.", "Jamaica"),
        Land("YUKON", "Canada"),
        Land("ALBERTA", "Canada").Within((-142, 46), (-142, 63.5), (-131, 62), (-122, 60), (-103, 60), (-103, 46)),
        Land("ALBERTA", "United States of America").Within(new Box(-140, 54, -129, 61)),
        Land("ONTARIO", "Canada").Within((-103, 46), (-103, 60), (-103, 66), (-80, 66), (-79.5, 51), (-79.5, 46), (-76, 45.5), (-74, 44.5),
            (-84, 40)),
        Land("ONTARIO", "Canada").Within((-91, 74.3), (-90.5, 71), (-85.5, 69.9), (-79.5, 69.2), (-79, 62.8),
            (-72, 62.4), (-60, 61), (-60, 70), (-76, 74.3)),
        Land("QUEBEC", "Canada").Within((-79.3, 63.5), (-79.5, 46), (-76, 45.5), (-74, 43), (-50, 43), (-50, 61), (-66, 63.5)),
    ];

    /// <summary>
    /// No country appears twice here, so unlike in the other arrays the order of the steps doesn't
    /// matter. Names such as "W. Sahara" are spelt as world-atlas spells them.
    /// </summary>
    public static readonly Step[] AFRICAN_LANDS =
    [
        Land("CONGO", "Dem. Rep. Congo", "Congo", "Gabon", "Eq. Guinea", "Cameroon", "Central African Rep."),
        Land("SOUTH_AFRICA", "South Africa", "Lesotho", "eSwatini", "Namibia", "Botswana", "Zimbabwe", "Mozambique", "Zambia", "Malawi",
            "Angola").Within(new Box(10, -36, 42, -4)),
        Land("MADAGASCAR", "Madagascar"),
        Land("ALGERIA", "Algeria", "Morocco", "W. Sahara", "Tunisia", "Mauritania", "Mali", "Niger", "Nigeria", "Senegal", "Gambia", "Guinea",
            "Guinea-Bissau", "Sierra Leone", "Liberia", "Côte d'Ivoire", "Ghana", "Togo", "Benin", "Burkina Faso", "Chad").Within(new Box(-18.5, 3,
                25, 38)),
        Land("EGYPT", "Egypt", "Libya"),
        Land("ETHIOPIA", "Sudan", "S. Sudan", "Ethiopia", "Eritrea", "Djibouti", "Somalia", "Somaliland", "Kenya", "Uganda", "Tanzania",
            "Rwanda", "Burundi"),
    ];

    /// <summary>
    /// Retouches narrow places after the countries are assigned. Several of these waters part
    /// territories that Recipe joins again by a route, such as Gibraltar between SPAIN and ALGERIA,
    /// or the Strait of Malacca between INDOCHINA and INDONESIA. The MONGOLIA line bridges the
    /// short gap between Kazakhstan and Mongolia.
    /// </summary>
    public static readonly Step[] STRAITS =
    [
        Line("INDOCHINA", 11, (99.4, 12.5), (99.1, 9.5), (100.4, 6)),
        Line("MONGOLIA", 13, (86.8, 49.3), (90, 48.6)),
        Strait(14, (-3, 49.6), (1.4, 51), (2.6, 51.8)),
        Strait(14, (-7, 35.95), (-4.5, 35.95)),
        Strait(12, (42.5, 13.6), (43.4, 12.4), (45, 12)),
        Strait(14, (10.7, 57.6), (11.4, 56.6), (12.7, 55.6), (12.9, 54.9), (14, 54.9)),
        Strait(13, (95, 6), (98, 4.2), (101, 2.3), (103.6, 0.7), (105, 1)),
        Strait(11, (55, 26.5), (57, 26), (58, 25)),
        Strait(13, (128.7, 33.8), (130, 35), (131, 36)),
        Strait(12, (-80, 62.8), (-72, 62.4), (-65, 61)),
        Strait(15, (-74, 77.8), (-67, 80.3), (-60, 82.3)),
        Strait(9, (-91, 71), (-85.5, 69.9), (-79.5, 69.2)),
        Strait(8, (141.5, 45.7), (142.5, 46)),
        Strait(12, (142, -10.2), (143, -9.8)),
        Strait(8, (-91, 47.2), (-87.5, 47.9), (-84.8, 46.9), (-82.6, 45.2), (-82, 43.6)),
    ];

    /// <summary>
    /// SPAIN also takes in Portugal and France, and ITALY reaches as far as Romania. These points
    /// lie in the country that gives the territory its name, which the middle of the whole area
    /// might not.
    /// </summary>
    public static readonly Dictionary<string, Point> NAMESAKES = new() { ["SPAIN"] = (-3.7, 40.6), ["ITALY"] = (12.3, 43) };

    /// <summary>
    /// Keep this below the other fields: static fields are initialised from top to bottom, and
    /// spreading an array that is still null would throw. It sets no IdsOf, because it is the
    /// recipe that Tutorial and Versus refer to for theirs.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "CLASSIC_WORLD",
        Title = "World",
        Width = 2000,
        Height = 1200,
        Projection = Projection.GALL,
        Frame = FRAME,
        Seam = -169,
        Swellings = SWELLINGS,
        LandBias = 1.06,
        ShortestBorder = 12,
        Continents = [EUROPE, OCEANIA, ASIA, SOUTH_AMERICA, NORTH_AMERICA, AFRICA],
        Paint = [.. EURASIA, .. SOUTH_SEAS, .. AMERICAS, .. AFRICAN_LANDS],
        Retouch = STRAITS,
        TroopsAt = NAMESAKES,
        Routes =
        [
            new("GREENLAND", "ICELAND"), new("GREENLAND", "YUKON"), new("GREENLAND", "QUEBEC"), new("GREENLAND", "ONTARIO"),
            new("ICELAND", "BRITAIN"), new("ICELAND", "SCANDINAVIA"), new("BRITAIN", "SCANDINAVIA"), new("BRITAIN", "GERMANY"),
            new("BRITAIN", "SPAIN", new(-5, 49.4)), new("SCANDINAVIA", "GERMANY"), new("ALASKA", "KAMCHATKA"), new("SPAIN", "ALGERIA"),
            new("ITALY", "EGYPT"), new("ITALY", "ALGERIA"), new("BRAZIL", "ALGERIA"), new("ARABIA", "ETHIOPIA"),
            new("JAPAN", "KAMCHATKA"), new("JAPAN", "MONGOLIA"), new("INDOCHINA", "INDONESIA"), new("INDONESIA", "NEW_GUINEA"),
            new("INDONESIA", "WEST_AUSTRALIA"), new("NEW_GUINEA", "EAST_AUSTRALIA", new(147, -13)), new("NEW_GUINEA", "WEST_AUSTRALIA", new(135, -9)),
            new("MADAGASCAR", "SOUTH_AFRICA"), new("MADAGASCAR", "ETHIOPIA"),
        ],
    };
}
