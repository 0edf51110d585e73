namespace EmberAndOath.Client;

/// <summary>A panel in front of everything else, with its title on the upper edge and a button to close it on the corner.</summary>
public sealed class ModalPanel : Panel
{
    /// <summary>Usual widths.</summary>
    public const float ALERT = 1760, NARROW = 2346, WIDE = 3340;

    private const float OVER_CORNER = 16 - RoundButton.RADIUS;

    public readonly RoundButton closeButton;

    private readonly TitlePlate title;

    public ModalPanel()
    {
        Bite = 64;
        AddChild(title = new TitlePlate { Place = Place.At(Spot.TOP, 0, -TitlePlate.HEIGHT / 2) });
        AddChild(closeButton = new RoundButton { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, OVER_CORNER, OVER_CORNER) });
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>For an alert: a symbol in wax on the upper edge, with light behind the words. In place of a title.</summary>
    public string? Emblem
    {
        init
        {
            AddChild(new LightRays { Color = Palette.EMBER.Bright.Fade(0.14f), Place = Place.Fill(16), Source = Spot.TOP });
            AddChild(new Seal
            {
                Kind = SealKind.SWORN, Symbol = value, Radius = Seal.ALERT_RADIUS, Touchable = false,
                Place = Place.At(Spot.TOP, 0, 6 - Seal.ALERT_RADIUS),
            });
            CanClose = false;
        }
    }

    /// <summary>Without it the player has to choose one of the buttons inside.</summary>
    public bool CanClose
    {
        get => closeButton.Active;
        set => closeButton.Active = value;
    }
}
