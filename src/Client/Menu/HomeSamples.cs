/*
 * Puts the home page, its tiles and the screens over it into chosen states, one for each method
 * marked as a sample. Nearly all start with stage.OpenMenu, whose arrange callback changes the
 * player's record before the menu is built; after that they present a screen through Show, or call
 * its controller directly. Long names, high balances and last enum members strain the layout. Some
 * samples also write to shared state, such as PersistentData or TimeUtils.Offset, which reaches
 * beyond the menu they open.
 */
namespace EmberAndOath.Client;

/// <summary>The home page and its pop-ups.</summary>
internal static class HomeSamples
{
    /// <summary>
    /// Wide letters behind a bold tag that is never closed strain both the width of a text and the
    /// handling of markup in names.
    /// </summary>
    private const string LONG_NAME = "<b>WWWWWWWWWWWW";

    /// <summary>
    /// Nine equal paragraphs with a blank line between them, to make a text far taller than a usual
    /// message.
    /// </summary>
    private static readonly string LONG_NEWS =
        string.Join("\n\n", Enumerable.Repeat("The council has met, and the fires burn on every hill. This weekend each battle counts twice.", 9));

    [Sample]
    public static void Veteran(TestStage stage) => stage.OpenMenu();

    /// <summary>
    /// The callback ignores the user and is used for its timing: it runs after the services are
    /// built and before the menu is assembled, so the menu already finds NoAdvertising.
    /// </summary>
    [Sample]
    public static void WithoutVideos(TestStage stage) => stage.OpenMenu(arrange: _ => PlatformServices.Advertising = new NoAdvertising());

    [Sample]
    public static void Recruit(TestStage stage) => stage.OpenMenu("recruit");

    [Sample]
    public static void Guided(TestStage stage) => stage.OpenMenu("guided");

    [Sample]
    public static void Richest(TestStage stage) => stage.OpenMenu(arrange: user =>
    {
        user.accountInfo.alias.Value = LONG_NAME;
        // GetValues is sorted by value, so the last entry is the highest frame type, and a new one
        // added at the end is picked up without a change here.
        user.accountInfo.frameType.Value = Enum.GetValues<FrameType>()[^1];
        user.accountInfo.colorType.Value = ColorType.PIRATES;
        user.accountInfo.skinType.Value = SkinType.PIRATES;
        Enrich(user);
        user.economyInfo.vipSubscriptionActive.Value = true;
        user.statsInfo.points = 23_456;
        user.statsInfo.league = 11;
        // Does nothing if the user has no current season, because the assignment is skipped on
        // null.
        user.GetCurrentUserSeason()?.battlePositions = [1234, 999, 888, 777];
        RunOnly(GameEventType.FOG_OF_WAR);
    });

    [Sample]
    public static void AllButtons(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu(arrange: Enrich);
        // Can't be done in arrange, since the header doesn't exist until the menu is assembled.
        menu.MenuHeaderView.chatButton.badge.Show(120);
    }

    [Sample]
    public static void TokenMadness(TestStage stage) => stage.OpenMenu(arrange: _ => RunOnly(GameEventType.TOKEN_MADNESS));

    [Sample]
    public static void HiddenTiles(TestStage stage)
    {
        // The tiles are switched on the finished view. A later UpdateUI of the missions tile would
        // set its Active from the player's record again.
        HomeView view = stage.OpenMenu().Home.view;
        view.freeChestView.Active = true;
        view.casualGameButtonView.Active = true;
        view.rankingButton.Active = false;
        view.missionsButtonView.Active = false;
    }

    [Sample]
    public static void FlyingTokens(TestStage stage)
    {
        // Stores a result with 20 chest tokens before the menu opens. The menu's controller is
        // disabled in samples, so the animation that otherwise belongs to the start flow is called
        // by hand.
        MenuViewController menu = stage.OpenMenu(arrange: _ =>
            PersistentData.SetObject(Variables.MATCH_RESULT_DATA, new MatchResultData { position = 1, tokenGain = { chestTokensEarned = 20 } }));
        menu.Home.AnimateTokensAndTrophies();
    }

