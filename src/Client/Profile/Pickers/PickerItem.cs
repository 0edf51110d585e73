namespace EmberAndOath.Client;

/// <summary>One thing to choose: its picture over a button. A tap on the picture counts as well.</summary>
public abstract class PickerItem<TChoice> : ListRow
{
    public const float WIDTH = 400, TILE_HEIGHT = 500, TILE_GAP = 24;

    /// <summary>The room for the picture.</summary>
    protected static readonly Place PICTURE = Place.At(Spot.TOP, 0, 50);

    public readonly ChooseButton selectButton = new() { Place = Place.Bottom(104, 32, 32, 32) };
    public Signal<TChoice> OnSelect = new();

    protected PickerItem()
    {
        AddChild(selectButton);
        selectButton.Show(price: null);
        selectButton.onClick += ButtonClick_Select;
        onClick += ButtonClick_Select;
    }

    public TChoice Choice { get; protected set; } = default!;

    public static Grid Tiles => ScrollList.Tiles(WIDTH, TILE_HEIGHT, TILE_GAP);

    public virtual void ButtonClick_Select() => OnSelect.Invoke(Choice);
}
