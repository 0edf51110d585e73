/*
 * Creates the widgets of the chest screen, stores them in the view's fields and connects their
 * clicks. The view can't be used before Build has run, because its fields are null until then.
 * Build first makes the light and the button that fills the screen, which the Showroom constructor
 * needs, then the content, and calls Connect last.
 */
namespace EmberAndOath.Client;

public static class OpenChestLayout
{
    /// <summary>Positions from the middle of the screen: the open chest, the item that has left it, and the stacks of cards.</summary>
    public const float CHEST_X = -1280, CHEST_Y = 260, ITEM_X = 270, ITEM_Y = -60, CARDS_X = 220;

    public static Showroom Build(OpenChestView view)
    {
        view.light = new Limelight { Turns = true, Place = Place.At(Spot.CENTRE, 0, ITEM_Y, 4600, 4600) };
        // Lies behind the content, so a click beside the other buttons counts as a step, while the
        // offer and the close button keep their own clicks.
        view.nextRewardButtonGo = new Button { Place = Place.Fill() };
        var frame = new Showroom(view, view.light, view.nextRewardButtonGo)
        {
            Content =
            [
                view.chest = new ChestFigure { Place = Place.At(Spot.CENTRE, 0, 0, 0, 0) },
                view.item = new ChestItemView { Place = Place.Fill() },
                view.cardsContainer = new CardStackRow { Place = Place.At(Spot.CENTRE, CARDS_X, ITEM_Y, 0, 0) },
                view.offer = new DoubleCardsOffer { Place = Place.At(Spot.RIGHT, 40, ITEM_Y, DoubleCardsOffer.WIDTH, 1130) },
                view.panelTitleLabel = new TitlePlate { Place = Place.At(Spot.TOP, 0, 100) },
                view.instructionsLabel = new Caption
                {
                    Format = TextStyle.Display(84).In(Palette.EMBER.Light).Centred.Outlined(6),
                    Place = Place.At(Spot.BOTTOM, 0, 110, 1300, 140),
                },
                view.closeButtonGo = new EmberButton
                {
                    Text = Localization.Say(LocKey.CLOSE),
                    TextSize = 110,
                    Glow = 90,
                    Place = Place.At(Spot.BOTTOM, ITEM_X, 150, 800, 210),
                },
            ],
        };
        Connect(view);
        return frame;
    }

    /// <summary>
    /// Needs all the buttons to exist. Each handler is bound to the signal object that the view
    /// holds now, so a signal must not be replaced later; BindController only sets the listeners on
    /// these same objects.
    /// </summary>
    private static void Connect(OpenChestView view)
    {
        view.nextRewardButtonGo.onClick += view.ButtonClick_NextRewardOrClose;
        view.closeButtonGo.onClick += view.OnCloseView.Invoke;
        view.offer.videoButton.onClick += view.OnDoubleCardsWithAd.Invoke;
        view.offer.diamondsButton.onClick += view.OnDoubleCardsWithDiamonds.Invoke;
        view.offer.doubleCardsSkipAdGo.onClick += view.OnDoubleCardsSkipAd.Invoke;
        view.offer.doubleCardsVIPGo.onClick += view.OnDoubleCardsWithVip.Invoke;
    }
}