    [Sample]
    public static void Statistics(TestStage stage)
    {
        // Needs no menu, so it adds a backdrop of its own and signs in just to get statistics for
        // the first panel. The second one shows the empty state for comparison.
        stage.Add(new Backdrop());
        AdvancedStatsView known = new(), unknown = new();
        stage.Add(new Column { Place = Place.Middle(2248, 200), Spacing = 80, Across = Align.STRETCH, Children = [known, unknown] });
        known.Set(stage.SignIn().statsInfo);
        unknown.SetEmpty();
        known.Toggle();
        unknown.Toggle();
    }

    [Sample]
    public static void ChestInfo(TestStage stage) => stage.OpenMenu().Home.ShowBattleChestInfo();

    [Sample]
    public static void News(TestStage stage) =>
        Show<NewsViewController>(stage).ShowNews(new News { contentKey = LocKey.NOTIFICATION_CONTENT_SORRY_GIFT, gift = new() });

    /// <summary>
    /// Maps each language name to the same text, so the long news appears whatever language is set.
    /// </summary>
    [Sample]
    public static void LongNews(TestStage stage) => Show<NewsViewController>(stage).ShowNews(new News
    {
        content = Enum.GetNames<Language>().ToDictionary(language => language, _ => LONG_NEWS),
    });

    [Sample]
    public static void ReportThanks(TestStage stage) =>
        Show<GenericNotificationViewController>(stage).ShowNotification(new NotificationInfo { notificationType = NotificationType.REPORT_SUCCESS });

    [Sample]
    public static void NotificationOfLongNames(TestStage stage) => Show<GenericNotificationViewController>(stage).ShowNotification(new()
    {
        notificationType = NotificationType.BASIC, gift = new(),
        parameters = ["{0} and {1} have sent you this. " + LONG_NEWS, false, LONG_NAME, new string('W', 25)],
    });

    /// <summary>
    /// The parameters are read by position: first the name of the penalty as a string, then a time
    /// two hours ahead on the server's clock.
    /// </summary>
    [Sample]
    public static void Penalty(TestStage stage) => Show<PenaltyNotificationViewController>(stage).ShowNotification(
        new NotificationInfo { parameters = [nameof(PenaltyType.SURRENDER_ONLINE_BAN), ServerClock.Now + 2 * ServerClock.HOUR] });

    [Sample]
    public static void PatchNotes(TestStage stage) => Show<PatchNotesViewController>(stage);

    [Sample]
    public static void RateMe(TestStage stage) => Show<RateMeViewController>(stage);

    [Sample]
    public static void AskForNotifications(TestStage stage) => Show<AskForNotificationController>(stage);

    [Sample]
    public static void Survey(TestStage stage) => Show<RewardedSurveyController>(stage);

    [Sample]
    public static void SeasonStart(TestStage stage) => Show<SeasonStartViewController>(stage);

    [Sample]
    public static void LinkAccountWithoutProviders(TestStage stage) => stage.OpenMenu().OpenLinkPanel(LinkMode.LINK_ACCOUNT);

    [Sample]
    public static void DesktopEdition(TestStage stage) => Show<PcVersionPopUpViewController>(stage);

    [Sample]
    public static void FacebookSession(TestStage stage) => Show<FBSessionExpiredViewController>(stage);

    [Sample]
    public static void ChangeAlias(TestStage stage) =>
        stage.OpenMenu(arrange: user => user.economyInfo.usedFreeNameChange = true).Present<ChangeAliasViewController>();

    [Sample]
    public static void LostConnection(TestStage stage) => Show<LostConnectionViewController>(stage);

    /// <summary>
    /// Hands the request straight to ShowRequest, so neither the pending invitations nor the check
    /// for a ban in ShouldShow matter here.
    /// </summary>
    [Sample]
    public static void Invitation(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<MatchRequestViewController>().ShowRequest(new MatchRequest { alias = LONG_NAME }, menu);
    }

