/*
 * Describes a town map in sheet units, built from four separate pieces of land: the west bank, two
 * islands and the east bank. Paint fills each outline with one territory, and a Share limited to
 * the same outline then divides it, so no bank takes ground from another. Fray and River follow
 * once all territories exist. Retouch adds the small shapes that rounding the coasts would
 * swallow, and Warp bends the finished lines, so every coordinate here is one from before the
 * bend. The districts and outlines must stand above Recipe, which reads them while static fields
 * are initialised in the order of the text.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>A town along a river: three crowded districts in the west, hills in the east, and two islands that decide who crosses.
/// A gorge keeps the southern district apart.</summary>
public static class Stalingrad
{
    /// <summary>
    /// The order of names sets the ids, 1 to 12 here, while the place on the map comes from Rows. A
    /// renamed territory has to change in both, and in Retouch and Routes if it is used there.
    /// </summary>
    private static readonly Continent WORKERS = new("WORKERS_DISTRICT", "#C2553F", "TRACTOR_FACTORY", "NORTH_STALINGRAD", "RED_OCTOBER",
        "MOLOTOV_TERMINAL", "WORKERS_HOUSING_I", "WORKERS_HOUSING_II",
        "WORKERS_HOUSING_III", "MENDELEEV_HILL", "STEFFOP_PASS", "CHEKHOV", "TALLOB_WINDMILL", "VOROSHILOV_DISTRICT_COURT");
    /// <summary>
    /// Its Territories, ids 13 to 24, also form one side of the River that cuts the gorge.
    /// </summary>
    private static readonly Continent MARKET = new("MARKET_DISTRICT", "#D3A13D", "CENTRAL_MARKET", "SMALL_MARKET", "WEST_AVENUE",
        "WEST_AVENUE_MANSION", "MENDELEYEVA_STREET", "PAVLOVS_HOUSE",
        "POLICE_STATION", "TOLSTOY_SQUARE", "PASHI_STREET", "YORSH_ALLEY", "WEST_BANK", "PEOPLES_HARBOR");
    /// <summary>
    /// CENTER is a territory like the others, and also the name with which Fill first covers the
    /// whole west bank.
    /// </summary>
    private static readonly Continent PLAZA = new("PLAZA_DISTRICT", "#4F6FAE", "LENINS_PLAZA", "STALIN_SQUARE", "GOGOL_BOULEVARD_PARK",
        "GOGOL_BOULEVARD_BUILDING", "AAGAARD_CIRCLE",
        "PETER_THE_GREAT_STATUE", "COMMUNIST_PARTY_CENTER", "HOLY_CHURCH", "KARSKAYA_STREET", "VOLGA_HOSPITAL", "SISSEC_CROSS", "CENTER");
    /// <summary>
    /// The two islands are divided by single points instead of Rows, as their outlines are too
    /// slanted for a grid.
    /// </summary>
    private static readonly Continent OSTROV = new("OSTROV_ISLAND", "#A05A9C", "VOLGA_RIVER_NORTH_PORT", "VEZET", "ZUL_CORNER", "YURI_BRIDGE");
    private static readonly Continent VOLGA = new("VOLGA_ISLAND", "#4D9AA0", "VOLGA_VIEWS", "TEDIN_SEAVIEW", "RASPUTIN_POINT", "LITTLE_SPIROT",
        "VOLGA_RIVER_SOUTH_PORT");
    private static readonly Continent HILLS = new("EASTERN_HILLS", "#5D9460", "EAST_BANK", "TUMAK_HILL", "KALASHNIKOV_POINT", "SOUL_CEMENTARY",
        "ARMY_CEMENTARY", "SOVIET_PARK", "BLININ_SOUTH",
        "PANOVEG_ACRE", "STANITSA_SCHOOL", "LOWER_SOUTH_VEFUSK", "VLADIMIRA_PARK");

    /// <summary>
    /// The bank reaches furthest east at x 1150. The Rows boxes are a little wider or narrower than
    /// the land, which does no harm, since Within cuts the Share off at this outline.
    /// </summary>
    private static readonly Point[] WEST_SIDE = [(60, 130), (190, 70), (420, 50), (640, 75), (880, 45), (1010, 110), (1080, 240), (1075, 350),
        (1140, 470), (1150, 600), (1085, 720), (1090, 830),
        (1010, 930), (1020, 1060), (930, 1130), (700, 1105), (480, 1140), (230, 1110), (110, 1030), (110, 880), (50, 740), (70, 560), (40, 380),
            (80, 250)];
    /// <summary>
    /// Leaves roughly 110 units of water to the west bank and 80 to 100 to the east bank. Moving a
    /// shore closer risks that the rounding of the coasts joins the two.
    /// </summary>
    private static readonly Point[] NORTH_ISLAND = [(1190, 100), (1270, 50), (1400, 60), (1470, 150), (1465, 290), (1500, 400), (1430, 500),
        (1340, 530), (1260, 470), (1240, 330), (1180, 220)];
    private static readonly Point[] SOUTH_ISLAND = [(1330, 620), (1440, 600), (1510, 690), (1500, 850), (1440, 940), (1450, 1060), (1350, 1140),
        (1190, 1130), (1100, 1060), (1150, 950), (1200, 860), (1250, 720)];
    /// <summary>
    /// Holds eleven territories in five rows, of which only the middle one has three.
    /// </summary>
    private static readonly Point[] EAST_SIDE = [(1540, 70), (1700, 45), (1870, 80), (1950, 230), (1920, 420), (1960, 620), (1930, 820), (1950, 1000),
        (1860, 1130), (1650, 1110), (1500, 1140), (1520, 1000),
        (1590, 880), (1610, 700), (1580, 540), (1600, 390), (1560, 240)];

    /// <summary>
    /// The three western boxes of Rows stack at y 410 and 760, and the gorge runs along the lower
    /// seam. Three routes cross it between facing cells: the second, fourth and sixth columns, such
    /// as YORSH_ALLEY to GOGOL_BOULEVARD_PARK. Each island has two routes to the west and two to
    /// the east, and none joins the banks directly or one island to the other, so whoever crosses
    /// the river must hold an island. The piers start on land and end 41 to 55 units beyond the
    /// outline, and each carries the name of the territory it belongs to.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "STALINGRAD",
        Title = "Stalingrad",
        Width = 2000,
        Height = 1180,
        Bend = 3,
        BendLength = 60,
        Smoothing = 5,
        LineSoftness = 1.5,
        Continents = [WORKERS, MARKET, PLAZA, OSTROV, VOLGA, HILLS],
        Paint =
        [
            Fill("CENTER", WEST_SIDE), Fill("VEZET", NORTH_ISLAND), Fill("VOLGA_VIEWS", SOUTH_ISLAND), Fill("EAST_BANK", EAST_SIDE),
            Share(4,
            [
                .. Rows((60, 50), (1090, 410), "MENDELEEV_HILL TALLOB_WINDMILL WORKERS_HOUSING_I WORKERS_HOUSING_II TRACTOR_FACTORY NORTH_STALINGRAD",
                    "STEFFOP_PASS VOROSHILOV_DISTRICT_COURT WORKERS_HOUSING_III CHEKHOV MOLOTOV_TERMINAL RED_OCTOBER"),
                .. Rows((60, 410), (1140, 760), "WEST_AVENUE WEST_AVENUE_MANSION SMALL_MARKET TOLSTOY_SQUARE POLICE_STATION PEOPLES_HARBOR",
                    "MENDELEYEVA_STREET YORSH_ALLEY CENTRAL_MARKET PASHI_STREET PAVLOVS_HOUSE WEST_BANK"),
                .. Rows((60, 760), (1030, 1140),
                    "LENINS_PLAZA GOGOL_BOULEVARD_PARK STALIN_SQUARE GOGOL_BOULEVARD_BUILDING VOLGA_HOSPITAL COMMUNIST_PARTY_CENTER",
                    "KARSKAYA_STREET SISSEC_CROSS AAGAARD_CIRCLE CENTER PETER_THE_GREAT_STATUE HOLY_CHURCH"),
            ]).Within(WEST_SIDE),
            Share(4, ("VOLGA_RIVER_NORTH_PORT", 1260, 130), ("VEZET", 1400, 160), ("YURI_BRIDGE", 1300, 330), ("ZUL_CORNER",
                1400, 400)).Within(NORTH_ISLAND),
            Share(4, ("VOLGA_VIEWS", 1390, 660), ("TEDIN_SEAVIEW", 1300, 830), ("RASPUTIN_POINT", 1430, 850), ("LITTLE_SPIROT", 1200, 1060),
                ("VOLGA_RIVER_SOUTH_PORT", 1340, 1050)).Within(SOUTH_ISLAND),
            Share(4, Rows((1560, 50), (1940, 1140), "KALASHNIKOV_POINT VLADIMIRA_PARK", "SOVIET_PARK TUMAK_HILL",
                "EAST_BANK STANITSA_SCHOOL SOUL_CEMENTARY", "BLININ_SOUTH ARMY_CEMENTARY", "LOWER_SOUTH_VEFUSK PANOVEG_ACRE")).Within(EAST_SIDE),
            Fray(46, 70),
            River(30, MARKET.Territories, PLAZA.Territories),
        ],
        Retouch =
        [
            // Ravines come down from the steppe, and backwaters reach into the east bank.
            Creek(40, (30, 235), (150, 240)), Creek(36, (20, 590), (150, 585)), Creek(38, (80, 960), (190, 945)),
            Creek(36, (400, 30), (400, 150)), Creek(34, (730, 40), (735, 160)), Creek(36, (405, 1160), (410, 1030)),
            Creek(34, (735, 1140), (735, 1020)),
            Creek(40, (1970, 300), (1830, 290)), Creek(40, (1970, 900), (1820, 920)), Creek(34, (1540, 290), (1680, 265)),
            // The piers of the harbour, and a sandbank.
            Line("PEOPLES_HARBOR", 13, (1090, 520), (1185, 515)), Line("PEOPLES_HARBOR", 13, (1090, 552), (1200, 547)),
            Line("WEST_BANK", 13, (1080, 620), (1180, 625)), Line("RED_OCTOBER", 13, (1020, 290), (1125, 285)),
            Line("VOLGA_VIEWS", 22, (1275, 585), (1245, 625), (1225, 670)),
        ],
        // The town lies along a great bend of the river.
        Warp = point => point.Wave(90, 95, 1750, 0.55).Wave(0, 62, 1900, 0.15).Wave(40, 24, 620).Wave(125, 18, 470, 0.3).Wave(80, 5, 170),
        Routes =
        [
            new("YORSH_ALLEY", "GOGOL_BOULEVARD_PARK"), new("PASHI_STREET", "GOGOL_BOULEVARD_BUILDING"), new("WEST_BANK", "COMMUNIST_PARTY_CENTER"),
            new("NORTH_STALINGRAD", "VOLGA_RIVER_NORTH_PORT"), new("PEOPLES_HARBOR", "YURI_BRIDGE"), new("VEZET",
                "KALASHNIKOV_POINT"),
            new("ZUL_CORNER", "SOVIET_PARK"), new("WEST_BANK", "TEDIN_SEAVIEW"), new("COMMUNIST_PARTY_CENTER", "LITTLE_SPIROT"), new("RASPUTIN_POINT",
                "EAST_BANK"),
            new("VOLGA_RIVER_SOUTH_PORT", "LOWER_SOUTH_VEFUSK"),
        ],
    };
}
