namespace EmberAndOath.Client;

/// <summary>Offers one more ticket for an event, for a video or diamonds, and the VIP subscription, with which none are needed.</summary>
public sealed class PurchaseEventTicketsViewController() : UIModalViewController<PurchaseEventTicketsView>(PurchaseEventTicketsView.Build)
{
    /// <summary>Raised after a purchase, when the pop-up has closed.</summary>
    public Signal ticketPurchasedEvent = new();

    public GameEvent GameEvent { get; set; } = null!;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public void Show(GameEvent gameEvent, UIViewController parent, Action afterPurchase)
    {
        GameEvent = gameEvent;
        ticketPurchasedEvent.SetListener(afterPurchase);
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    public void ButtonClick_BuyTicket()
    {
        if (FindPrice() is not { } price)
            return;

        if (price < 1)
        {
            Claims.AfterVideo(AnalyticsController.BUY_TICKET_POPUP, this, () => BuyTicket(GameEvent, 0));
        }
        else if (!VirtualPurchaseController.OfferMoreIfShort(new Price(0, price), this, ButtonClick_BuyTicket))
        {
            var ticket = new SimpleProductInfo(Artwork.Picture("Icon_Ticket"), 0, price);
            Screens.Get<PurchaseConfirmationViewController>().Show(ticket, this, () => BuyTicket(GameEvent, price));
        }
    }

    public void ButtonClick_Subscription() => Screens.Get<PurchaseSubscriptionViewController>().Show(this, Finish);

    protected override void ShowRecords()
    {
        if (FindPrice() is { } price)
            view.ShowPrice(price);
    }

    protected override void Connect()
    {
        view.buyTicketButton.onClick += ButtonClick_BuyTicket;
        view.subscriptionButton.onClick += ButtonClick_Subscription;
    }

    /// <summary>The player's team in the event, and the player's index in the lists of that team.</summary>
    private static (UserGameEvent Team, int Place)? FindEntry(GameEvent gameEvent) =>
        User.GetUserGameEvent(gameEvent.type, gameEvent.currentSerie) is { } team
            && team.userIds.IndexOf(User.accountInfo.userId) is >= 0 and var place
            ? (team, place)
            : null;

    /// <summary>The price of the next ticket. Each ticket has its own, and the last price in the list holds for all further tickets.</summary>
    private int? FindPrice() => FindEntry(GameEvent) is var (team, place) && GameEvent.ticketPricesHard is { Length: > 0 } prices
        ? prices[Math.Min(team.ticketsPurchased[place], prices.Length - 1)]
        : null;

    private void BuyTicket(GameEvent gameEvent, int price) => CallServer(call => GameEventModule.BuyGameEventTicket(gameEvent.type, result =>
    {
        if (!call.SucceededOrOfferRetry(result))
            return;

        if (FindEntry(gameEvent) is var (team, place))
        {
            team.tickets[place]++;
            team.ticketsPurchased[place]++;
        }
        User.economyInfo.hardCurrency.Value -= price;
        if (call.IsWanted)
            Finish();
        AnalyticsController.Instance.LogEvent(AnalyticsController.BUY_TICKET_EVENT, new()
        {
            [AnalyticsController.TOURNAMENT] = $"{gameEvent.type}".ToLowerInvariant(), [AnalyticsController.VIRTUAL_CURRENCY] = price,
        });
    }), retry: () => BuyAgain(gameEvent, price));

    // The price may have changed since the player was asked, because a ticket was bought on another device.
    private void BuyAgain(GameEvent gameEvent, int price)
    {
        if (FindPrice() == price)
            BuyTicket(gameEvent, price);
        else
            ButtonClick_BuyTicket();
    }

    private void Finish() => Close(ticketPurchasedEvent.Invoke);
}
