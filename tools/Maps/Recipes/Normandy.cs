/*
 * Describes a map whose territories are mostly areas around towns, not countries. Two Land steps
 * first make a single landmass on each side of the water, and two Share steps then divide these
 * among named points in longitude and latitude. The same outline limits both the Land and the
 * Share of one shore, so a change to it affects the coast and the division together. The outlines
 * have to stay above Recipe, because static fields are initialised in the order of the text and
 * Recipe passes them to Within.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>Both shores of the Channel: many small territories and few ways over the water.</summary>
public static class Normandy
{
    /// <summary>
    /// Runs mostly through open water and crosses land only where the map should end, in the north.
    /// Its eastern corner reaches over the Strait of Dover: 1.85 east, 50.95 north, near Calais,
    /// lies in this outline and in CONTINENT too.
    /// </summary>
    private static readonly Point[] ENGLISH_SHORE = [(-4.8, 49.9), (-4.75, 50.6), (-4.4, 51.15), (-3.2, 51.35), (-2.7, 51.75), (-1.9, 51.65),
        (-1.2, 51.85), (-0.3, 51.7), (0.3, 51.7), (0.35, 51.47), (2, 51.55), (2, 50.6), (0, 50.3)];
    /// <summary>
    /// Its north-western edge passes between the shores, from 0.6 west, 50 north, over 1.2 east,
    /// 50.8 north, to 2 east, 51.8 north. Dover, at about 1.3 east, 51.1 north, stays outside.
    /// </summary>
    private static readonly Point[] CONTINENT = [(-6, 47.2), (-2.2, 47.35), (-1.4, 47.5), (-0.5, 47.35), (0.6, 47.6), (1.5, 47.45), (2.4, 47.8),
        (2.8, 48.3), (3.6, 48.6),
        (4.1, 49.1), (4.4, 49.6), (5.1, 49.5), (5.8, 49.7), (6.25, 50.2), (6, 50.7), (6.3, 51.3), (5.9, 51.8), (2, 51.8), (1.2, 50.8), (-0.6, 50),
            (-6, 49.1)];

    /// <summary>
    /// The Share of CONTINENT comes after the English one and so settles the French coast that lies
    /// in both outlines. READING and CAEN name the undivided land at first and appear again as
    /// points in Share, where they shrink to their own areas. Of the 65 territories, 15 are points
    /// in England and 48 on the continent; JERSEY and GUERNSEY are drawn as short lines. The box
    /// for PORTSMOUTH comes after the Share, so that the whole Isle of Wight belongs to it. Seven
    /// routes cross directly from England to the continent, and an eighth way leads over GUERNSEY.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "OPERATION_OVERLORD",
        Title = "Normandy",
        Width = 2000,
        Height = 1180,
        Projection = Projection.MERCATOR,
        Frame = new(-5.3, 47.2, 6.5, 51.95),
        Atlas = "countries-10m",
        Smoothing = 4.5,
        Bend = 6,
        BendLength = 45,
        ShortestBorder = 14,
        Continents =
        [
            new("BRITTANY", "#4F7D86", "BREST", "MORLAIX", "LANNION", "QUIMPER", "CARHAIX_PLOUGUER", "CONCARNEAU", "LORIENT", "PONTIVY", "VANNES",
                "ST_MALO", "RENNES"),
            new("SOUTHERN_NORMANDY", "#5D9460", "GRANVILLE", "SAINT_LO", "CHERBOURG_OCTEVILLE", "BAYEUX", "FOUGÈRES", "LAVAL", "CRAON", "LE_MANS",
                "ALENÇON", "JERSEY", "GUERNSEY"),
            new("NORTHERN_NORMANDY", "#D3A13D", "CAEN", "DEAUVILLE", "BRIONNE", "ÉVREUX", "LE_HAVRE", "ROUEN", "DIEPPE", "VERNON", "MANTES_LA_JOLIE",
                "VERSAILLES"),
            new("HAUTS_DE_FRANCE", "#C2553F", "AMIENS", "ARRAS", "SAINT_QUENTIN", "LAON", "LENS", "BOULOGNE_SUR_MER", "CALAIS", "DUNKIRK",
                "VALENCIENNES"),
            new("BELGIUM", "#A05A9C", "OSTEND", "KORTRIJK", "ANTWERP", "BRUSSELS", "MONS", "NAMUR", "ROCHEFORT", "MAASTRICHT", "EINDHOVEN"),
            new("SOUTH_WEST", "#4F6FAE", "PLYMOUTH", "SALCOMBE", "TORQUAY", "EXMOUTH", "OKEHAMPTON", "WEYMOUTH", "BATH"),
            new("SOUTH_EAST", "#B97A45", "SALISBURY", "SOUTHAMPTON", "PORTSMOUTH", "WORTHING", "BRIGHTON", "EASTBOURNE", "READING", "DOVER"),
        ],
        Paint =
        [
            Land("READING", "United Kingdom").Within(ENGLISH_SHORE),
            Land("CAEN", "France", "Belgium", "Netherlands", "Luxembourg", "Germany").Within(CONTINENT),
            Share(1,
                ("PLYMOUTH", -4.2, 50.45), ("SALCOMBE", -3.75, 50.25), ("TORQUAY", -3.6, 50.55), ("EXMOUTH", -3.2, 50.8), ("OKEHAMPTON", -4, 50.85),
                ("WEYMOUTH", -2.45, 50.75), ("BATH", -2.5, 51.4), ("SALISBURY", -1.7, 51.4), ("SOUTHAMPTON", -1.65, 50.85), ("PORTSMOUTH",
                    -1.05, 50.9),
                ("WORTHING", -0.5, 50.95), ("BRIGHTON", 0, 50.95), ("EASTBOURNE", 0.45, 50.95), ("READING", -0.35, 51.55), ("DOVER",
                    0.85, 51.4)).Within(ENGLISH_SHORE),
            Share(3,
                ("BREST", -4.4, 48.4), ("QUIMPER", -4.1, 47.95), ("MORLAIX", -3.85, 48.55), ("CONCARNEAU", -3.75, 47.95), ("LANNION", -3.2, 48.7),
                ("CARHAIX_PLOUGUER", -3.5, 48.25), ("LORIENT", -3.2, 47.85), ("PONTIVY", -2.8, 48.15), ("ST_MALO", -2.1, 48.5), ("RENNES", -1.75, 48),
                ("FOUGÈRES", -1.15, 48.4), ("LAVAL", -0.6, 48.05), ("GRANVILLE", -1.35, 48.8), ("SAINT_LO", -1.1, 49.05), ("CHERBOURG_OCTEVILLE",
                    -1.6, 49.55),
                ("CAEN", -0.35, 49), ("DEAUVILLE", 0.2, 49.2), ("ALENÇON", 0.05, 48.45), ("BRIONNE", 0.7, 49.1), ("ÉVREUX", 1.05, 48.8),
                ("MANTES_LA_JOLIE", 1.7, 48.95), ("LE_HAVRE", 0.3, 49.6), ("DIEPPE", 1.05, 49.85), ("ROUEN", 1.1, 49.45), ("ARRAS", 2.75, 50.2),
                ("AMIENS", 2.2, 49.9), ("VERNON", 1.7, 49.3), ("SAINT_QUENTIN", 3.3, 49.85), ("BOULOGNE_SUR_MER", 1.7, 50.5), ("LENS", 2.6, 50.55),
                ("VALENCIENNES", 3.4, 50.3), ("DUNKIRK", 2.5, 50.9), ("KORTRIJK", 3.3, 50.8), ("NAMUR", 4.8, 50.4), ("OSTEND", 3.1, 51.15),
                ("BRUSSELS", 4.3, 50.8), ("MAASTRICHT", 5.6, 50.8), ("ANTWERP", 4.4, 51.3), ("EINDHOVEN", 5.5, 51.4), ("CALAIS", 1.95, 50.85),
                ("MONS", 4, 50.4), ("ROCHEFORT", 5.3, 50), ("LAON", 3.5, 49.4), ("VERSAILLES", 2.1, 48.5), ("LE_MANS", 0.3, 47.9),
                ("BAYEUX", -0.75, 49.25), ("CRAON", -1, 47.7), ("VANNES", -2.5, 47.75)).Within(CONTINENT),
            Land("PORTSMOUTH", "United Kingdom").Within(new Box(-1.65, 50.5, -1, 50.78)),
            Line("JERSEY", 62, (-2.15, 49.15), (-2.05, 49.15)), Line("GUERNSEY", 58, (-2.75, 49.6), (-2.7, 49.6)),
        ],
        TroopsAt = new() { ["SAINT_LO"] = new(-1.23, 49.16), ["GRANVILLE"] = new(-1.14, 48.72) },   // room between them for a headquarters' sign
        Routes =
        [
            new("JERSEY", "GUERNSEY"), new("JERSEY", "GRANVILLE"), new("JERSEY", "ST_MALO"), new("GUERNSEY", "CHERBOURG_OCTEVILLE"), new("GUERNSEY",
                "WEYMOUTH"),
            new("PLYMOUTH", "MORLAIX"), new("PORTSMOUTH", "CHERBOURG_OCTEVILLE"), new("WORTHING", "BAYEUX"), new("BRIGHTON", "LE_HAVRE"),
            new("EASTBOURNE", "DIEPPE"), new("DOVER", "CALAIS"), new("DOVER", "OSTEND"),
        ],
    };
}
