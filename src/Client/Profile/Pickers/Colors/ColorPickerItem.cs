namespace EmberAndOath.Client;

public readonly record struct ColorPickerItemData(ColorType colorType, bool selectOnly, bool isInUse);

public sealed class ColorPickerItem : PickerItem<ColorType>, IPoolObject<ColorPickerItemData>
{
    private readonly ColorHexagon hexagon = new() { Size = 270, Place = PICTURE };

    public ColorPickerItem() => AddChild(hexagon);

    public void Initialize(ColorPickerItemData data)
    {
        hexagon.PlayerColor = Choice = data.colorType;
        IsInUse = data.isInUse;
        selectButton.Show(Wardrobe.COLORS.GetPrice(Choice, data.selectOnly));
    }
}
