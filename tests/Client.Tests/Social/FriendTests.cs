/*
 * Exercises the friends' room of the chat: its lists, requests, search, invitation link and
 * blocking, and who may see a player's presence. The constructor logs in and opens the chat, and
 * OpenTab then leads into the room. Tests change friendships through the buttons or straight in
 * InformationController, call Settle and compare the rows, the alert counters or the stored
 * presences.
 */
namespace EmberAndOath.Client.Tests;

public sealed class FriendTests : ChatTest
{
    /// <summary>
    /// xUnit creates a new instance for each test, so each one starts from its own login and open
    /// window.
    /// </summary>
    public FriendTests()
    {
        Arrive();
        Open();
    }

    [Fact]
    public void Friends_who_are_online_stand_first_and_each_group_is_in_order()
    {
        Dictionary<long, UserPresence> presences = InformationController.Instance.UserPresences;
        // Only the recruit counts as online. Player 103 has no presence entry and the admin has
        // the state NONE, and both end up in the second group. Its order is not by rising alias,
        // as Warden stands before Old Gideon.
        Me.userFriendships = new long[] { RECRUIT, 103, ADMIN }.ToDictionary(id => id, _ => new UserFriendship { state = FriendshipState.ACCEPTED });
        presences.Clear();
        presences[RECRUIT] = new() { state = PresenceState.RANKED_MATCH };
        presences[ADMIN] = new() { state = PresenceState.NONE };

        OpenTab(LocKey.ALL_FRIENDS);

        Assert.Equal(["Rookie Robin", "Warden", "Old Gideon"], Rows<FriendItem>().Select(row => row.UserInfo.accountInfo.alias.Value));
    }

    [Fact]
    public void Requests_are_seen_accepted_declined_and_withdrawn()
    {
        Assert.Equal(2, ChatInbox.Instance.Alerts[ChatAlerts.FRIENDS]);
        OpenTab(LocKey.PENDING_FRIENDS);
        Assert.Equal(0, ChatInbox.Instance.Alerts[ChatAlerts.FRIENDS]);

        // Settle follows each press, so the next search sees the rows that are left. Accepted,
        // declined and withdrawn requests all leave this list.
        Answer(row => row.answers.yesButton);
        Answer(row => row.answers.noButton);
        Answer(row => row.cancelButton);

        Assert.Empty(Rows<PendingFriendItem>());
        // All 11 entries left on the server are accepted ones, so the declined and the withdrawn
        // request are gone there too.
        Assert.Equal(Enumerable.Repeat(FriendshipState.ACCEPTED, 11), Server.Read(Accounts.VETERAN).userFriendships.Values.Select(each => each.state));

        void Answer(Func<PendingFriendItem, Button> button)
        {
            // Rows of both kinds have all three buttons, and only the active ones fit their kind
            // of request.
            Stage.Press(Rows<PendingFriendItem>().Select(button).First(each => each.SceneObject.ActiveInHierarchy));
            Settle();
        }
    }

    [Theory]
    [InlineData("the player ends it")]
    [InlineData("the friend ends it")]
    [InlineData("it ended while the link was cut")]
    public void What_a_former_friend_does_is_no_longer_shown(string how)
    {
        InformationController records = InformationController.Instance;
        // The friend must not be in the player's clan, because clan members' presence stays
        // visible without a friendship.
        long friend = Me.userFriendships.First(entry => entry.Value.state == FriendshipState.ACCEPTED && OwnClan.FindMember(entry.Key) is null).Key;
        Assert.NotNull(records.GetPresence(friend));

        if (how == "the player ends it")
            Relations.RemoveFriend(Menu, friend);
        else if (how == "the friend ends it")
            records.SetUserFriendship(friend, null);
        else
            Assert.True(records.Refresh(Me, GameData, 0, []));
        Settle();

        Assert.Null(records.GetPresence(friend));
    }

    [Fact]
    public void Whoever_leaves_a_clan_no_longer_sees_what_its_members_do_unless_they_are_friends()
    {
        InformationController records = InformationController.Instance;
        // Stores the clan together with its presences, so that there is something to lose when
        // SetClanInfo(null) follows.
        Ask<bool>(done => ClanService.GetUserClan((_, clan, presences) => done(OwnClan.Store(clan, presences))));
        long[] others = [.. OwnClan.Info.members.Select(member => member.accountInfo.userId).Where(userId => userId != Me.accountInfo.userId)];
        Assert.All(others, userId => Assert.NotNull(records.GetPresence(userId)));

        records.SetClanInfo(null);

        // Both sides filter the same array, so they agree in order and differ only if a stranger's
        // presence is kept or a friend's is dropped.
        Assert.Equal(others.Where(userId => Me.userFriendships.GetValueOrDefault(userId) is { state: FriendshipState.ACCEPTED }),
            others.Where(userId => records.GetPresence(userId) is not null));
    }

