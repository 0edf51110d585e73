using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The root of the menu. Shows the header and the tabs as soon as there is a connection, and runs the <see cref="MenuStartFlow"/>.</summary>
public sealed partial class MenuViewController() : UIViewController<MenuView>(MenuLayout.Build), INavigatable
{
    private const int CLAN_LEAGUE = Constants.MIN_LEAGUE_CLANS + 1;

    public readonly MenuScreens screens = new();
    public readonly MenuPopUps popUps = new();
    public readonly MenuTabBarController tabBarController = new();

    /// <summary>Raised with a bundle, and with whether its offer has started or ended.</summary>
    public Signal<StoreProductType, bool> OnBundleChanged = new();

    private MenuStartFlow startFlow = null!;

    /// <summary>Null outside of the menu.</summary>
    public static MenuViewController? Current => Screens.Find<MenuViewController>();

    public HomeViewController Home { get; private set; } = null!;

    public MenuHeaderView MenuHeaderView => view.header;

    /// <summary>Whether the start flow is over. Invitations and links that arrive earlier are shown by the flow.</summary>
    public bool startFlowDone { get; internal set; }

    /// <summary>What the back key does on the open tab, if a page was opened there. Otherwise, it leaves the game.</summary>
    public Action? LeavePage { get; set; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static Whereabouts Whereabouts => Screens.Get<Whereabouts>();

    public void AddPage<T>(MenuTab tab) where T : UIViewController, new() => tabBarController.AddPage(tab, Screens.Get<T>());

    public void JoinQueue(JoinQueueParams wish) => Screens.Get<InQueueViewController>().Join(wish, this);

    public void MatchRejoin(long matchId) => Whereabouts.Rejoin(matchId);

    public void OpenMainMenu() => StartRoutine(Routines.NextFrame(ShowMainMenu));

    public void StartFlow() => startFlow.Run();

    /// <summary>Shows the page for the training matches instead of the header and the other pages.</summary>
    public void ShowOnboarding()
    {
        OnboardingViewController training = Screens.Get<OnboardingViewController>();
        training.Room = view.pages.SceneObject;
        if (!training.IsOpen())
            training.Open();
    }

    public void ShowTabBar() => tabBarController.ShowTabsView();

    public void HideTabBar() => tabBarController.HideTabsView();

    /// <summary>Messages arrive at any time, so another modal may already be open.</summary>
    public override void Present(UIModalViewController modalViewController) => PresentOverAll(modalViewController);

    public void HandleNavigationBack()
    {
        if (LeavePage is { } leave)
            leave();
        else
            AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_QUIT_GAME, Desktop.Quit, backButtonCloses: true);
    }

    public void ButtonClick_Battle() => tabBarController.Open(MenuTab.BATTLE);

    public void ButtonClick_Deck() => tabBarController.Open(MenuTab.DECK);

    public void ButtonClick_Events() => tabBarController.Open(MenuTab.EVENTS);

    public void ButtonClick_Clan()
    {
        if (User.CanAccessClans())
        {
            tabBarController.Open(MenuTab.CLAN);
            return;
        }

        string hint = Localization.Fill(LocKey.REACH_X_LEAGUE_FOR_CLAN, CLAN_LEAGUE);
        if (view.clanTab.Count > 0)   // clans invite players of any league, and the tab counts their invitations
            hint = $"{Localization.LocalizeKey(LocKey.RECEIVED_INVITATION)}\n{hint}";
        LockHint.Show(Localization.Prepare(hint), view.clanTab, TooltipSide.TOP_RIGHT, new Vector2(0, 50));
    }

    public void ButtonClick_Shop() => screens.Open(MenuScreen.SHOP, this);

    public void ButtonClick_DailyRewards() => screens.Open(MenuScreen.DAILY_REWARDS, this);

    public void ShowLeagueRoad() => screens.Open(MenuScreen.LEAGUE_ROAD, this);

    public void BuyCoins() => screens.Open(MenuScreen.BUY_COINS, this);

    public void BuyDiamonds() => screens.Open(MenuScreen.BUY_DIAMONDS, this);

    public void BuyTokenDoublers() => screens.Open(MenuScreen.BUY_TOKEN_DOUBLERS, this);

    public void ShowSettings() => screens.Open(MenuScreen.SETTINGS, this);

    /// <summary>Starts the limited time of a bundle's offer.</summary>
    public void EnableBundle(StoreProductType productType)
    {
        PersistentData.SetLong(Variables.BUNDLE_ACTIVATION_TIME + productType, TimeUtils.GetTimestamp(withOffset: true));
        SaveBundle(productType, isOffered: true);
    }

    public void DisableBundle(StoreProductType productType)
    {
        PersistentData.DeleteKey(Variables.BUNDLE_ACTIVATION_TIME + productType);
        SaveBundle(productType, isOffered: false);
    }

    internal void Assemble()
    {
        Open();
        SceneObject.Add(tabBarController).Attach(this);
        startFlow = SceneObject.Add(new MenuStartFlow(this));
        Home = Screens.Add(new HomeViewController(this));
        tabBarController.AddPage(MenuTab.BATTLE, Home);
        foreach (MenuArea area in MenuArea.All())
            area.Join(this);
        view.header.BindController(ShowLeagueRoad, BuyCoins, BuyDiamonds, BuyTokenDoublers, ShowSettings);
    }

    protected override void ShowRecords()
    {
        tabBarController.UpdateUI();
        if (!Home.IsShowingLastMatch)
            view.header.LeagueView.UpdateUI();
    }

    protected override void Start()
    {
        Assemble();
        UIFocusController.Instance.Push(this);
        SoundController.Instance.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        ChangeSceneController.Instance.FinishedLoading();
        SceneObject.Add(new MenuConnection(this)).WhenConnected(OpenMainMenu);
    }

    protected override void OnDestroy()
    {
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        base.OnDestroy();
    }

    private void ShowMainMenu()
    {
        Whereabouts.TellPresence();
        if (Data.Instance.profile is UserInfo profile)
        {
            Data.SetData(new Data());   // the player comes from the profile, and not from the match that he has watched again
            Screens.Get<ProfileViewController>().Show(profile, this, ProfileTab.MATCH_HISTORY);
        }

        if (OnboardingViewController.IsDue(User))
        {
            ShowOnboarding();
        }
        else
        {
            ShowPages();
            StartFlow();
        }

        SoundController.Instance.PlayClip(SFX.DOOR_OPEN);
    }

    internal void ShowPages()
    {
        view.informationAnimController.In();
        ShowTabBar();
        bool isBackFromEvent = Data.Instance.gameSettings is { gameEventType: not GameEventType.NONE };
        tabBarController.DefaultTabIndex = (int)(isBackFromEvent ? MenuTab.EVENTS : MenuTab.BATTLE);
        tabBarController.Open();
    }

    private void SaveBundle(StoreProductType productType, bool isOffered)
    {
        PersistentData.DeleteKey(Variables.BUNDLE_DISABLED + productType);
        PersistentData.Save();
        OnBundleChanged.Invoke(productType, isOffered);
    }
}
