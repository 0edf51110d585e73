namespace EmberAndOath.Maps;

/// <summary>Territories that reward whoever holds them all.</summary>
/// <param name="Name">The key of its name in the language tables.</param>
/// <param name="Colour">Its colour on the picture beside the recipe; in a match players bring their own.</param>
public sealed record Continent(string Name, string Colour, params string[] Territories)
{
    /// <summary>Only set if other files use the id. Otherwise continents are numbered from 1.</summary>
    public int Id { get; init; }
}

/// <summary>A way over the sea. It takes a short crossing, unless the recipe leads it through another place.</summary>
public sealed record Route(string From, string To, Point? Through = null);

/// <summary>All that one map is made from. Lengths are map units, areas square ones.</summary>
public sealed class Recipe
{
    /// <summary>The map's id and the name of its file.</summary>
    public required string Name { get; init; }
    public required string Title { get; init; }
    public required int Width { get; init; }
    public required int Height { get; init; }

    public required Continent[] Continents { get; init; }
    public required Step[] Paint { get; init; }

    /// <summary>Painted after the coasts are rounded, which closes every strait.</summary>
    public Step[] Retouch { get; init; } = [];
    public Route[] Routes { get; init; } = [];

    /// <summary>Moves every point of the finished lines; see <see cref="Maps.Warp"/>.</summary>
    public Func<Point, Point>? Warp { get; init; }

    /// <summary>Where troops stand if the middle of their territory is in a country of another name, or too near to others.</summary>
    public Dictionary<string, Point> TroopsAt { get; init; } = [];

    /// <summary>Territories with a shorter border don't count as neighbours, because players could hardly see it.</summary>
    public double ShortestBorder { get; init; } = 14;

    /// <summary>How many secret missions to look for; 0 for a map that is always played to the end.</summary>
    public int Objectives { get; init; } = 8;

    /// <summary>The only mission is to take everything.</summary>
    public bool IsLesson { get; init; }

    public Projection Projection { get; init; } = Projection.PLAN;

    /// <summary>The part of the earth that the sheet shows.</summary>
    public Box Frame { get; init; }

    /// <summary>The longitude at which the earth is cut open.</summary>
    public double Seam { get; init; } = -180;
    public Squeeze[] Squeezes { get; init; } = [];
    public Swelling[] Swellings { get; init; } = [];
    public string Atlas { get; init; } = "countries-50m";

    public double CellsPerUnit { get; init; } = 2.5;
    public double Bend { get; init; } = 5;
    public double BendLength { get; init; } = 38;
    public double Smoothing { get; init; } = 5;
    public double LandBias { get; init; } = 1.05;
    public double SmallestIsland { get; init; } = 230;
    public double SmallestLake { get; init; } = 450;

    /// <summary>How far lines are rounded after tracing.</summary>
    public double LineSoftness { get; init; } = 2.2;

    /// <summary>True for a map of blocks, whose corners aren't rounded.</summary>
    public bool Blocks { get; init; }

    /// <summary>Another map whose territory ids this one keeps. New territories are counted on from there.</summary>
    public Recipe? IdsOf { get; init; }

    public IEnumerable<string> Territories => Continents.SelectMany(continent => continent.Territories);

    public int IdOf(string territory)
    {
        string[] known = IdsOf == null ? [] : [.. IdsOf.Territories];
        int index = Array.IndexOf([.. known.Union(Territories)], territory);
        return index >= 0 ? index + 1 : throw new KeyNotFoundException($"{Title} has no territory {territory}.");
    }

    public int IdOf(Continent continent) => continent.Id > 0 ? continent.Id : Array.IndexOf(Continents, continent) + 1;
}
