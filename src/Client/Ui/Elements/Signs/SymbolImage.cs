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
            Active = value is not null;
            if (IsActiveAndEnabled)
                FindPicture();
        }
    }

    /// <summary>Width and height; a layout doesn't squeeze it.</summary>
    public float Size
    {
        set => Width = Height = Sizing.MinWidth = value;
    }

    // Not before it is seen: many screens are built while their pictures are still being read.
    protected override void OnEnable() => FindPicture();

    private void FindPicture() => Sprite = Artwork.Symbol(symbol);
}
