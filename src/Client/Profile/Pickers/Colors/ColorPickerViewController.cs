/*
 * Lets the player pick a colour, and buy it first if it is locked. Show stores the offer and
 * presents the picker, and Open fills the grid from Items. A tap goes through SelectColor.
 */
namespace EmberAndOath.Client;

public sealed class ColorPickerViewController() : PickerViewController<PickerView<ColorPickerItem, ColorPickerItemData>>(
    view => PickerLayout.Build(view, LocKey.SELECT_COLOR, ColorPickerItem.Tiles, columns: 6))
{
    public Signal<ColorType> OnSelectColor = new();

    private List<ColorType>? offeredColors;
    private ColorType inUse;

    /// <summary>
    /// Built anew at each use, so prices and the offered colours follow the current records.
    /// </summary>
    private IEnumerable<ColorPickerItemData> Items =>
        (offeredColors ?? Wardrobe.COLORS.GetSelectable())
            .Select(color => new ColorPickerItemData(color, bundleSelectionMode, color == inUse));

    /// <param name="selectableColors">Null for all that the player owns or can buy now.</param>
    /// <param name="inUse">Marked as the current choice.</param>
    public void Show(bool bundleSelectionMode, IEnumerable<ColorType>? selectableColors, ColorType inUse, UIViewController parent)
    {
        this.inUse = inUse;
        this.bundleSelectionMode = bundleSelectionMode;
        offeredColors = selectableColors?.ToList();
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.ShowItems(Items);
    }

    /// <summary>
    /// Refills the grid without ShowItems, which would also scroll back to the start.
    /// </summary>
    protected override void ShowRecords() => view.items.Show(Items);

    protected override void Connect() => view.items.OnNewItem += item => item.OnSelect += SelectColor;

    /// <summary>
    /// OnSelectColor is raised only after the colour is obtained and the picker has closed.
    /// </summary>
    private void SelectColor(ColorType color) => Obtain(Wardrobe.COLORS, color, () => Close(() => OnSelectColor.Invoke(color)));
}
