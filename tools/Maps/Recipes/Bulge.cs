/*
 * Builds a map that is drawn in sheet units instead of degrees, because it sets no Projection and
 * the default is PLAN. Sectors makes the territory names of the seven regions, and the recipe uses
 * them again: Fill lays down one landmass, Share divides it among the sectors, and River cuts
 * between whole regions. Static fields are initialised from top to bottom, so the regions must
 * stay above Recipe, which reads their Territories.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>A forest without a sea. Rivers separate the outer regions, so that all ways over land lead through the middle.</summary>
public static class Bulge
{
    /// <summary>
    /// The count has to agree with the names written out in Rows, here W_SECTOR_1 to W_SECTOR_6.
    /// River takes this array and follows a new count by itself, but Rows doesn't.
    /// </summary>
    private static readonly Continent WEST = new("WEST", "#4F6FAE", Sectors("W", 6));
    private static readonly Continent EAST = new("EAST", "#B97A45", Sectors("E", 6));
    private static readonly Continent NORTH_WEST = new("NORTH_WEST", "#4F7D86", Sectors("NW", 8));
    private static readonly Continent NORTH_EAST = new("NORTH_EAST", "#A05A9C", Sectors("NE", 8));
    private static readonly Continent SOUTH = new("SOUTH", "#5D9460", Sectors("S", 6));
    private static readonly Continent SOUTH_EAST = new("SOUTH_EAST", "#D3A13D", Sectors("SE", 8));
    private static readonly Continent CENTER = new("CENTER", "#C2553F", Sectors("C", 4));

    /// <summary>
    /// Numbers start at 1, so "C" with 4 gives C_SECTOR_1 to C_SECTOR_4.
    /// </summary>
    private static string[] Sectors(string direction, int count) => [.. Enumerable.Range(1, count).Select(number => $"{direction}_SECTOR_{number}")];

    // Makes the map narrower towards the west, like the bulge in the front line.
    private static Point Salient(Point point) => (point.X, (point.Y - 590) * (0.72 + 0.28 * Math.Sin(point.X / 1900 * 1.9)));

    /// <summary>
    /// Ids follow the order of Continents: NW_SECTOR_1 is 1, W_SECTOR_1 is 17 after two regions of
    /// eight, and SE_SECTOR_8 is 46. The boxes in Rows meet at their edges, for example at y 440
    /// and 780, so a moved edge has to move in both neighbours. The four rivers part six pairs of
    /// regions, and Routes holds one crossing for each pair, such as W_SECTOR_3 to C_SECTOR_1. Each
    /// creek starts outside the outline of Fill and ends inside it, so that it opens to the sea.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "BATTLE_OF_THE_BULGE",
        Title = "Bulge",
        Width = 1900,
        Height = 1180,
        Bend = 15,
        BendLength = 80,
        Smoothing = 4,
        Continents = [NORTH_WEST, NORTH_EAST, WEST, CENTER, EAST, SOUTH, SOUTH_EAST],
        Paint =
        [
            Fill("C_SECTOR_1", (250, 130), (470, 50), (760, 70), (950, 150), (1130, 70), (1420, 45), (1640, 120), (1780, 270), (1770, 430),
                (1850, 600), (1800, 790),
                (1710, 880), (1720, 1010), (1500, 1120), (1240, 1090), (1010, 1130), (900, 1060), (720, 1120), (400, 1110), (190, 1000), (170, 830),
                    (60, 650), (80, 440), (180, 340)),
            Share(3,
            [
                .. Rows((100, 80), (900, 440), "NW_SECTOR_1 NW_SECTOR_2 NW_SECTOR_3 NW_SECTOR_4", "NW_SECTOR_5 NW_SECTOR_6 NW_SECTOR_7 NW_SECTOR_8"),
                .. Rows((900, 80), (1820, 440), "NE_SECTOR_1 NE_SECTOR_2 NE_SECTOR_3 NE_SECTOR_4", "NE_SECTOR_5 NE_SECTOR_6 NE_SECTOR_7 NE_SECTOR_8"),
                .. Rows((80, 440), (680, 780), "W_SECTOR_1 W_SECTOR_2 W_SECTOR_3", "W_SECTOR_4 W_SECTOR_5 W_SECTOR_6"),
                .. Rows((680, 440), (1180, 780), "C_SECTOR_1 C_SECTOR_2", "C_SECTOR_3 C_SECTOR_4"),
                .. Rows((1180, 440), (1840, 780), "E_SECTOR_1 E_SECTOR_2 E_SECTOR_3", "E_SECTOR_4 E_SECTOR_5 E_SECTOR_6"),
                .. Rows((100, 780), (860, 1120), "S_SECTOR_1 S_SECTOR_2 S_SECTOR_3", "S_SECTOR_4 S_SECTOR_5 S_SECTOR_6"),
                .. Rows((860, 780), (1840, 1120), "SE_SECTOR_1 SE_SECTOR_2 SE_SECTOR_3 SE_SECTOR_4",
                    "SE_SECTOR_5 SE_SECTOR_6 SE_SECTOR_7 SE_SECTOR_8"),
            ]),
            Fray(72, 75),
            River(34, WEST.Territories, [.. CENTER.Territories, .. SOUTH.Territories]),
            River(34, EAST.Territories, [.. CENTER.Territories, .. SOUTH_EAST.Territories]),
            River(34, NORTH_WEST.Territories, NORTH_EAST.Territories),
            River(34, SOUTH.Territories, SOUTH_EAST.Territories),
        ],
        Retouch =
        [
            Creek(46, (500, 30), (490, 200)), Creek(44, (1390, 20), (1370, 200)), Creek(40, (1780, 250), (1620, 255)),
            Creek(42, (170, 270), (320, 255)),
            Creek(44, (30, 610), (200, 605)), Creek(42, (1880, 610), (1720, 615)), Creek(44, (400, 1140), (420, 980)),
            Creek(44, (1340, 1130), (1330, 980)), Creek(38, (1740, 950), (1600, 945)),
        ],
        Warp = point => Salient(point).Wave(0, 55, 1500, 0.1).Wave(90, 60, 1000, 0.2).Wave(35, 26, 480).Wave(130, 20, 370, 0.4)
            .Wave(75, 7, 140).Wave(170, 6, 115),
        Routes = [new("W_SECTOR_3", "C_SECTOR_1"), new("W_SECTOR_5", "S_SECTOR_2"), new("E_SECTOR_1", "C_SECTOR_2"), new("E_SECTOR_5", "SE_SECTOR_3"),
            new("NW_SECTOR_4", "NE_SECTOR_1"), new("S_SECTOR_6", "SE_SECTOR_5")],
    };
}
