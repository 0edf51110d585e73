namespace EmberAndOath.Client;

/// <summary>Leads to something that waits: a symbol, its name and how it stands there.</summary>
public class MenuTile : PanelButton
{
    public const float WIDTH = 560, HEIGHT = 190;

    private const float SMALLEST = 30;

    private readonly Caption titleCaption, textCaption;
    private readonly SymbolImage image;
    private readonly Badge badge;
    private bool isReady;

    public MenuTile()
    {
        Bite = 30;
        AddChild(image = new SymbolImage { Place = Place.At(Spot.LEFT, 46, 0, 124, 124) });
        AddChild(titleCaption = new Caption { Format = TextStyle.LABEL with { MinSize = SMALLEST }, Place = Place.Fill(196, 20, 34, 20) });
        AddChild(textCaption = new Caption { Place = Place.Fill(196, 100, 34, 26) });
        AddChild(badge = new Badge { Place = Place.At(Spot.TOP_RIGHT, -4, -10) });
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

    public int Count
    {
        get => badge.Count;
        set => badge.Count = value;
    }

    /// <summary>There is something to take.</summary>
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
