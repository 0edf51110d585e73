namespace EmberAndOath.Client;

/// <summary>A symbol in one colour, such as "Settings" or "Close".</summary>
public sealed class SymbolImage : Image
{
    private string? symbol;

    public SymbolImage()
    {
        Touchable = false;
        KeepsAspect = true;
        Color = Palette.BRASS.Bright;
    }

    /// <summary>The symbol's name. With null the image is hidden and takes no room in a layout.</summary>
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

    /// <summary>Width and height. A layout doesn't make the symbol narrower.</summary>
    public float Size
    {
        set => Width = Height = Sizing.MinWidth = value;
    }

    // Not earlier, as many screens are built while their pictures are still being loaded.
    protected override void OnEnable() => FindPicture();

    private void FindPicture() => Sprite = Artwork.Symbol(symbol);
}
