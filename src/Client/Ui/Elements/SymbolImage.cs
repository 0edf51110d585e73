namespace EmberAndOath.Client;

/// <summary>A plain symbol in one colour: "Settings", "Close", "Energy".</summary>
public sealed class SymbolImage : Image
{
    private string? symbol;

    public SymbolImage()
    {
        Touchable = false;
        KeepsAspect = true;
        Color = Palette.BRASS.Bright;
    }

    /// <summary>None: the image takes no room.</summary>
    public string? Symbol
    {
        get => symbol;
        set
        {
            symbol = value;
            Sprite = Artwork.Symbol(value);
            Active = value is not null;
        }
    }

    /// <summary>Width and height; a layout doesn't squeeze it.</summary>
    public float Size
    {
        set => Width = Height = Sizing.MinWidth = value;
    }
}
