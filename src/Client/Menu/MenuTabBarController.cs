/*
 * Switches between the main pages of the menu and keeps the counts on their tabs up to date.
 * Attach has to run before AddPage, which needs the view and the buttons that it stores. A chosen
 * tab goes through Choose to the menu's click method, which comes back through Open(MenuTab) if
 * the player may enter. Opening the bar also starts a routine that refreshes the notifications
 * every 3 seconds.
 */
namespace EmberAndOath.Client;

/// <summary>
/// The values are indexes into buttons, viewControllers and the clicks in Choose, so all of these
/// must keep the same order.
/// </summary>
public enum MenuTab { BATTLE = 0, DECK = 1, CLAN = 2, EVENTS = 3 }

/// <summary>The main pages of the menu, and the numbers of new things on their tabs.</summary>
public sealed class MenuTabBarController : UITabBarController
{
    private const float REFRESH_SECONDS = 3;

    /// <summary>Raised when the message on the shop's button must be updated.</summary>
    public Signal OnUpdateShopOfferMessage = new();

    private MenuViewController menu = null!;
    private BarTab[] buttons = [];
    private Routine? refreshing;

    private MenuView View => menu.view;

    public override void Open()
    {
        base.Open();
        UpdateUI();
        // The bar can be opened again, and a second routine would then run beside the first.
        StopRoutine(refreshing);
        refreshing = StartRoutine(Routines.Every(REFRESH_SECONDS, UpdateNotifications));
    }

    public void Open(MenuTab tab) => Open((int)tab);

    public void UpdateUI()
    {
        UserInfo user = InformationController.Instance.UserInfo;
        View.clanTab.Text = Localization.Prepare((user.CanAccessClans() ? "" : "<sprite name=\"lock\"> ") + Localization.LocalizeKey(LocKey.CLAN));
        View.shopButton.Active = user.CanAccessShop();
    }

    public void UpdateDeckNotificationIcon()
    {
        // Without a signed-in user, the tab keeps its last count.
        if (InformationController.SignedInUser is { } user)
            View.deckTab.Count = user.newDeckInfo.GetNewCardCount();
    }

    public void UpdateEventsNotificationIcon()
    {
        if (InformationController.SignedInUser is { } user)
            View.eventsTab.Count = user.GetNewActiveGameEventCount();
    }

    public void UpdateShopOfferMessage() => OnUpdateShopOfferMessage.Invoke();

    public void ShowTabsView() => View.tabsAnimController.In();

    public void HideTabsView() => View.tabsAnimController.Out();

    internal void Attach(MenuViewController root)
    {
        menu = root;
        buttons = [View.battleTab, View.deckTab, View.clanTab, View.eventsTab];
        foreach (BarTab button in buttons)
            button.Active = false;
        UseTabs(buttons);
        View.shopButton.onValueChanged += _ =>
        {
            // The shop opens as a screen and not as a page of this bar, so its button must not
            // stay selected.
            View.shopButton.SetSilently(false);
            menu.ButtonClick_Shop();
        };
    }

    /// <summary>Until a tab gets its own page, it has the page that was added first.</summary>
    internal void AddPage(MenuTab tab, UIViewController page)
    {
        // Fills the list up to the number of buttons, so that the index below exists. With four
        // buttons, the first call adds its page four times and later calls replace one entry.
        while (viewControllers.Count < buttons.Length)
            viewControllers.Add(page);
        viewControllers[(int)tab] = page;
        page.Room = View.pages.SceneObject;
        buttons[(int)tab].Active = true;
    }

    protected override void Choose(int tabIndex)
    {
        // Goes through the menu because it can refuse: a locked clan tab shows a hint and opens no
        // page.
        Action[] clicks = [menu.ButtonClick_Battle, menu.ButtonClick_Deck, menu.ButtonClick_Clan, menu.ButtonClick_Events];
        clicks[tabIndex]();
    }

    protected override void OnTabChanging(int tabIndex) => View.header.ShowFor((MenuTab)tabIndex);

    private void UpdateNotifications()
    {
        UpdateDeckNotificationIcon();
        UpdateEventsNotificationIcon();
        UpdateShopOfferMessage();
    }
}
