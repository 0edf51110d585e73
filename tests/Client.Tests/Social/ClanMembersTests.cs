/*
 * Covers life inside a clan: roles, join requests, invitations, recruits, seasons, leaving and the
 * chronicle. Nearly all of it starts with ArriveAsMember, which sets the veteran's role on the
 * server, and then works in a tab from OpenTab, answering questions with Confirm. Some tests alter
 * OwnClan's records directly to reach a state that the server does not have, such as a full clan
 * or a sole commander. Others change the server or its clock and wait for the page to follow.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client.Tests;

public sealed class ClanMembersTests : ClanTest
{
    /// <summary>
    /// Serves as a filter for the menu's entries that concern roles. Where keeps the menu's own
    /// order, so the expected arrays below must be in that order, not in this one.
    /// </summary>
    private static readonly LocKey[] ROLE_ENTRIES = [PROMOTE_TO_ADMIN, PROMOTE_TO_ELDER, DEMOTE_TO_ELDER, DEMOTE_TO_MEMBER, KICK_FROM_CLAN];

    [Theory]
    [InlineData(ClanRole.ADMIN, ClanRole.ADMIN, new[] { DEMOTE_TO_ELDER, KICK_FROM_CLAN })]
    [InlineData(ClanRole.ADMIN, ClanRole.ELDER, new[] { PROMOTE_TO_ADMIN, DEMOTE_TO_MEMBER, KICK_FROM_CLAN })]
    [InlineData(ClanRole.ADMIN, ClanRole.MEMBER, new[] { PROMOTE_TO_ELDER, KICK_FROM_CLAN })]
    [InlineData(ClanRole.ELDER, ClanRole.MEMBER, new[] { KICK_FROM_CLAN })]
    [InlineData(ClanRole.ELDER, ClanRole.ELDER, new LocKey[0])]
    [InlineData(ClanRole.MEMBER, ClanRole.MEMBER, new LocKey[0])]
    public void The_menu_offers_what_the_server_allows(ClanRole own, ClanRole theirs, LocKey[] offered)
    {
        ArriveAsMember(own);
        Assert.Equal(own != ClanRole.MEMBER, Stage.See<ClanInfoView>().joinRequests.Active);
        // Leaving out the own row matters when both roles are equal, as the player would otherwise
        // match himself.
        ClanMemberInfoItem row = OpenTab<ClanMembersInfoViewController>(ClanTab.MEMBERS).view.list.Items
            .First(item => !item.IsOwn && item.Member.userClan.role == theirs);

        row.ButtonClick_User();
        Assert.Equal(offered, MenuEntries.Where(ROLE_ENTRIES.Contains));

        long userId = row.Member.accountInfo.userId;
        // Asks the server directly, past the menu. Each case that offers anything offers
        // expulsion, so a non-empty menu must go with success and an empty one with a refusal.
        Assert.Equal(offered.Length > 0 ? ClanServiceResult.SUCCESS : ClanServiceResult.INSUFFICIENT_PERMISSIONS,
            Ask<ClanServiceResult, string?>(done => ClanService.RemoveUserFromClan(userId, done)).Item1);
    }

    [Fact]
    public void An_officer_is_lowered_and_then_expelled()
    {
        ArriveAsMember();
        ClanMembersInfoView view = OpenTab<ClanMembersInfoViewController>(ClanTab.MEMBERS).view;
        // Member and count are taken now, because the row leaves the list when the member is
        // expelled.
        ClanMemberInfoItem row = view.list.Items.First(item => item.Member.userClan.role == ClanRole.ELDER);
        (UserInfo member, int before) = (row.Member, view.list.Items.Count);

        Stage.Press(row);
        Stage.Press(DEMOTE_TO_MEMBER);
        Confirm(DEMOTE_CONFIRM);
        // Read from the record captured above, so the demotion has to change that same object.
        Assert.Equal(ClanRole.MEMBER, member.userClan.role);
        Stage.Press(row);
        Stage.Press(KICK_FROM_CLAN);
        Confirm(KICK_FROM_CLAN_CONFIRM);

        Assert.Equal(before - 1, view.list.Items.Count);
        Assert.Null(OwnClan.FindMember(member.accountInfo.userId));
    }

    [Fact]
    public void An_officer_lets_in_turns_away_and_withdraws_and_a_full_clan_takes_nobody()
    {
        ArriveAsMember(ClanRole.ELDER);
        ClanInfoView view = Stage.See<ClanInfoView>();
        // The pool is asked again before each press, because an answered request leaves it and the
        // next one moves up to index 0.
        long first = view.joinRequestPool.GetActiveItems()[0].UserId;

        Stage.Press(view.joinRequestPool.GetActiveItems()[0].answer.yesButton);
        Confirm(ACCEPT_REQUEST_CONFIRM);
        Assert.NotNull(OwnClan.FindMember(first));

        // Only the client's count is raised, which is enough for the alert. The request survives
        // the failed attempt and is then declined.
        OwnClan.Info.clan.memberCount = GameData.clanMaxMembersV2;
        Stage.Press(view.joinRequestPool.GetActiveItems()[0].answer.yesButton);
        Confirm(CLAN_FULL, OK);
        Stage.Press(view.joinRequestPool.GetActiveItems()[0].answer.noButton);
        Confirm(REJECT_REQUEST_CONFIRM);
        Stage.Press(CLAN_WITHDRAW);
        Confirm(CANCEL_INVITATION_CONFIRM);

        // Of three requests one was accepted and one declined, which leaves 1. The only invitation
        // was withdrawn, so its section is hidden.
        Assert.Equal((1, false), (view.joinRequestPool.GetActiveItemCount(), view.invitations.Active));
        // The server keeps requests and invitations in one list, so a single entry shows that the
        // withdrawal arrived there too.
        Assert.Single(Ask<ClanServiceResult, ClanInfo?>(done => ClanService.GetClan(OwnClan.Info.clan.id, done)).Item2!.requests);
    }

    [Fact]
    public void Who_is_promoted_can_look_for_recruits_at_once()
    {
        ArriveAsMember(ClanRole.MEMBER);
        SceneObject recruits = ClanScreen.tabBarController.GetTab((int)ClanTab.RECOMMENDED_PLAYERS);
        Assert.False(recruits.Active);

        // The promotion happens on the server alone. The tab has to appear without the page being
        // opened again.
        Server.Change(Accounts.VETERAN, new { userClan = new { role = "ELDER" } });
        WaitUntil(() => recruits.Active);
    }

    [Fact]
    public void A_recruit_who_is_made_up_accepts_the_invitation()
    {
        ArriveAsMember();
        // An id above 200 picks a recruit who accepts by himself once the clock has moved on.
        RecommendedUserItem row = OpenTab<RecommendedUsersViewController>(ClanTab.RECOMMENDED_PLAYERS).view.list.Items
            .First(item => item.inviteButton.Active && item.UserId > 200);

        row.inviteButton.Submit();
        Confirm(INVITE_CONFIRM);
        Assert.True(row.cancelButton.Active && !row.inviteButton.Active);
        Assert.Contains(OwnClan.Info.requests, request => request.userId == row.UserId && request.type == ClanRequestType.INVITATION);

        Server.AdvanceClock(TimeSpan.FromSeconds(5));
        // The new member comes with the clan that is fetched when the page opens again.
        ClanScreen.Reopen();
        WaitUntil(() => OwnClan.FindMember(row.UserId) is not null);
    }

    [Fact]
    public void Recruits_who_have_asked_are_let_in_or_turned_away_in_their_rows()
    {
        ArriveAsMember();
        RecommendedUsersView view = OpenTab<RecommendedUsersViewController>(ClanTab.RECOMMENDED_PLAYERS).view;
        // The players who have asked are put into the list by hand, so that their rows carry the
        // yes and no buttons. At least two requests are needed for the two rows taken below.
        view.ShowEntries([.. OwnClan.Info.requests.Where(request => request.type == ClanRequestType.REQUEST)
            .Select(request => new RecommendedUser { userId = request.userId })], OwnClan.Info);
        (RecommendedUserItem welcome, RecommendedUserItem unwanted) = (view.list.Items[0], view.list.Items[1]);

        Stage.Press(welcome.answer.yesButton);
        Confirm(ACCEPT_REQUEST_CONFIRM);
        Stage.Press(unwanted.answer.noButton);
        Confirm(REJECT_REQUEST_CONFIRM);

        Assert.True(welcome.Data.member && OwnClan.FindMember(welcome.UserId) is not null);
        // A declined player can be invited again, and his request is gone from the clan's records.
        Assert.True(unwanted.inviteButton.Active && !OwnClan.Info.requests.Exists(request => request.userId == unwanted.UserId));
    }

    [Fact]
    public void Who_is_expelled_while_something_covers_the_page_finds_other_clans_under_it()
    {
        ArriveAsMember();
        OpenTab<ClanMembersInfoViewController>(ClanTab.MEMBERS).Present<GenericInfoViewController>();
        // Takes the clan away in the client's records while another page lies on top. That page
        // must stay open, and the change shows once it is closed.
        InformationController.Instance.SetUserClan("{ clanId: null }");
        Stage.StepSeconds(1);
        Assert.True(Screens.Get<GenericInfoViewController>().IsOpen());

        Screens.Get<GenericInfoViewController>().Close();
        Stage.See<RecommendedClansView>();
    }

    [Fact]
    public void The_last_commander_cannot_leave_the_others()
    {
        ArriveAsMember();
        // With the others lowered in the client's records, the player is the only commander left.
        // The refusal therefore comes without a call to leaveClan.
        foreach (UserInfo member in OwnClan.Info.members.Where(member => member.accountInfo.userId != Me.accountInfo.userId))
            member.userClan.role = ClanRole.ELDER;

        OpenTab<ClanInfoViewController>(ClanTab.INFO).LeaveClan();

        Confirm(LEAVE_CLAN_NOT_ENOUGH_ADMINS, OK);
        Assert.Equal(0, Server.CountOf(API + "leaveClan"));
    }

    [Fact]
    public void Seasons_are_fetched_where_the_player_stops_and_who_missed_one_comes_last()
    {
        ArriveAsMember();
        // Gives one member an id that should match no result, so that the list has a row without
        // points.
        OwnClan.Info.members[1].accountInfo.userId = -1;
        ClanMembersSeasonViewController page = OpenTab<ClanMembersSeasonViewController>(ClanTab.SEASON);
        // Three quick steps back pass two seasons without stopping. Only the one where the
        // selector rests is fetched, as the count at the end proves.
        for (int step = 0; step < 3; step++)
            page.view.seasonSelector.OnStep.Invoke(-1);
        WaitUntil(() => page.view.list.Items.Count > 0);

        List<int?> Points() => [.. page.view.list.Items.Select(item => item.Entry.Points)];
        // The missing points are split off because Order would put nulls first, while the page has
        // them last. Results of 5, 9 and none must show as 9, 5, none, and after the next SortBy
        // as 5, 9, none.
        List<int?> played = [.. Points().Where(points => points is not null).Order()], missed = [.. Points().Where(points => points is null)];
        Assert.True(played.Count > 1 && missed.Count > 0);
        Assert.Equal([.. played.AsEnumerable().Reverse(), .. missed], Points());
        page.view.SortBy(ClanMemberStatsSortOrder.POINTS);
        Assert.Equal([.. played, .. missed], Points());

        // Going forward and back at once returns to a season already fetched. Its rows must be
        // there without waiting, and two seconds later there is still just one call.
        page.view.seasonSelector.OnStep.Invoke(1);
        page.view.seasonSelector.OnStep.Invoke(-1);
        Assert.NotEmpty(Points());
        Stage.StepSeconds(2);
        Assert.Equal(1, Server.CountOf("GET_USER_SEASONS"));
    }

    [Fact]
    public void A_clan_that_cannot_be_fetched_opens_no_tab()
    {
        ArriveAsMember();
        // Set after arrival, so the first fetch succeeds and only the reopening fails.
        Server.Refuse(API + "getUserClan", ClanServiceResult.INVALID_DATA);

        ClanScreen.Reopen();

        Stage.Read(ERROR_INVALID_DATA);
        Assert.False(ClanScreen.tabBarController.IsOpen());
    }

    /// <summary>
    /// An unknown helper is left out when someone joins but shown as a question mark when someone
    /// is expelled. An unknown type gives an empty sentence even if its data has an unexpected
    /// shape.
    /// </summary>
    [Theory]
    [InlineData("USER_JOINED", "{user: {alias: '<b>Ann'}}", "<b>Ann joined")]
    [InlineData("USER_JOINED", "{user: {alias: 'Ann'}, byUser: {alias: 'Ben'}}", "Ann joined, welcomed by Ben")]
    [InlineData("USER_JOINED_BY_INVITATION", "{user: {alias: 'Ann'}, byUser: null}", "Ann joined")]
    [InlineData("USER_REMOVED", "{user: {alias: 'Ann'}}", "Ann was expelled by ?")]
    [InlineData("USER_ROLE_CHANGED", "{user: {alias: 'Ann'}, byUser: {alias: 'Ben'}, clanRole: 'ADMIN'}",
        "Ann is now Commander, by order of Ben")]
    [InlineData("SOMETHING_NEW", "{user: 7}", "")]
    public void The_chronicle_tells_what_it_knows(string type, string data, string sentence)
    {
        var item = new ClanLogItem();

        item.Initialize(SharedJson.Read<ClanLog>($"{{type: '{type}', data: {data}}}"));

        // The expected sentence is escaped as well, so the tag in the first alias must appear as
        // plain text. Only the item's own colour tags are removed before comparing.
        Assert.Equal(PlayerText.Escape(sentence), item.nameLabel.Text.Replace("<color=#a69f8d>", "").Replace("</color>", ""));
    }
}
