namespace EmberAndOath.Client;

public sealed class ColorPickerViewController() : PickerViewController<PickerView<ColorPickerItem, ColorPickerItemData>>(
    view => PickerLayout.Build(view, LocKey.SELECT_COLOR, ColorPickerItem.Tiles, columns: 6))
{
    public Signal<ColorType> OnSelectColor = new();

    private List<ColorType> selectableColors = [];

    /// <param name="selectableColors">None for all that the player owns or can buy today.</param>
    public void Show(bool bundleSelectionMode, IEnumerable<ColorType>? selectableColors, UIViewController parent)
    {
        this.bundleSelectionMode = bundleSelectionMode;
        this.selectableColors = selectableColors?.ToList() ?? Wardrobe.COLORS.GetSelectable();
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.ShowItems(selectableColors.Select(color => new ColorPickerItemData(color, bundleSelectionMode)));
    }

    protected override void Connect() => view.items.OnNewItem += item => item.OnSelect += SelectColor;

    private void SelectColor(ColorType color) => Obtain(Wardrobe.COLORS, color, () => Close(() => OnSelectColor.Invoke(color)));
}
