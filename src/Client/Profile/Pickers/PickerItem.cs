using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An item of a picker: a picture above a button. A tap on the picture does the same as the button.</summary>
public abstract class PickerItem<TChoice> : ListRow
{
    public const float WIDTH = 400, TILE_HEIGHT = 500, TILE_GAP = 24;

    /// <summary>The place of the picture.</summary>
    protected static readonly Place PICTURE = Place.At(Spot.TOP, 0, 50);

    public readonly ChooseButton selectButton = new() { Place = Place.Bottom(104, 32, 32, 32) };
    public Signal<TChoice> OnSelect = new();

    protected PickerItem()
    {
        AddChild(selectButton);
        selectButton.Show(price: default);
        selectButton.onClick += ButtonClick_Select;
        onClick += ButtonClick_Select;
    }

    public TChoice Choice { get; protected set; } = default!;

    /// <summary>Whether it is the current choice.</summary>
    public bool IsInUse { get; protected set => ChangeLook(ref field, value); }

    public static Grid Tiles => ScrollList.Tiles(WIDTH, TILE_HEIGHT, TILE_GAP);

    public virtual void ButtonClick_Select() => OnSelect.Invoke(Choice);

    protected override void Draw(SKCanvas canvas)
    {
        Shape edge = Shapes.Plate(Width, Height, 28, 4);
        if (IsInUse)
        {
            canvas.Glow(edge, Palette.EMBER.Bright, 40, isChosen: true);
            canvas.Fill(edge, Palette.SOOT_3);
        }

        base.Draw(canvas);
        if (IsInUse)
            canvas.ChosenLine(edge);
    }
}
