/*
 * Puts the purchase pop-ups on a test stage, with the menu opened first as the screen beneath
 * them. The samples for goods with a price of their own share Confirm and Ticket, which pass an
 * empty callback since nothing has to follow the purchase. The others only open a pop-up, whose
 * layout brings its own tiles.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The pop-ups in which the player buys coins, diamonds, token doublers, tickets and subscriptions.</summary>
internal static class PurchaseSamples
{
    [Sample]
    public static void Diamonds(TestStage stage) => stage.OpenMenu().BuyDiamonds();

    [Sample]
    public static void Coins(TestStage stage) => stage.OpenMenu().BuyCoins();

    [Sample]
    public static void TokenDoubler(TestStage stage) => stage.OpenMenu().BuyTokenDoublers();

    [Sample]
    public static void Vip(TestStage stage) => stage.OpenMenu().Present<PurchaseSubscriptionViewController>();

    [Sample]
    public static void PromotedVip(TestStage stage)
    {
        // Open takes no parent, so the menu is opened separately.
        stage.OpenMenu();
        Screens.Get<PurchasePromotionalSubscriptionViewController>().Open(StoreProductType.VIP_SUBSCRIPTION_3);
    }

    [Sample]
    public static void ConfirmSkin(TestStage stage) => Confirm(stage, VirtualCurrencyProductType.SKIN_PIRATES, new Price(0, 200));

    /// <summary>
    /// Price.ToText leaves out an amount of 0: the 0 coins and 200 diamonds of ConfirmSkin give one
    /// amount, these give two.
    /// </summary>
    [Sample]
    public static void ConfirmDearestColor(TestStage stage) =>
        Confirm(stage, VirtualCurrencyProductType.COLOR_JURASSIC, new Price(999_999, 9999));

    [Sample]
    public static void TicketForVideo(TestStage stage) => Ticket(stage, price: 0);

    [Sample]
    public static void TicketWithoutVideos(TestStage stage)
    {
        Ticket(stage, price: 0);
        PlatformServices.Advertising = new NoAdvertising();
        // Ticket has shown the price before the advertising was replaced, so it is shown again.
        Screens.Get<PurchaseEventTicketsViewController>().view.ShowPrice(0);
    }

    [Sample]
    public static void TicketForDiamonds(TestStage stage) => Ticket(stage, price: 50);

    private static void Confirm(TestStage stage, VirtualCurrencyProductType product, Price price)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<PurchaseConfirmationViewController>().Show(product, price, menu, () => { });
    }

    private static void Ticket(TestStage stage, int price)
    {
        MenuViewController menu = stage.OpenMenu();
        PurchaseEventTicketsViewController tickets = Screens.Get<PurchaseEventTicketsViewController>();
        // Needs at least one event in the game data, otherwise the index fails.
        tickets.Show(InformationController.Instance.GameData.gameEvents[0], menu, () => { });
        // Comes after Show, so that the sample's price is the last one set.
        tickets.view.ShowPrice(price);
    }
}
