/*
 * Shows what is about to be bought, as a picture or a coloured hexagon, above a button with the
 * price. Build creates the widgets and stores them in the view, so it must run before Show fills
 * them.
 */
namespace EmberAndOath.Client;

public sealed class PurchaseConfirmationView : View
{
    public Image productIcon = null!;
    public ColorHexagon colorIcon = null!;
    public PriceButton acceptButton = null!;

    public string buttonLabel => acceptButton.Text;

    public static Modal Build(PurchaseConfirmationView view) => new(view)
    {
        Title = Localization.Say(LocKey.SHOP_BUY_CONFIRM), PanelWidth = 1400,
        Content =
        [
            new Stage
            {
                // The panel's width without its margins on both sides; the 1400 must match
                // PanelWidth above.
                Tone = StageTone.SOOT, Width = 1400 - 2 * Panel.MARGIN, Height = 760,
                Children =
                [
                    view.productIcon = new Image { KeepsAspect = true, Touchable = false, Place = Place.Fill(80) },
                    view.colorIcon = new ColorHexagon { Size = 500, Place = Place.At(Spot.CENTRE) },
                ],
            },
            view.acceptButton = new PriceButton { Width = 760, Height = 168, Glow = 60 },
        ],
    };

    /// <param name="color">Shown in place of the picture if the product is a colour.</param>
    public void Show(Sprite? picture, ColorType? color, Price price)
    {
        // Picture and colour are switched independently, so a product with neither leaves the
        // stage empty. The hexagon then gets NEUTRAL, but stays hidden.
        productIcon.Active = picture is not null;
        colorIcon.Active = color is not null;
        productIcon.Sprite = picture;
        colorIcon.PlayerColor = color ?? ColorType.NEUTRAL;
        acceptButton.Text = price.ToLabel(gap: "");
    }
}
