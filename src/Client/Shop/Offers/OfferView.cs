/*
 * Lays out the pop-up of special offers and switches it between loading and loaded. ShowLoading
 * hides the content and starts the spinner; ShowOffers reverses this and fills in the background,
 * heading and tiles. Build only puts together widgets that the view already owns. The controller
 * also sets offerPool directly when records change, which leaves heading and background as they
 * are.
 */
namespace EmberAndOath.Client;

public sealed class OfferView : ShopSectionView
{
    private const float WIDTH = 2960, INNER = WIDTH - 2 * Panel.MARGIN;

    public readonly Shelf offerItemsContainer = new(gap: 40) { Place = Place.Fill(48, 230, 48, 30) };
    public readonly Caption headerLabel = new() { Format = TextStyle.SCREEN_TITLE.Centred.Outlined(7), Place = Place.Top(190, 64, 20, 64) };
    public readonly Image backgroundImage = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill(24), Active = false };
    public readonly Spinner spinnerGo = new();
    public readonly Box contentGo = new() { Place = Place.Fill() };
    public readonly ObjectPool<ShopStoreOfferQuantityItem, Offer> offerPool;

    // The tiles don't grow, so that the background picture stays visible beside them.
    public OfferView()
    {
        offerItemsContainer.Content.Along = Align.CENTRE;
        offerPool = offerItemsContainer.Pool<ShopStoreOfferQuantityItem, Offer>(tile =>
        {
            tile.Grow = 0;
            Sell(tile);
        });
    }

    public static Modal Build(OfferView view)
    {
        view.contentGo.AddChild(view.headerLabel);
        view.contentGo.AddChild(view.offerItemsContainer);
        return new Modal(view)
        {
            Title = Localization.Say(LocKey.SPECIAL_OFFERS), PanelWidth = WIDTH,
            Content =
            [
                new ShopHeaderView(),
                new Stage { Width = INNER, Height = 1300, Children = [view.backgroundImage, view.contentGo, view.spinnerGo] },
            ],
        };
    }

    /// <summary>
    /// Also clears what an earlier opening left behind. The heading matters most, since ShowOffers
    /// writes it only if an offer has a text.
    /// </summary>
    public void ShowLoading()
    {
        contentGo.Active = false;
        headerLabel.Text = "";
        ShowBackground(null);
        spinnerGo.Show();
    }

    public void ShowOffers(List<Offer> offers, Sprite? background)
    {
        ShowBackground(background);
        spinnerGo.Hide();
        contentGo.Active = true;
        // The first offer with a text names the whole pop-up. If the first of three offers has
        // none and the other two have one, the second one's text is used.
        if (offers.Find(offer => offer.text.Count > 0) is { } worded)
            headerLabel.Text = Localization.Prepare(Localization.GetLocalizedString(worded.text));
        offerPool.Set(offers, sortItems: false);
    }

    /// <summary>
    /// Null means no picture: the image is switched off as well as emptied, and the stage shows
    /// without it.
    /// </summary>
    private void ShowBackground(Sprite? picture)
    {
        backgroundImage.Sprite = picture;
        backgroundImage.Active = picture is not null;
    }
}