    [Sample]
    public static void Call(TestStage stage) => Ring(stage, "Mirova");

    [Sample]
    public static void CallOfLongestName(TestStage stage) => Ring(stage, LONG_NAME);

    [Sample]
    public static void Report(TestStage stage) => Show<ReportViewController>(stage);

    /// <summary>
    /// Adds 200 letters without a space, so the field can't break the line between words.
    /// </summary>
    [Sample]
    public static void LongReport(TestStage stage) => Show<ReportViewController>(stage).view.inputField.Text = LONG_NAME + new string('W', 200);

    [Sample]
    public static void BattleChest(TestStage stage) => Show<LeagueInfoViewController>(stage);

    [Sample]
    public static void Information(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<GenericInfoViewController>().Show(
            Localization.LocalizeKey(LocKey.BATTLE_TOKENS), Localization.LocalizeKey(LocKey.BATTLE_CHEST_INFO_TOKENS), menu);
    }

    [Sample]
    public static void UserMenu(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("admin");
        // The coins button only lends its rectangle as the place beside which the tooltip opens.
        TooltipManager.Instance.ShowUserTooltip(987_654, menu.MenuHeaderView.coinsButton.Rect);
    }

    [Sample]
    public static void Banners(TestStage stage)
    {
        stage.OpenMenu();
        // Raises the events directly, so that their listeners react although no mission or
        // achievement has changed in the record.
        EventsManager.Instance.OnMissionChange.Invoke(MissionType.PLAY_4_FFA, 3, 1);
        EventsManager.Instance.OnAchievementUnlocked.Invoke(Enum.GetValues<AchievementType>()[^1]);
        ToastViewController.Instance.Show(LocKey.COPIED);
        TimeUtils.Offset = ServerClock.HOUR;
        stage.Add(new CircleTimer { Place = Place.At(Spot.BOTTOM_RIGHT, 60, 260) }).StartTimer(3.3f);
    }

    /// <summary>
    /// Opens the menu, presents the screen and returns it, so a caller fills it when it is already
    /// open. This relies on Screens.Get returning the same instance that Present has shown.
    /// </summary>
    private static T Show<T>(TestStage stage) where T : UIModalViewController, new()
    {
        stage.OpenMenu().Present<T>();
        return Screens.Get<T>();
    }

    /// <summary>
    /// The request carries only the caller's id. So a user with that id and the wanted alias is put
    /// into the cache first, because without a connection the name can't come from the server.
    /// </summary>
    private static void Ring(TestStage stage, string alias)
    {
        MenuViewController menu = stage.OpenMenu();
        UserInfo caller = new();
        caller.accountInfo.userId = 987_654;
        caller.accountInfo.alias.Value = alias;
        CacheManager.Instance.Keep(caller);
        Screens.Get<VoiceChatRequestViewController>().ShowRequest(new VoiceChatRequest { userId = caller.accountInfo.userId }, menu);
    }

    /// <summary>
    /// Changes only the record, so it has to run as arrange, or within it, for the menu to be built
    /// with these balances.
    /// </summary>
    private static void Enrich(UserInfo user)
    {
        EconomyInfo economy = user.economyInfo;
        economy.softCurrency.Value = 9_999_999;
        economy.hardCurrency.Value = 99_999;
        economy.tokenBoostAmount.Value = 9999;
    }

    /// <summary>
    /// Changes the shared GameData: the given type becomes active and all others inactive. The type
    /// must be in the map, since it is looked up by key afterwards.
    /// </summary>
    private static void RunOnly(GameEventType type)
    {
        foreach (GameEvent each in InformationController.Instance.GameData.gameEventsMap.Values)
            each.state = each.type == type ? GameEventState.ACTIVE : GameEventState.INACTIVE;
        // Moves the start of the last series an hour back, so that it has already begun. An event
        // without a series is left as it is.
        InformationController.Instance.GameData.gameEventsMap[type].series.LastOrDefault()?.startDate = ServerClock.Now - ServerClock.HOUR;
    }
}
