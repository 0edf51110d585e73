using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The older deck's sizes in units of the canvas. A narrow window has smaller units, so it needs larger sizes.</summary>
/// <param name="Bar">The height of the bars above and below the cards.</param>
/// <param name="Above">The height that the cards leave free above them; <paramref name="Below"/> is that below them.</param>
public sealed record OldDeckMeasures(float Width, Vector2 Cell, Vector2 Spacing, float Bar, float Above, float Below, float Button)
{
    public const float WIDESCREEN_DECK_WIDTH = 606, IPAD_DECK_WIDTH = 826;

    private const int COLUMNS = 2;
    private const float CARD_SHARE = 0.955f;

    private static readonly OldDeckMeasures WIDE = new(
        WIDESCREEN_DECK_WIDTH, Cell: new(290, 332), Spacing: new(10, 10), Bar: 280, Above: 290, Below: 503, Button: 200);

    private static readonly OldDeckMeasures NARROW = new(
        IPAD_DECK_WIDTH, Cell: new(400, 464), Spacing: new(10, 16), Bar: 400, Above: 410, Below: 657, Button: 224);

    public static OldDeckMeasures ForThisScreen() => ScreenHelper.IsWideScreen() ? WIDE : NARROW;

    /// <summary>The cards don't scroll: where more than eight are held, or the window is low, they shrink.</summary>
    public (Place Place, float CardSize) PlaceSlot(int index, int count, float deckHeight)
    {
        int rows = (count + COLUMNS - 1) / COLUMNS;
        float room = deckHeight - Above - Below - (rows - 1) * Spacing.Y;
        Vector2 cell = Cell * Math.Clamp(room / rows / Cell.Y, 0.1f, 1), step = cell + Spacing;
        float left = (Width - COLUMNS * step.X + Spacing.X) / 2;
        Place place = Place.At(Spot.TOP_LEFT, left + index % COLUMNS * step.X, Above + index / COLUMNS * step.Y, cell.X, cell.Y);
        return (place, cell.Y * CARD_SHARE);
    }
}
