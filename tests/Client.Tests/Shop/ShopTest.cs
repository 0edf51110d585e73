/*
 * Brings a test into the menu with a paying pretend store, and offers the steps that purchases
 * share. The constructor sets the buyer, then the test calls Enter, and only then do the other
 * helpers have a player and screens to work on. The balances are read anew at each access, so they
 * follow what the server sends.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>For tests of purchases: the menu with a pretend store, in which every purchase is paid at once.</summary>
public abstract class ShopTest : MenuTest
{
    protected const string CONFIRMATION = "/api/shop/buyStoreProduct";

    protected ShopTest() => Store.Buyer = PretendBuyer.PAYS;

    protected static PretendStore Store => Pretend.Get<PretendStore>();

    protected static EconomyInfo Economy => Me.economyInfo;

    protected static int Diamonds => Economy.hardCurrency.Value;

    protected static int Coins => Economy.softCurrency.Value;

    protected static ShopViewController Shop => Screens.Get<ShopViewController>();

    /// <summary>The chests that were opened. Each is closed at once.</summary>
    protected List<ChestType> Shown { get; } = [];

    protected void Enter(string account = Accounts.VETERAN, Action<UserInfo>? arrange = null)
    {
        Arrive(account, arrange);
        // Closing the reward at once keeps it from covering what the test presses next. The list
        // Shown remembers what was opened.
        EventsManager.Instance.OnChestOpened += chest =>
        {
            Shown.Add(chest);
            Screens.Get<ChestRewardViewController>().Close();
        };
    }

    /// <summary>
    /// Can be called again to change tabs, as the shop is opened only if it is closed. T must be
    /// the controller that belongs to the tab, because the wait is for T.
    /// </summary>
    protected T OpenTab<T>(ShopTab tab) where T : UIViewController, new()
    {
        if (!Shop.IsOpen())
            Menu.ButtonClick_Shop();
        Shop.tabBarController.Open((int)tab);
        return WaitFor<T>();
    }

    /// <summary>
    /// Changes the veteran's account on the server and waits until both amounts have reached the
    /// client. So the test must have entered as the veteran.
    /// </summary>
    protected void SetBalance(int coins, int diamonds)
    {
        Server.Change(Accounts.VETERAN, new { economyInfo = new { softCurrency = coins, hardCurrency = diamonds } });
        WaitUntil(() => (Coins, Diamonds) == (coins, diamonds));
    }

    /// <summary>Confirms the purchase, and returns the price on the button.</summary>
    protected string Confirm()
    {
        PurchaseConfirmationViewController question = WaitFor<PurchaseConfirmationViewController>();
        question.view.acceptButton.Submit();
        WaitUntil(() => !question.IsOpen());
        return question.view.buttonLabel;
    }

    protected void WaitForAlert(LocKey text) => WaitUntil(() => Alert == Localization.Say(text));

    /// <summary>
    /// The screen must have been opened before, or it has no viewGo to search.
    /// </summary>
    protected static List<T> Tiles<T>(UIViewController screen) where T : Widget => screen.viewGo!.GetAllBelow<T>();
}
