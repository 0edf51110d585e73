/*
 * Describes a cut-down world of eight territories, made from World's regions and paint steps,
 * whose ids match those of the full map. Program reads its finished definition to make the demo
 * matches.
 */
namespace EmberAndOath.Maps;

/// <summary>The small map on which cards and skins show what they do. Germany, in its middle, touches everybody around it.</summary>
public static class Preview
{
    /// <summary>
    /// The continent ids are set by hand because counting would give 1, 2 and 3 instead of 1, 3 and
    /// 6. Territory ids need no such help, as IdsOf looks them up in World.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "PREVIEW",
        Title = "Preview",
        IdsOf = World.Recipe,
        Objectives = 0,
        Width = 1000,
        Height = 740,
        Projection = Projection.GALL,
        Frame = new(-24, 9.5, 69, 73),
        Swellings = [new((11, 50), 0.5, 130)],
        Continents =
        [
            World.EUROPE with { Territories = ["SCANDINAVIA", "SPAIN", "RUSSIA", "ITALY", "BRITAIN", "GERMANY"], Id = 1 },
            World.ASIA with { Territories = ["ARABIA"], Id = 3 },
            World.AFRICA with { Territories = ["ALGERIA"], Id = 6 },
        ],
        Paint =
        [
            .. World.EURASIA, World.NO_ARCTIC_ISLANDS,
            Step.Land("ALGERIA", "Algeria", "Morocco", "W. Sahara", "Tunisia", "Mauritania", "Mali").Within(new Box(-18.5, 14, 12, 38)),
        ],
        Retouch = World.STRAITS,
        Routes =
        [
            new("BRITAIN", "SCANDINAVIA"), new("BRITAIN", "GERMANY"), new("BRITAIN", "SPAIN"), new("SCANDINAVIA", "GERMANY"),
            new("SPAIN", "ALGERIA"), new("ITALY", "ALGERIA"),
        ],
    };
}
