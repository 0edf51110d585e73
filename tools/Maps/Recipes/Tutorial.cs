/*
 * Describes the tutorial map purely as data: it cuts nine territories out of the paint that World
 * shares, groups them into two continents of its own and takes the ids from World.Recipe.
 */
namespace EmberAndOath.Maps;

/// <summary>Nine territories for the first lesson, whose steps name them and both continents by id.</summary>
public static class Tutorial
{
    /// <summary>
    /// EAST and WEST have no namesake among the continents of World, so both carry an explicit Id
    /// here.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "TUTORIAL",
        Title = "Tutorial",
        IdsOf = World.Recipe,
        IsLesson = true,
        Width = 1400,
        Height = 800,
        Projection = Projection.GALL,
        Frame = new(-78, -45, 160, 41),
        Squeezes = [new(-33, -19, 0.5), new(53, 93, 0.45)],
        Swellings = [new((118, 0), 0.5, 80)],
        Continents =
        [
            new("EAST", "#A05A9C", "WEST_AUSTRALIA", "EAST_AUSTRALIA", "INDONESIA") { Id = 5 },
            new("WEST", "#B97A45", "BRAZIL", "CONGO", "SOUTH_AFRICA", "ALGERIA", "EGYPT", "ETHIOPIA") { Id = 6 },
        ],
        Paint = [.. World.SOUTH_SEAS, .. World.AMERICAS, .. World.AFRICAN_LANDS],
        Retouch = World.STRAITS,
        Routes = [new("BRAZIL", "ALGERIA"), new("ETHIOPIA", "INDONESIA"), new("WEST_AUSTRALIA", "INDONESIA"), new("SOUTH_AFRICA", "WEST_AUSTRALIA")],
    };
}
