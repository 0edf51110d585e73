/*
 * Builds the modal for pickers that have only a grid, and computes panel widths.
 */
namespace EmberAndOath.Client;

public static class PickerLayout
{
    public static LargeModal Build<TItem, TContent>(PickerView<TItem, TContent> view, LocKey title, Grid tiles, int columns)
        where TItem : Widget, IPoolObject<TContent>, new() => new(view)
    {
        Title = Localization.Say(title),
        PanelWidth = WidthFor(tiles, columns),
        Content = [view.items = new(tiles)],
    };

    /// <summary>
    /// Six tiles of 400 with gaps of 24 take 6 * 424 - 24 = 2520, before bar and margins.
    /// </summary>
    public static float WidthFor(Grid tiles, int columns) =>
        columns * (tiles.CellWidth + tiles.Spacing) - tiles.Spacing + ScrollList.BAR_WIDTH + 2 * Panel.MARGIN + 1;
}
