namespace EmberAndOath.Client;

/// <summary>The sorting orders of everything on the map. They count within each <see cref="SortingLayer"/>.</summary>
public static class MapOrder
{
    // Below the chips, mostly in SortingLayer.OVERLAY
    public const int RELIEF = 0, BORDERS = 10, COAST = 11, ROUTES = 14, PICTURES = 20, MARKS = 30, FIRELIGHT = 100;

    // In SortingLayer.DEFAULT
    public const int FIGURES = 10, ARROWS = 15, CHIPS = 20, NAMES = 21, SHORT_ARROWS = 22, VEIL = 26, PLAYED_ARROWS = 27, ARROW_TROOPS = 31;
    public const int EXPLOSIONS = 40, NUMBERS = 55, TAGS = 60;
}
