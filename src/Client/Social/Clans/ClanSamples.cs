/*
 * Puts the clan screens on a test stage with recorded server answers, in plain and in extreme
 * states. Samples of a tab's page start with AsMember or AsGuest, which prepare the player and end
 * in ShowPage; the others open from the menu. A sample then opens the page's controller or hands
 * entries straight to the view. Changes to OwnClan.Info belong after AsMember, which stores the
 * recorded clan, and before the page is filled from it.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

internal static class ClanSamples
{
    /// <summary>
    /// WIDEST tests the room for names. MARKUP has tags, one of them unclosed, and reveals whether
    /// a page prints a player's text as written or formats it.
    /// </summary>
    private const string WIDEST = "WWWWWWWWWWWWWWW", MARKUP = "<size=200><b>Knights</b>";

    private static ClanViewController Screen => Screens.Get<ClanViewController>();

    [Sample]
    public static void Home(TestStage stage) => AsMember<ClanInfoViewController>(stage).Open();

    [Sample]
    public static void HomeOfAMember(TestStage stage)
    {
        // Loads the clan first, because the role, the clan and the chat's alerts below are changed
        // in what it has stored.
        ClanInfoViewController page = AsMember<ClanInfoViewController>(stage);
        InformationController.Instance.UserInfo.userClan.role = ClanRole.MEMBER;
        Worsen(OwnClan.Info.clan);
        ChatInbox.Instance.Alerts[ChatSource.OfClan(OwnClan.Info.clan.id).GetAlertKey()] = 120;
        page.Open();
    }

    [Sample]
    public static void Members(TestStage stage) => AsMember<ClanMembersInfoViewController>(stage).Open();

    [Sample]
    public static void MembersWorst(TestStage stage)
    {
        ClanMembersInfoViewController page = AsMember<ClanMembersInfoViewController>(stage);
        Worsen(OwnClan.Info.clan);
        foreach (UserInfo member in OwnClan.Info.members)
        {
            member.accountInfo.alias.Value = WIDEST;
            member.statsInfo.points = 123456;
            member.userClan.donatedCards = 99999;
        }
        page.Open();
        // Gives the page half a second before the third row is pressed; the recording needs at
        // least three members.
        stage.StepSeconds(0.5);
        page.view.list.Items[2].ButtonClick_User();
    }

    [Sample]
    public static void Stats(TestStage stage)
    {
        ClanMembersStatsViewController page = AsMember<ClanMembersStatsViewController>(stage);
        page.Open();
        // Presses the second row right after Open without stepping the stage, so it relies on the
        // list being filled by then.
        page.view.list.Items[1].ButtonClick_ToggleAdvancedStats();
    }

    [Sample]
    public static void Season(TestStage stage)
    {
        // Takes only the view and never opens the controller; the entries come from the members'
        // recorded seasons instead.
        ClanMembersSeasonView view = AsMember<ClanMembersSeasonViewController>(stage).view;
        // Needs game data with a current season, and the first six members need an entry for it.
        int season = InformationController.Instance.GameData.GetCurrentSeason()!.season;
        view.Select(season, season);
        view.ShowEntries(OwnClan.Info, [.. OwnClan.Info.members.Take(6).Select(member => member.userSeasons[season])]);
    }

    [Sample]
    public static void SeasonWorst(TestStage stage)
    {
        ClanMembersSeasonView view = AsMember<ClanMembersSeasonViewController>(stage).view;
        int season = InformationController.Instance.GameData.GetCurrentSeason()!.season;
        // Changes the same six members whose seasons are shown below.
        foreach (UserInfo member in OwnClan.Info.members.Take(6))
        {
            member.accountInfo.alias.Value = WIDEST;
            member.userSeasons[season].points = 123_456;
            member.userSeasons[season].battlePositions = [12_345, 9999, 8888, 7777];
        }

        view.Select(season, season);
        view.ShowEntries(OwnClan.Info, [.. OwnClan.Info.members.Take(6).Select(member => member.userSeasons[season])]);
    }

    [Sample]
    public static void Recruits(TestStage stage)
    {
        RecommendedUsersView view = AsMember<RecommendedUsersViewController>(stage).view;
        var users = Recording.Read<List<RecommendedUser>>("getRecommendedUsers", "recommendedUsers");
        users[4].alias = WIDEST;
        view.ShowEntries(users, OwnClan.Info);
        // The second to fourth rows show a request, an invitation and a new member, while the
        // first keeps its initial state. The fifth has the widest name, so the recording needs
        // five users.
        view.UpdateItem(users[1].userId, ClanRequestType.REQUEST, member: false);
        view.UpdateItem(users[2].userId, ClanRequestType.INVITATION, member: false);
        view.UpdateItem(users[3].userId, null, member: true);
    }

    [Sample]
    public static void Cards(TestStage stage) => AsMember<ClanTradesViewController>(stage).Open();

    [Sample]
    public static void CardsAskedFor(TestStage stage)
    {
        // The first request becomes the player's own and moves to the stage. The second has a
        // sender who matches no member, the third is complete, the fourth sorts to the top as the
        // oldest, and the fifth has the widest name.
        ClanTradesViewController page = AsMember<ClanTradesViewController>(stage);
        List<UserClanCardRequest> requests = OwnClan.Info.cardRequests;
        requests[0].userId = InformationController.LocalUserId;
        requests[0].donatedAmount = 1;
        requests[1].userId = -1;
        requests[1].donatedAmount = 0;
        requests[2].donatedAmount = requests[2].requestedAmount;
        requests[3].creationDate = 0;
        requests[3].donatedAmount = 0;
        // The sender of the fifth request has to be a member of the recorded clan.
        OwnClan.FindMember(requests[4].userId)!.accountInfo.alias.Value = WIDEST;
        page.Open();
    }

    /// <summary>
    /// Needs no clan, so it opens straight from the menu.
    /// </summary>
    [Sample]
    public static void CardAmounts(TestStage stage) => stage.OpenMenu().Present<CardRequestInfoViewController>();

    [Sample]
    public static void Chronicle(TestStage stage)
    {
        ClanLogView view = AsMember<ClanLogViewController>(stage).view;
        var log = Recording.Read<List<ClanLog>>("getClanLog", "clanLogs");
        // Turns the third entry into a removal and replaces its data to suit, with markup as the
        // removed player's alias.
        log[2].type = ClanLogType.USER_REMOVED;
        log[2].data = JObject.FromObject(new { user = new { alias = MARKUP } });
        view.ShowEntries(log);
    }

    [Sample]
    public static void Search(TestStage stage)
    {
        ClanListView view = AsGuest<ClanListViewController>(stage).view;
        var clans = Recording.Read<List<Clan>>("getClans", "clans");
        Worsen(clans[5]);
        // The dictionary maps a clan's id to the player's open request, so the third clan shows an
        // invitation and the fourth a request.
        view.ShowEntries(clans, new() { [clans[2].id] = ClanRequestType.INVITATION, [clans[3].id] = ClanRequestType.REQUEST });
    }

    [Sample]
    public static void Recommended(TestStage stage) => AsGuest<RecommendedClansViewController>(stage).view
        .ShowEntries(Recording.Read<List<RecommendedClan>>("getRecommendedClans", "recommendedClans"), []);

    /// <summary>
    /// Two empty collections bring up the state of a list without entries.
    /// </summary>
    [Sample]
    public static void NoRequests(TestStage stage) => AsGuest<SimpleClanListViewController>(stage).view.ShowEntries([], []);

    [Sample]
    public static void Card(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<BasicClanInfoViewController>().ShowClan(Recording.Read<ClanInfo>("getClan"), menu);
    }

    [Sample]
    public static void CardWorst(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit");
        var clanInfo = Recording.Read<ClanInfo>("getClan");
        Worsen(clanInfo.clan);
        // Adds an invitation for the local player, so the card appears as an invited player sees
        // it.
        clanInfo.requests.Add(new() { userId = InformationController.LocalUserId, type = ClanRequestType.INVITATION });
        Screens.Get<BasicClanInfoViewController>().ShowClan(clanInfo, menu);
    }

    [Sample]
    public static void Founding(TestStage stage) => stage.OpenMenu().Present<CreateClanViewController>();

    [Sample]
    public static void Changing(TestStage stage)
    {
        ClanInfoViewController page = AsMember<ClanInfoViewController>(stage);
        Worsen(OwnClan.Info.clan);
        page.Open();
        page.UpdateClan();
    }

    /// <summary>
    /// Changes the given clan in place, so call it before a page reads the clan.
    /// </summary>
    private static void Worsen(Clan clan)
    {
        clan.name = "WWWWWWWWWWWWWWWWWWWWWWWWW";
        clan.points = 1234567;
        clan.requiredPoints = 20000;
        clan.language = ClanLanguage.ID;
        // The text has 24 + 10 * 26 = 284 characters before it is cut. The range below throws if
        // the longest allowed description exceeds that, so more repeats are needed if the limit
        // grows.
        string words = MARKUP + string.Concat(Enumerable.Repeat(" Wir wollen Mut und Wucht.", 10));
        clan.description = words[..Constants.CLAN_DESCRIPTION_LENGTH_MAX];
    }

    private static T AsMember<T>(TestStage stage) where T : UIViewController
    {
        MenuViewController menu = stage.OpenMenu();
        JObject answer = JObject.Parse(Recording.Text("getUserClan"));
        // Store takes the clan as JSON text, so the parsed part is written back to a string. It
        // has to run before the page is shown, because the member samples read OwnClan.Info.
        OwnClan.Store($"{answer["clanInfo"]}", SharedJson.Read<Dictionary<long, UserPresence>>(answer["memberPresences"]!));
        return ShowPage<T>(menu, ClanViewController.MEMBER_TABS);
    }

    private static T AsGuest<T>(TestStage stage) where T : UIViewController
    {
        // Opens the menu as a player without a clan, whose best score is set to 1500.
        T page = ShowPage<T>(stage.OpenMenu("recruit", user => user.statsInfo.maxPoints = 1500), ClanViewController.GUEST_TABS);
        // The key has the form that CountInvitations writes, the word and an id. UpdateAlerts then
        // tells the badges about it.
        Screen.Alerts["invitations_1"] = 1;
        // Comes after ShowPage, which hides the poster.
        Screen.view.createClanButtonGo.Active = true;
        Screen.UpdateAlerts();
        return page;
    }

    // Shows the view alone, because the controllers would send requests to the server.
    private static T ShowPage<T>(MenuViewController menu, ClanTab[] tabs) where T : UIViewController
    {
        menu.Home.Close();
        menu.view.clanTab.SetSilently(true);
        menu.view.header.ShowFor(MenuTab.CLAN);
        Screen.view.Show();
        Screen.view.createClanButtonGo.Active = false;
        Screen.tabBarController.Offer(tabs);

        // Throws if no tab has a page of this type. Of the two SimpleClanListViewController pages
        // it finds the one for requests, which was added first.
        T page = Screen.tabBarController.viewControllers.OfType<T>().First();
        // The controllers stand in the order of ClanTab, so this index also fits the tabs.
        Screen.view.tabs.Selected = Screen.tabBarController.viewControllers.IndexOf(page);
        // Has to run before viewGo is used in the next line.
        page.PrepareView();
        page.viewGo!.Get<View>()!.Show();
        return page;
    }
}
