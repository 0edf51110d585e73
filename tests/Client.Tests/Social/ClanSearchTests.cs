/*
 * Follows a player without a clan as he searches, asks, is invited and joins. Most tests log in
 * through ArriveAsGuest and open the list or the invitations with OpenTab. Invitations and
 * requests are held in Me.userClanRequests, which feeds the counter on the menu's clan tab, and a
 * test that edits this list itself has to call NoteChange. Clans are shown both in rows and on a
 * card, and the two must agree about a request.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client.Tests;

public sealed class ClanSearchTests : ClanTest
{
    /// <summary>
    /// Several reasons apply at once, and the order of the checks decides. The third case lacks
    /// both room and trophies and is told that the clan is full. The fourth has room, so the
    /// trophies come up.
    /// </summary>
    [Theory]
    [InlineData(false, true, true, false, REACH_X_LEAGUE_FOR_CLAN)]
    [InlineData(true, true, true, false, ERROR_YOU_ALREADY_HAVE_CLAN)]
    [InlineData(true, false, true, false, CLAN_FULL)]
    [InlineData(true, false, false, false, NOT_ENOUGH_TROPHIES)]
    [InlineData(true, false, true, true, CLAN_FULL)]
    public void Who_cannot_join_is_told_the_first_reason(bool hasLeague, bool hasClan, bool isFull, bool isInvited, LocKey told)
    {
        Arrive(Accounts.RECRUIT);
        Me.statsInfo.maxPoints = hasLeague ? 1500 : 0;
        // A player without a league gets no clan here, so the first case sets the league against
        // the full clan and the trophies only.
        Me.userClan.clanId.Value = hasLeague && hasClan ? "another" : null;
        // Asking for one point more than the player has makes the trophies insufficient in each
        // case.
        var clan = new Clan { id = "clan03", memberCount = isFull ? GameData.clanMaxMembersV2 : 1, requiredPoints = Me.statsInfo.points + 1 };
        var joining = new ClanJoining(Menu, () => { }, (_, _) => { });

        (isInvited ? joining.AcceptInvitation : (Action<Clan>)joining.JoinClan)(clan);

        Assert.Equal(Localization.Say(told, 2), Alert);
        var actions = new ClanActions(600, 120, Align.CENTRE);
        actions.Show(clan, pending: null);
        // The yes button may stay usable when only trophies are missing, since an invitation does
        // not require them.
        Assert.Equal((true, true), (actions.joinButtonGo.IsGreyed, actions.answer.yesButton.IsGreyed || told == NOT_ENOUGH_TROPHIES));
        Assert.False(SpinnerViewController.Instance.IsOpen);
    }

    [Fact]
    public void Invitations_count_until_they_are_seen_and_need_no_trophies()
    {
        // With 0 points the player could not join the demanding clan on his own, which makes
        // accepting its invitation the proof.
        ArriveAsGuest(points: 0);
        Assert.Equal(2, Menu.view.clanTab.Count);

        List<ClanItem> rows = OpenTab<SimpleClanListViewController>(ClanTab.INVITATIONS).view.clanListPool.Items;
        Assert.Equal(0, Menu.view.clanTab.Count);
        // Opening the tab stores a mark for each request under its id, and that is why the counter
        // drops to 0.
        Assert.All(Me.userClanRequests, request => Assert.True(PersistentData.GetBool(Variables.CLAN_INVITATION_SEEN + request.id, false)));

        // Single demands that exactly one of the invitations asks for points, and that exactly one
        // other row exists.
        ClanItem demanding = rows.Single(row => row.Data.clan.requiredPoints > 0), other = rows.Single(row => row != demanding);
        Stage.Press(other.actions.answer.noButton);
        // The first answer must be through before the second invitation is accepted.
        WaitUntil(() => other.Data.clanRequestType is null);
        Stage.Press(demanding.actions.answer.yesButton);

        Stage.See<ClanInfoView>();
        Assert.Equal(demanding.Data.clan.id, Me.userClan.clanId.Value);
        Assert.Equal(7, ClanScreen.tabBarController.tabs.Count(tab => tab.Active));
        Assert.False(ClanScreen.view.createClanButtonGo.Active);
    }

    [Fact]
    public void An_invitation_that_comes_later_counts_too()
    {
        ArriveAsGuest();
        Me.userClanRequests.Add(new UserClanRequest { id = "late", clanId = "clan12", type = ClanRequestType.INVITATION });
        InformationController.Instance.NoteChange();
        WaitUntil(() => Menu.view.clanTab.Count == 3);

        Me.userClanRequests.RemoveAll(request => request.id == "late");
        InformationController.Instance.NoteChange();
        WaitUntil(() => Menu.view.clanTab.Count == 2);
    }

    /// <summary>
    /// Logs in without ArriveAsGuest, which would set a sufficient best score and open the clan
    /// page. Here the best score is 0, so pressing the tab leads to an explanation.
    /// </summary>
    [Fact]
    public void Who_is_invited_before_he_can_join_is_told_from_when_on()
    {
        Arrive(Accounts.RECRUIT);
        Me.statsInfo.maxPoints = 0;
        Me.userClanRequests.Add(new UserClanRequest { id = "early", clanId = "clan12", type = ClanRequestType.INVITATION });
        InformationController.Instance.NoteChange();
        WaitUntil(() => Menu.view.clanTab.Count == 1);

        Stage.Press(Menu.view.clanTab);
        Stage.Read(Localization.Say(RECEIVED_INVITATION));
        Stage.Read(Localization.Say(REACH_X_LEAGUE_FOR_CLAN, 2));
    }

    [Fact]
    public void Who_is_let_in_while_looking_around_sees_the_clan()
    {
        ArriveAsGuest();
        // The server is changed first, so that the clan fetched after the client's update fits the
        // account.
        Server.Change(Accounts.RECRUIT, new { userClan = new { clanId = "clan12", role = "MEMBER" } });
        InformationController.Instance.SetUserClan("{ clanId: 'clan12', role: 'MEMBER' }");

        Stage.See<ClanInfoView>();
    }

    [Fact]
    public void A_request_made_on_the_card_shows_in_the_row_and_can_be_withdrawn_there()
    {
        ArriveAsGuest();
        ClanListViewController page = OpenClanList();
        Stage.Choose(page.view.joinTypeDropdown, Localization.Say(JOIN_REQUEST));
        Stage.Choose(page.view.languageDropdown, "English");
        // The two filters together leave one clan, so index 0 is certain to be the one that takes
        // requests.
        WaitUntil(() => page.view.clanListPool.Items.Count == 1);
        ClanItem row = page.view.clanListPool.Items[0];

        Stage.Press(row);
        Stage.Press<BasicClanInfoView>(card => card.actions.requestButtonGo);
        Stage.See<BasicClanInfoView>(card => card.actions.cancelRequestButtonGo.Active);
        // Closes the card to reach the row beneath. The row was taken before the request was made,
        // so it has to have followed the card.
        Stage.Press(Key.ESCAPE);
        Stage.Press(row.actions.cancelRequestButtonGo);

        WaitUntil(() => row.actions.requestButtonGo.Active);
        // Looks for requests only, because the guest's invitations are kept in the same list.
        Assert.DoesNotContain(Server.Read(Accounts.RECRUIT).userClanRequests, request => request.type == ClanRequestType.REQUEST);
    }

    [Fact]
    public void The_card_can_be_asked_for_again_while_it_is_open()
    {
        ArriveAsGuest();
        ClanListViewController page = OpenClanList();
        Stage.Press(page.view.clanListPool.Items[0]);
        BasicClanInfoViewController card = WaitFor<BasicClanInfoViewController>();

        // Asks for another clan while the card is still showing the first, so the same card has to
        // change its content.
        card.FetchAndShow("clan12", Menu);

        Stage.Read("Naga Laut", within: card.view);
        Assert.False(page.IsPresentingModal());
        Assert.Empty(Eyes.All<EmberButton>(card.view.actions));   // nobody can join a closed clan
    }

    [Fact]
    public void The_late_answer_to_an_earlier_search_is_not_shown()
    {
        ArriveAsGuest();
        ClanListViewController page = OpenClanList();
        LetsAnswersBeLate = true;
        Server.Delay(API + "getClans", seconds: 0.5);
        page.ClanSearch(new("", null, null, hideFull: false));
        // Opening the list already made one call. A count of 2 therefore means that the wide
        // search is on its way when the narrow one starts.
        WaitUntil(() => Server.CountOf(API + "getClans") == 2);
        page.ClanSearch(new("Naga", null, null, hideFull: false));
        WaitUntil(() => page.view.clanListPool.Items.Count == 1);

        // The delayed answer to the first search arrives before this one.
        Server.Delay(API + "getClan", seconds: 1);
        page.ViewClan(page.view.clanListPool.Items[0].Data.clan);
        WaitFor<BasicClanInfoViewController>();

        Assert.Equal("Naga Laut", Assert.Single(page.view.clanListPool.Items).Data.clan.name);
    }

    private ClanListViewController OpenClanList()
    {
        ClanListViewController page = OpenTab<ClanListViewController>(ClanTab.LIST);
        // An open page can still be empty, and the callers index the rows at once.
        WaitUntil(() => page.view.clanListPool.Items.Count > 0);
        return page;
    }
}
