/*
 * Describes the duel map purely as data, built from World's paint, straits and AFRICA, with ids
 * from World.Recipe.
 */
namespace EmberAndOath.Maps;

/// <summary>A duel over the Mediterranean: six territories on each side, and three ways across.</summary>
public static class Versus
{
    /// <summary>
    /// World's EUROPE has ICELAND as a seventh territory and would upset six against six, hence the
    /// separate EUROPE here. NO_ARCTIC_ISLANDS has to follow EURASIA, since it puts sea over land
    /// that EURASIA paints.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "VERSUS",
        Title = "Versus",
        IdsOf = World.Recipe,
        Objectives = 0,
        Width = 1400,
        Height = 1000,
        Projection = Projection.GALL,
        Frame = new(-40, -37, 78, 75),
        Swellings = [new((12, 50), 0.5, 190)],
        Continents =
        [
            new("EUROPE", "#4F6FAE", "SCANDINAVIA", "SPAIN", "RUSSIA", "ITALY", "BRITAIN", "GERMANY"),
            World.AFRICA,
        ],
        Paint = [.. World.EURASIA, World.NO_ARCTIC_ISLANDS, .. World.AFRICAN_LANDS],
        Retouch = World.STRAITS,
        TroopsAt = World.NAMESAKES,
        Routes =
        [
            new("BRITAIN", "SCANDINAVIA"), new("BRITAIN", "GERMANY"), new("BRITAIN", "SPAIN"), new("SCANDINAVIA", "GERMANY"),
            new("SPAIN", "ALGERIA"), new("ITALY", "EGYPT"), new("ITALY", "ALGERIA"), new("MADAGASCAR", "SOUTH_AFRICA"), new("MADAGASCAR", "ETHIOPIA"),
        ],
    };
}
