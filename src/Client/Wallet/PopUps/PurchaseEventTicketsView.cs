/*
 * Lays out two ways to go on without tickets: one more ticket on the left, the VIP subscription on
 * the right. Build creates both through Way and keeps the widgets that change or take clicks.
 * ShowPrice then turns the left side into a purchase for diamonds or a video, depending on the
 * price.
 */
namespace EmberAndOath.Client;

public sealed class PurchaseEventTicketsView : View
{
    public Caption buyTicketLabel = null!;
    public PriceButton buyTicketButton = null!;
    public EmberButton subscriptionButton = null!;
    public Stage ticket = null!;

    public string buyTicketPriceLabel => buyTicketButton.Text;

    public static Modal Build(PurchaseEventTicketsView view) => new(view)
    {
        Title = Localization.Say(LocKey.OUT_OF_TICKETS), PanelWidth = 2200,
        Content =
        [
            new Row
            {
                Spacing = 40, Width = 2200 - 2 * Panel.MARGIN, Height = 1000, Across = Align.STRETCH,
                Children =
                [
                    view.ticket = Way(StageTone.TEAL, "Icon_Ticket", view.buyTicketLabel = new Caption(), view.buyTicketButton = new PriceButton()),
                    Way(StageTone.PLUM, "Shop_Crown", new Caption { Text = Localization.Say(LocKey.GET_UNLIMITED_EVENT_TICKETS) },
                        view.subscriptionButton = new EmberButton { Text = Localization.Say(LocKey.SHOP_BECOME_VIP), TextSize = 72 }),
                ],
            },
        ],
    };

    /// <param name="price">In diamonds. Below 1, the player watches a video instead.</param>
    public void ShowPrice(int price)
    {
        // A ticket for diamonds can always be shown, but a free one needs a video. With a price of
        // 0 and no video to offer, only the subscription remains.
        ticket.Active = price >= 1 || RewardedAdController.CanOffer(AnalyticsController.BUY_TICKET_POPUP);
        // ButtonClick_BuyTicket in the controller splits at the same limit, so both must change
        // together, or the label would promise something other than what the click does.
        if (price < 1)
        {
            buyTicketLabel.Text = Localization.Say(LocKey.GET_EXTRA_EVENT_TICKET);
            buyTicketButton.Text = Localization.Say(LocKey.WATCH_AD);
        }
        else
        {
            buyTicketLabel.Text = Localization.Say(LocKey.PURCHASE_EXTRA_EVENT_TICKET);
            buyTicketButton.Text = Localization.Prepare(Formats.Write($"<sprite name=hardcurrency> {price}"));
        }
    }

    /// <summary>
    /// Formats and places the caption and button it is given, so callers set only their texts.
    /// Build assigns them to the view's fields within the call.
    /// </summary>
    private static Stage Way(StageTone tone, string picture, Caption title, EmberButton button)
    {
        title.Format = TextStyle.Display(72).Centred.Outlined(6) with { Wrap = true };
        title.Place = Place.Top(190, 56, 36, 56);
        button.Place = Place.Bottom(150, 80, 64, 80);
        // Both sides start at width 0 and grow equally, so they share the row evenly whatever
        // their texts.
        return new Stage
        {
            Tone = tone, Width = 0, Grow = 1,
            Children = [new PrizePicture { Sprite = Artwork.Picture(picture), Size = 460, Place = Place.At(Spot.CENTRE) }, title, button],
        };
    }
}
