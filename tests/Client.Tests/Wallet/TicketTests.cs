/*
 * Drives the pop-up for event tickets through its buttons and compares what it shows and reports
 * with the player's belongings. Two tests start from Open, which plants a made-up team on the
 * client; the third joins and buys through the server, because it compares the client with the
 * server's stored record. The callback given to Show raises reports, which is how the tests learn
 * that a ticket was gained.
 */
namespace EmberAndOath.Client.Tests;

public class TicketTests : ShopTest
{
    private PurchaseEventTicketsViewController tickets = null!;
    private UserGameEvent team = null!;
    /// <summary>
    /// Raised by the callback given to Show. xUnit makes a new instance for each test case, so it
    /// starts at 0.
    /// </summary>
    private int reports;

    /// <summary>
    /// The number bought picks from the prices 0, 20 and 50 and stays at the last one, so 7 gives
    /// 50. A price of 0 is shown as a video.
    /// </summary>
    [Theory]
    [InlineData(0, "Watch a video")]
    [InlineData(1, "<sprite name=hardcurrency> 20")]
    [InlineData(7, "<sprite name=hardcurrency> 50")]
    public void Each_ticket_has_its_price_and_the_last_price_stays(int bought, string label)
    {
        Open(bought);
        Assert.Equal(label, tickets.view.buyTicketPriceLabel);
    }

    [Fact]
    public void Becoming_vip_counts_as_a_ticket()
    {
        Open(bought: 1);
        tickets.ButtonClick_Subscription();
        WaitFor<PurchaseSubscriptionViewController>().view.tiles[0].ButtonClick_Buy();
        WaitUntil(() => reports == 1);
        Assert.False(tickets.IsOpen());
    }

    [Fact]
    public void A_ticket_is_counted_and_paid_only_once_the_server_has_agreed()
    {
        const string BUY = "BUY_GAME_EVENT_TICKET";
        Enter();
        GameEvent gameEvent = GameData.gameEventsMap[GameEventType.TOURNAMENT];
        GameEventModule.JoinGameEvent(gameEvent.type, (_, _, _) => { });
        Ask<GameEventModuleResult>(done => GameEventModule.BuyGameEventTicket(gameEvent.type, done));   // the first costs nothing
        Ask<bool>(done => RecordFetcher.Instance.Fetch(() => done(true)));
        (tickets = Screens.Get<PurchaseEventTicketsViewController>()).Show(gameEvent, Menu, () => reports++);

        string before = Belongings(Me);
        Server.Refuse(BUY, GameEventModuleResult.UNKNOWN_ERROR);
        tickets.ButtonClick_BuyTicket();
        Confirm();
        WaitForAlert(LocKey.ERROR_UNKNOWN_ERROR);
        Assert.Equal(before, Belongings(Me));

        // Must be set before the retry is sent. It opens half a second in which the request is out
        // but neither belongings nor reports may have changed.
        Server.HoldAnswer(BUY, seconds: 0.5);
        Answer(LocKey.RETRY);
        WaitUntil(() => Server.CountOf(BUY) == 3);   // the first one, the refused one, and this
        Assert.Equal((before, 0), (Belongings(Me), reports));
        WaitUntil(() => reports == 1);
        Assert.NotEqual(before, Belongings(Me));
        Assert.Equal(Belongings(Server.Read(Accounts.VETERAN)), Belongings(Me));

        // Writes diamonds and tickets to text, so that an earlier state can still be compared if
        // the objects behind it change in place.
        string Belongings(UserInfo user) =>
            SharedJson.Write((user.economyInfo.hardCurrency.Value, user.GetUserGameEvent(gameEvent.type, gameEvent.currentSerie)!.tickets));
    }

    private void Open(int bought)
    {
        Enter();
        GameEvent gameEvent = GameData.gameEvents[0];
        gameEvent.ticketPricesHard = [0, 20, 50];
        // The player is the second member. If the other member's 9 purchases were counted, the
        // label would show 50 in all three cases.
        team = new UserGameEvent { userIds = [77, Me.accountInfo.userId], tickets = [0, 0], ticketsPurchased = [9, bought] };
        Me.userGameEvents[gameEvent.type] = new() { [gameEvent.currentSerie] = team };
        (tickets = Screens.Get<PurchaseEventTicketsViewController>()).Show(gameEvent, Menu, () => reports++);
    }
}
