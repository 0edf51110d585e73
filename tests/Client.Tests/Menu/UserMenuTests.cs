/*
 * Opens the menu that belongs to another player, and checks which options it offers and what they
 * bring about. Show puts it up, Stage.Press picks an option by its text key, and Items reads the
 * options that are active at that moment. The first test sets the relation to the other player
 * directly in the client's records, while the others go through the server. There, WaitForAnswer
 * stands between a request and the check of its outcome.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client.Tests;

public sealed class UserMenuTests : MenuTest
{
    private const long OTHER = 102;

    /// <summary>
    /// Needs an open tooltip. It is read afresh at each use, so it follows when the menu is shown
    /// again.
    /// </summary>
    private static List<TooltipOptionItem> Items => Scenes.FindFirst<TooltipView>()!.optionsPool.GetActiveItems();

    [Theory]
    [InlineData("stranger", new[] { USER_TOOLTIP_ADD_FRIEND, USER_TOOLTIP_CHAT, INVITE_TO_CLAN })]
    [InlineData("asked", new[] { USER_TOOLTIP_REMOVE_FRIEND, USER_TOOLTIP_CHAT, INVITE_TO_CLAN })]
    [InlineData("asking", new[] { USER_TOOLTIP_ACCEPT_FRIEND, USER_TOOLTIP_REJECT_FRIEND, USER_TOOLTIP_CHAT, INVITE_TO_CLAN })]
    [InlineData("playing", new[] { USER_TOOLTIP_ADD_FRIEND, USER_TOOLTIP_CHAT, USER_TOOLTIP_SPECTATE, INVITE_TO_CLAN })]
    [InlineData("invited", new[] { USER_TOOLTIP_ADD_FRIEND, USER_TOOLTIP_CHAT, CANCEL_CLAN_INVITATION })]
    public void It_offers_what_can_be_done_with_that_player_now(string who, LocKey[] expected)
    {
        Arrive();
        InformationController records = InformationController.Instance;
        // Both cases have the same state, and the inviter makes the difference: if it is the other
        // player, the request can be accepted or rejected, and if it is the player himself, it can
        // only be removed.
        if (who is "asked" or "asking")
            Me.userFriendships[OTHER] = new() { state = FriendshipState.INVITED, inviterUserId = who == "asking" ? OTHER : Me.accountInfo.userId };
        if (who == "playing")
            records.SetUserPresence(OTHER, """{"state": "RANKED_MATCH", "data": {"matchId": 5}}""");
        if (who == "invited")
            records.SetClanInfo("""{"requests": [{"userId": 102, "type": "INVITATION"}]}""");

        Show();
        // The cases list only what varies; viewing the profile always comes first, with reporting
        // and blocking at the end.
        Assert.Equal([USER_TOOLTIP_VIEW_PROFILE, .. expected, USER_TOOLTIP_REPORT, USER_TOOLTIP_BLOCK],
            Items.Select(item => item.Option.locKey!.Value));
    }

    [Fact]
    public void A_player_is_blocked_and_reported_from_it()
    {
        Arrive();
        Show();
        Stage.Press(USER_TOOLTIP_BLOCK);
        WaitForAnswer();
        Stage.Press(OK);
        // Read from the server's record, so a block that is only shown in the client wouldn't do.
        Assert.Contains(OTHER, Server.Read(Accounts.VETERAN).policyInfo.blockedUserIds);

        Show();
        // Blocking is the last option, and after the block its opposite must stand in the same
        // place.
        Assert.Equal(USER_TOOLTIP_UNBLOCK, Items[^1].Option.locKey);
        Stage.Press(USER_TOOLTIP_REPORT);
        Stage.Press(REPORT_REASON_SPAM);
        Assert.Equal(ReportReason.SPAM, Screens.Get<ReportViewController>().view.Reason);
        Stage.Press(REPORT_SEND);
        WaitUntil(() => Alert == Localization.Say(REPORT_THANKS));
    }

    [Theory]
    [InlineData(INVITE_TO_CLAN, CANCEL_CLAN_INVITATION)]
    [InlineData(USER_TOOLTIP_ADD_FRIEND, USER_TOOLTIP_REMOVE_FRIEND)]
    public void What_was_asked_of_a_player_can_be_taken_back(LocKey ask, LocKey takeBack)
    {
        long stranger = Server.Read(Accounts.GUIDED).accountInfo.userId;
        Arrive();
        WaitUntil(() => InformationController.Instance.ClanInfo is not null);   // it arrives after the menu has opened

        // Asking a second time shows that taking back leaves nothing behind that would stand in
        // the way of a new request.
        foreach (LocKey option in (LocKey[])[ask, takeBack, ask])
        {
            Show(stranger);
            Stage.Press(option);
            if (option == USER_TOOLTIP_REMOVE_FRIEND)
                Stage.Press(YES);
            WaitForAnswer();
            // Leaves a second for an alert that comes after the answer.
            Stage.StepSeconds(1);
            Assert.Null(Alert);
        }
    }

    [Fact]
    public void A_player_who_has_yet_to_agree_is_not_called_a_friend()
    {
        long stranger = Server.Read(Accounts.GUIDED).accountInfo.userId;
        Arrive();

        Show(stranger);
        Stage.Press(USER_TOOLTIP_ADD_FRIEND);
        WaitUntil(() => Scenes.FindFirst<Toast>() is { } toast && toast.Text == Localization.Say(OUTGOING_FRIEND_REQUEST));
    }

    [Fact]
    public void No_way_leads_a_banned_player_into_the_chat()
    {
        Arrive(Accounts.BANNED);

        Menu.OpenChat();
        // Dismisses the alert of the first way, so that the one found at the end belongs to the
        // second.
        Stage.Press(OK);
        Show();
        Stage.Press(USER_TOOLTIP_CHAT);
        WaitForAnswer();
        Assert.True(!ChatViewController.Instance.IsOpen() && Alert is not null);
    }

    /// <summary>
    /// The coins button only lends its place on the screen; the options depend on the user id.
    /// </summary>
    private static void Show(long userId = OTHER) => TooltipManager.Instance.ShowUserTooltip(userId, Menu.MenuHeaderView.coinsButton.Rect);
}
