namespace EmberAndOath.Client;

/// <summary>The panel of a modal, with a title on its upper edge and a close button at its corner.</summary>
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
        title = AddChild(new TitlePlate { Place = Place.At(Spot.TOP, 0, -TitlePlate.HEIGHT / 2) });
        closeButton = AddChild(new RoundButton { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, OVER_CORNER, OVER_CORNER) });
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    /// <summary>For alerts: a symbol on the upper edge, instead of a title.</summary>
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

    /// <summary>Whether there is a close button. Otherwise the player has to use one of the buttons inside.</summary>
    public bool CanClose
    {
        get => closeButton.Active;
        set => closeButton.Active = value;
    }
}
