/*
 * Describes a map that is cut from the countries of an atlas, with places given as longitude and
 * latitude. Each Land step gives one or more countries to a territory, and Within limits the step
 * to a box or an outline. Several steps claim the same ground, and the later one is meant to keep
 * it, so the order of Paint is part of the borders. Retouch then opens straits, and Routes joins
 * territories across the water. Every territory in Paint and Routes has to be spelled as in
 * Continents, because Recipe.IdOf throws for a name it doesn't find.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>Europe and the lands around its southern sea.</summary>
public static class Europe
{
    /// <summary>
    /// Box takes west, south, east and north. WESTERN_RUSSIA first claims a wide box, and the other
    /// steps carve from it: 40 east, 65 north ends up in NORTHERN_RUSSIA. In the same way CROATIA
    /// takes the whole of Austria before GERMANY gets the part west of 13.2, and MOROCCO comes
    /// before the piece south of 27.7 that goes to MAURITANIA. Some boxes keep far possessions off
    /// the map: the Canary Islands, near 28 north, lie below the 35.5 at which SPAIN starts. Ids
    /// count through Continents, from BRITAIN as 1 to TURKMENISTAN as 30, so new names in the
    /// middle shift those after them.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "EUROPEAN_THEATER",
        Title = "Europe",
        Width = 2000,
        Height = 1250,
        Projection = Projection.GALL,
        Frame = new(-20, 11, 69, 73),
        Swellings = [new((14, 48), 0.4, 250), new((45, 42), 0.5, 70), new((48, 22), -0.18, 170), new((-2, 24), -0.12, 170)],
        Continents =
        [
            new("WESTERN_EUROPE", "#4F6FAE", "BRITAIN", "FRANCE", "SPAIN", "GERMANY", "ITALY"),
            new("CENTRAL_EUROPE", "#A05A9C", "POLAND", "CROATIA", "GREECE", "BULGARIA", "UKRAINE", "BELARUS"),
            new("NORTHERN_EURASIA", "#5D9460", "SCANDINAVIA", "FINLAND", "NORTHERN_RUSSIA", "WESTERN_RUSSIA", "EASTERN_RUSSIA", "SOUTHERN_RUSSIA"),
            new("AFRICA", "#D3A13D", "MOROCCO", "MAURITANIA", "ALGERIA", "TUNISIA", "LIBYA", "EGYPT"),
            new("ASIA", "#C2553F", "TURKEY", "ISRAEL", "IRAQ", "SAUDI_ARABIA", "IRAN", "AZERBAIJAN", "TURKMENISTAN"),
        ],
        Paint =
        [
            // In the east, the map ends at the Urals.
            Land("WESTERN_RUSSIA", "Russia").Within(new Box(20, 40, 46, 72)),
            Land("NORTHERN_RUSSIA", "Russia").Within((29, 61), (45, 60), (59, 60.5), (60.5, 64), (65, 67.5), (64, 69.5), (60, 70.4), (29, 70.4)),
            Land("EASTERN_RUSSIA", "Russia").Within((45, 50), (61, 49), (61.5, 53), (59, 56), (59.5, 60.5), (45, 60.5)),
            Land("SOUTHERN_RUSSIA", "Russia").Within((36, 41), (50, 41), (50, 49), (46, 52.5), (36, 51.5)),
            Land("TURKMENISTAN", "Turkmenistan", "Uzbekistan", "Kazakhstan").Within((45, 34), (66, 34), (66, 38), (62, 42), (61, 46), (62.5, 52),
                (45, 52)),
            Land("SCANDINAVIA", "Norway", "Sweden", "Denmark", "Åland").Within(new Box(0, 54, 32, 72)),
            Land("FINLAND", "Finland"),
            Land("BRITAIN", "United Kingdom", "Ireland", "Isle of Man").Within(new Box(-12, 49, 3, 61.5)),
            Land("FRANCE", "France", "Belgium", "Luxembourg", "Switzerland", "Monaco").Within(new Box(-6, 41, 11, 52)),
            Land("SPAIN", "Spain", "Portugal", "Andorra").Within(new Box(-10, 35.5, 5, 45)),
            Land("GERMANY", "Germany", "Netherlands", "Liechtenstein", "Czechia").Within(new Box(2, 45, 26, 58)),
            Land("ITALY", "Italy", "San Marino", "Vatican", "Malta"),
            Land("POLAND", "Poland", "Slovakia", "Lithuania"),
            Land("POLAND", "Russia").Within(new Box(19, 54, 23, 55.5)),
            Land("BELARUS", "Belarus", "Latvia", "Estonia"),
            Land("UKRAINE", "Ukraine", "Moldova"),
            Land("UKRAINE", "Russia").Within(new Box(32.2, 44, 36.6, 46.3)),
            Land("CROATIA", "Austria", "Hungary", "Slovenia", "Croatia", "Bosnia and Herz.", "Serbia", "Montenegro", "Kosovo"),
            Land("GERMANY", "Austria").Within(new Box(9, 46, 13.2, 49)),
            Land("GREECE", "Greece", "Albania", "Macedonia"),
            Land("BULGARIA", "Bulgaria", "Romania"),
            Land("TURKEY", "Turkey"),
            Land("AZERBAIJAN", "Azerbaijan", "Armenia", "Georgia"),
            Land("ISRAEL", "Israel", "Palestine", "Lebanon", "Syria", "Jordan"),
            Land("IRAQ", "Iraq", "Kuwait"),
            Land("SAUDI_ARABIA", "Saudi Arabia", "Yemen", "Oman", "United Arab Emirates", "Qatar"),
            Land("IRAN", "Iran"),
            Land("MOROCCO", "Morocco"),
            Land("MAURITANIA", "Mauritania", "W. Sahara", "Senegal", "Gambia"),
            Land("MAURITANIA", "Morocco").Within(new Box(-18, 20, -8, 27.7)),
            Land("ALGERIA", "Algeria"),
            Land("TUNISIA", "Tunisia"),
            Land("LIBYA", "Libya"),
            Land("EGYPT", "Egypt"),
        ],
        Retouch =
        [
            Strait(16, (-3, 49.6), (1.4, 51), (2.6, 51.8)),
            Strait(16, (-7, 35.95), (-4.5, 35.95)),
            Strait(16, (10.7, 57.6), (11.4, 56.6), (12.7, 55.6), (12.9, 54.9), (14, 54.9)),
        ],
        Routes =
        [
            new("BRITAIN", "FRANCE"), new("BRITAIN", "SCANDINAVIA"), new("BRITAIN", "GERMANY"), new("SPAIN", "MOROCCO"),
            new("ITALY", "TUNISIA", new(11.7, 37.4)), new("GREECE", "EGYPT"), new("FRANCE", "ALGERIA"), new("SCANDINAVIA", "POLAND"), new("ITALY",
                "GREECE"),
        ],
    };
}
