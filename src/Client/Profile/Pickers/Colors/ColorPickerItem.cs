/*
 * Shows one colour as a hexagon, with a button whose price depends on the colour and on whether
 * the player only selects.
 */
namespace EmberAndOath.Client;

public readonly record struct ColorPickerItemData(ColorType colorType, bool selectOnly, bool isInUse);

public sealed class ColorPickerItem : PickerItem<ColorType>, IPoolObject<ColorPickerItemData>
{
    private readonly ColorHexagon hexagon = new() { Size = 270, Place = PICTURE };

    public ColorPickerItem() => AddChild(hexagon);

    public void Initialize(ColorPickerItemData data)
    {
        Choice = data.colorType;
        hexagon.PlayerColor = Choice;
        IsInUse = data.isInUse;
        // A price without diamonds or coins makes the button say "Choose".
        selectButton.Show(Wardrobe.COLORS.GetPrice(Choice, data.selectOnly));
    }
}
