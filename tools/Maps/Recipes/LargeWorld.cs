/*
 * Extends the recipe of World instead of repeating it: regions, paint steps, straits and most
 * routes are taken over, and the additions follow them. IdsOf keeps World's territory ids, so both
 * maps agree on the territories they share.
 */
using static EmberAndOath.Maps.Step;

namespace EmberAndOath.Maps;

/// <summary>The world with six more territories, in the south and far out at sea.</summary>
public static class LargeWorld
{
    /// <summary>
    /// A copy, so World's own record stays as it is; name, colour and id carry over.
    /// </summary>
    private static readonly Continent SOUTH_AMERICA = World.SOUTH_AMERICA with { Territories = [.. World.SOUTH_AMERICA.Territories, "COLOMBIA",
        "MALVINAS"] };
    private static readonly Continent NORTH_AMERICA = World.NORTH_AMERICA with { Territories = [.. World.NORTH_AMERICA.Territories, "HAWAII"] };
    private static readonly Continent AFRICA = World.AFRICA with { Territories = [.. World.AFRICA.Territories, "NIGERIA", "ANGOLA", "MOZAMBIQUE"] };

    /// <summary>
    /// New ids follow World's last in the order of Continents: COLOMBIA, MALVINAS, HAWAII, NIGERIA,
    /// ANGOLA, MOZAMBIQUE. Their Land steps come after World's, to take ground from its larger
    /// territories. Routes that start at MADAGASCAR are dropped, and one to MOZAMBIQUE takes their
    /// place.
    /// </summary>
    public static readonly Recipe Recipe = new()
    {
        Name = "LARGE_WORLD",
        Title = "Large world",
        IdsOf = World.Recipe,
        Width = 2000,
        Height = 1200,
        Projection = Projection.GALL,
        Frame = World.FRAME,
        Seam = -169,
        Swellings = [.. World.SWELLINGS, new((20, -5), 0.25, 130), new((-62, -8), 0.2, 110), new((-68, 5), 0.3, 60)],
        LandBias = 1.06,
        ShortestBorder = 12,
        Continents = [World.EUROPE, World.OCEANIA, World.ASIA, SOUTH_AMERICA, NORTH_AMERICA, AFRICA],
        Paint =
        [
            .. World.EURASIA, .. World.SOUTH_SEAS, .. World.AMERICAS, .. World.AFRICAN_LANDS,
            Land("COLOMBIA", "Colombia", "Ecuador"),
            Isle("MALVINAS", 56, (-59, -51.6)), Isle("HAWAII", 58, (-156, 20)),
            Land("NIGERIA", "Nigeria", "Niger", "Chad", "Benin", "Togo", "Ghana", "Burkina Faso"),
            Land("ANGOLA", "Angola", "Zambia", "Namibia"),
            Land("MOZAMBIQUE", "Mozambique", "Malawi", "Zimbabwe", "Tanzania"),
        ],
        Retouch = World.STRAITS,
        Routes =
        [
            .. World.Recipe.Routes.Where(route => route.From != "MADAGASCAR"), new("MADAGASCAR", "MOZAMBIQUE", new(44.5, -10.5)),
            new("MALVINAS", "ARGENTINA"), new("MALVINAS", "SOUTH_AFRICA"), new("HAWAII", "WEST_USA"), new("HAWAII", "ALASKA"), new("HAWAII", "JAPAN"),
        ],
    };
}