    [Fact]
    public void A_player_is_found_by_name_or_code_but_never_oneself()
    {
        OpenTab(LocKey.ADD_FRIEND);
        TextField field = Stage.See<AddFriendView>().aliasInput;
        (string Text, long[] Found)[] searches =
            [("Rookie Rob", [RECRUIT]), ($"#{Constants.userIdHash.EncodeLong(ADMIN)}", [ADMIN]), ("#no code!", []), ("Aurelia", [])];

        foreach ((string text, long[] found) in searches)
        {
            field.Text = text;
            // Setting the text is followed by the field's end-of-edit event, raised by hand, which
            // starts the search.
            field.onEndEdit.Invoke(text);
            Settle();
            Assert.Equal(found, Rows<AddFriendItem>().Select(row => row.UserId));
        }
    }

    [Fact]
    public void The_click_that_ends_the_typing_is_not_lost()
    {
        OpenTab(LocKey.ADD_FRIEND);
        AddFriendView page = Stage.See<AddFriendView>();
        Stage.Type(page.aliasInput, "Rookie Rob");

        // This press also takes the focus from the field and so ends the typing. The search that
        // begins then must not swallow the change of tab.
        Stage.Press(LocKey.PENDING_FRIENDS);

        WaitUntil(() => Rows<PendingFriendItem>().Count > 0);
        Settle();
    }

    [Fact]
    public void The_invitation_link_names_who_sent_it()
    {
        ServiceSettings.Current = ServiceSettings.Current with { LINK_ADDRESS = "https://play.example/" };
        OpenTab(LocKey.ADD_FRIEND);

        Stage.Press(LocKey.SEND_LINK);
        Settle();

        // The link is copied to the clipboard. Its timestamp differs from run to run, so the
        // comparison stops before the value.
        Assert.Contains("type=REFERRAL&referrerId=101&timestamp=", TextControl.Clipboard);
    }

    [Fact]
    public void Unblocking_takes_the_row_away_and_lets_messages_through()
    {
        // The block is entered only in the client's records, before the tab builds its rows.
        Me.policyInfo.blockedUserIds.Add(RECRUIT);
        OpenTab(LocKey.BLOCKED_USERS);

        Stage.Press(LocKey.USER_TOOLTIP_UNBLOCK);
        Settle();
        Receive(Line(RECRUIT));

        Assert.Empty(Rows<BlockedUserItem>());
        // The counter's key ends in the sender's id, RECRUIT. It rises to 1 only if the message is
        // no longer held back.
        Assert.Equal(1, ChatInbox.Instance.Alerts["chats_user_102"]);
    }

    [Fact]
    public void A_request_that_arrives_in_the_open_list_counts_as_seen()
    {
        OpenTab(LocKey.PENDING_FRIENDS);
        var request = new UserFriendship { id = "new", inviterUserId = 999, invitedUserId = Me.accountInfo.userId, state = FriendshipState.INVITED };
        // Passes the request as JSON while the list is showing, so it has to be marked as seen
        // without the tab being opened again.
        InformationController.Instance.SetUserFriendship(999, SharedJson.Write(request));
        Settle();

        Assert.Equal(0, ChatInbox.Instance.Alerts[ChatAlerts.FRIENDS]);
        Assert.False(FriendRequests.IsUnseen(request));
    }

    [Fact]
    public void A_request_that_arrives_after_the_window_was_closed_counts_as_new()
    {
        OpenTab(LocKey.PENDING_FRIENDS);
        // The tab was open a moment ago. Once the window is closed, that must no longer mark new
        // requests as seen.
        Chat.Close();
        Settle();
        var request = new UserFriendship { id = "new", inviterUserId = 999, invitedUserId = Me.accountInfo.userId, state = FriendshipState.INVITED };
        InformationController.Instance.SetUserFriendship(999, SharedJson.Write(request));
        Settle();

        // Opening the tab had cleared the older requests from the counter, so the 1 is the new
        // request alone.
        Assert.Equal(1, ChatInbox.Instance.Alerts[ChatAlerts.FRIENDS]);
    }

    /// <summary>
    /// Collects the rows anew at each call, so call it again after a change instead of keeping the
    /// list.
    /// </summary>
    private static List<T> Rows<T>() where T : FriendRow => View.friendsRoom.SceneObject.GetAllBelow<T>();

    private void OpenTab(LocKey tab)
    {
        // The room has to be open and at rest before its own tabs can be pressed.
        Stage.Press(View.friendsButton);
        Settle();
        Stage.Press(tab);
        Settle();
    }
}
