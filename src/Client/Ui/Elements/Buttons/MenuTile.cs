namespace EmberAndOath.Client;

/// <summary>A button of the home page that opens a screen, with a symbol, a title and a short text about its state.</summary>
public class MenuTile : PanelButton
{
    public const float WIDTH = 560, HEIGHT = 190;

    private const float SMALLEST = 30;

    private readonly Caption titleCaption, textCaption;
    private readonly SymbolImage image;
    private bool isReady;

    public MenuTile()
    {
        Bite = 30;
        image = AddChild(new SymbolImage { Place = Place.At(Spot.LEFT, 46, 0, 124, 124) });
        titleCaption = AddChild(new Caption { Format = TextStyle.LABEL with { MinSize = SMALLEST }, Place = Place.Fill(196, 20, 34, 20) });
        textCaption = AddChild(new Caption { Place = Place.Fill(196, 100, 34, 26) });
        Width = WIDTH;
        Height = HEIGHT;
        IsReady = false;
    }

    public SymbolImage Icon => image;

    public string Title
    {
        get => titleCaption.Text;
        set => titleCaption.Text = value;
    }

    public string Text
    {
        get => textCaption.Text;
        set
        {
            textCaption.Text = value;
            titleCaption.Place = value.Length > 0 ? Place.Fill(196, 34, 34, 76) : Place.Fill(196, 20, 34, 20);
        }
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    /// <summary>Whether a reward can be claimed there. Then the text is green.</summary>
    public bool IsReady
    {
        get => isReady;
        set
        {
            isReady = value;
            textCaption.Format = TextStyle.SMALL.In(value ? Palette.VERDIGRIS.Light : Palette.TEXT_FAINT) with { MinSize = SMALLEST };
        }
    }
}
