/*
 * Checks the chat window and the counts of unread messages, from the view down to what the server
 * has stored. Every test calls Arrive to get the player into the menu, most then Open a channel,
 * and Receive brings in lines as if others had written them. The counts live in ChatInbox.Instance
 * and the player's data in Me, both shared with the client, so many tests compare with a count
 * taken before. What the server is to refuse or delay is arranged before the step that asks for
 * it.
 */
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client.Tests;

public sealed class ChatChannelTests : ChatTest
{
    [Theory]
    [InlineData("private", 1)]
    [InlineData("clan", 1)]
    [InlineData("lobby", 1)]
    [InlineData("world", 0)]
    [InlineData("own", 0)]
    [InlineData("muted", 0)]
    [InlineData("blocked", 0)]
    [InlineData("banned", 0)]
    [InlineData("other match", 0)]
    [InlineData("spectators", 0)]
    public void A_message_is_counted_only_where_it_is_news(string kind, int counted)
    {
        Arrive();
        // The player sits in lobby 7. So a line of match 7 counts, while one of match 8 or for the
        // spectators of 7 does not.
        ChatInbox.Instance.LobbyMatchId = 7;
        // Several kinds share a line and differ only by the settings below: "muted" has the line
        // of "clan", while "blocked" and "banned" have the private one. A setting must be made
        // before the line is received, as it decides whether the line is counted.
        ChatInfo line = kind switch
        {
            "clan" or "muted" => Line(ADMIN, Clan),
            "own" => Line(Me.accountInfo.userId, Clan),
            "world" => Line(ADMIN, new() { type = GLOBAL }),
            "lobby" => Line(ADMIN, new() { type = MATCH, matchId = 7 }),
            "other match" => Line(ADMIN, new() { type = MATCH, matchId = 8 }),
            "spectators" => Line(ADMIN, new() { type = MATCH_SPECTATORS, matchId = 7 }),
            _ => Line(ADMIN),
        };
        if (kind == "muted")
            Me.userSetting.mutedChats.Add(Clan.GetAlertKey());
        if (kind == "blocked")
            Me.policyInfo.blockedUserIds.Add(ADMIN);
        // This penalty is the player's own, not the sender's: who is banned from the chat isn't
        // told of news in it.
        if (kind == "banned")
            Me.policyInfo.penalties.Add(new() { penaltyType = PenaltyType.BEHAVIOR_CHAT_BAN, endDate = long.MaxValue });

        Receive(line);

        // The veteran already has four: an unread conversation, two requests for friendship and a reply of the support.
        Assert.Equal(4 + counted, Menu.MenuHeaderView.chatButton.badge.Count);
    }

    [Fact]
    public void Who_is_expelled_from_a_clan_no_longer_sees_its_channel()
    {
        Arrive();
        Open(Clan);
        // Comes from the server's side while the clan's channel is open, so the window has to
        // leave it by itself and fall back to the global one.
        InformationController.Instance.SetUserClan("{ clanId: null }");
        Settle();

        Assert.Equal(GLOBAL, Chat.CurrentSource.type);
        Assert.DoesNotContain(View.sections.Items, section => section.ChatSectionInfo.chatSource.type == CLAN);
    }

    [Fact]
    public void The_last_message_of_a_deleted_account_does_not_count_for_ever()
    {
        // An id without an account, so the conversation has nobody whose name could be shown.
        const long GONE = 99999;
        Arrive();
        int before = ChatInbox.Instance.Alerts[ChatAlerts.CHATS];
        Receive(Line(GONE));
        Assert.Equal(before + 1, ChatInbox.Instance.Alerts[ChatAlerts.CHATS]);

        // Opening another channel is enough to drop the count. It may not depend on reading that
        // conversation, which the player might have no way to open.
        Open(Clan);
        Assert.Equal(before, ChatInbox.Instance.Alerts[ChatAlerts.CHATS]);
    }

    [Fact]
    public void What_is_sent_appears_once_the_server_has_passed_it_on()
    {
        Arrive();
        Open(Clan);
        int before = View.messages.Data.Count;

        // Two scripts beyond Latin, which must come back from the server unchanged.
        Stage.Type(View.input.textField, "Привет 안녕");
        View.input.textField.onSubmit.Invoke("");
        // The field is emptied at once, but the list doesn't grow before the server's answer. The
        // text is taken from the field, as the event itself passes an empty one.
        Assert.Equal(("", before), (View.input.textField.Text, View.messages.Data.Count));

        WaitUntil(() => View.messages.Data.Count > before);
        Assert.Equal("Привет 안녕", View.messages.Data[^1].text);
        // The next message can be typed without selecting the field again.
        Assert.True(View.input.textField.IsFocused);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_message_that_was_refused_can_be_sent_again_without_typing_it(bool looksElsewhere)
    {
        Arrive();
        Open(Clan);
        Server.Refuse("SEND_CHAT", ChatModuleResult.UNKNOWN_ERROR);
        View.input.textField.Text = "A long story";
        Chat.ButtonClick_Send();
        // In this case the refusal arrives while the friends are shown. The text must then return
        // to the clan's channel, where it was written, and be there when the player comes back.
        if (looksElsewhere)
            Chat.OpenFriends();
        WaitUntil(() => Alert is not null);
        if (looksElsewhere)
            Chat.ChangeSection(Clan);

        Assert.Equal("A long story", View.input.textField.Text);
    }

    [Fact]
    public void A_text_waits_in_the_channel_where_the_player_has_begun_it()
    {
        Arrive();
        Open(Clan);
        View.input.textField.Text = "Don’t tell the others, but";
        Chat.ChangeSection(new ChatSource { type = ChatMessageSourceType.GLOBAL });
        // The text begun in the clan may not follow into another channel, where it could be sent
        // by mistake.
        Assert.Equal("", View.input.textField.Text);

        // The detour over the friends, who are no channel, may not overwrite the text that is kept
        // for the clan.
        Chat.OpenFriends();
        Chat.ChangeSection(Clan);
        Assert.Equal("Don’t tell the others, but", View.input.textField.Text);
    }

    [Fact]
    public void The_history_of_a_channel_that_was_left_meanwhile_is_dropped()
    {
        Arrive();
        Open();
        Server.Delay("GET_CHAT", 1);
        // The channel is changed twice without a wait, so the clan's history is still under way
        // when the private conversation opens.
        Chat.ChangeSection(Clan);
        Chat.ChangeSection(ChatSource.OfUser(Me.userConversations.Keys.First()));
        WaitUntil(() => View.messages.Data.Count > 0);

        // Gives the late answer the time to arrive. Without this, the check below would pass
        // before there was anything to drop.
        Server.LetPass(2);
        Settle();

        Assert.All(View.messages.Data, line => Assert.Null(line.clanId));
    }

    [Fact]
    public void What_the_clan_wrote_since_the_last_visit_is_marked_until_the_player_answers()
    {
        Arrive();
        Open(Clan);
        // On the first visit there is no earlier date to compare with, and -1 stands for no unread
        // line.
        Assert.Equal(-1, View.messages.idxOfFirstUnread);
        // Pretends that the player last read the third line from the end. So the last two are new,
        // and the mark belongs on the second from the end. The date is set after the first visit
        // and read by the next Open.
        PersistentData.SetLong($"lastReadDate__clan_{Clan.clanId}", View.messages.Data[^3].creationDate);
        string firstNew = View.messages.Data[^2].text;

        Open(Clan);
        Assert.Equal(firstNew, View.messages.Rows.Single(row => row.newMarker.Active).ChatInfo.text);

        View.input.textField.Text = "Aye";
        Chat.ButtonClick_Send();
        Settle();
        // Who answers has read what was there, so no row keeps the mark.
        Assert.DoesNotContain(View.messages.Rows, row => row.newMarker.Active);
    }

    [Fact]
    public void A_refused_message_says_why()
    {
        // Must be set before the player arrives. The recruit is no friend of the veteran, so the
        // server refuses the message.
        Server.Change(Accounts.RECRUIT, new { userSetting = new { allowMessagesFromNonFriends = false } });
        Arrive();
        Open(ChatSource.OfUser(RECRUIT));

        View.input.textField.Text = "Psst";
        Chat.ButtonClick_Send();

        WaitUntil(() => Alert == Localization.Say(LocKey.NEED_FRIENDSHIP));
    }

    [Fact]
    public void A_stranger_comes_with_a_warning_until_it_is_dismissed()
    {
        Arrive();
        Open(ChatSource.OfUser(RECRUIT));
        Chat.SetMessages([Line(RECRUIT)]);
        Stage.Press(View.closeNoticeButton);

        // Setting the same lines again is what a refresh does. The notice, once dismissed, may not
        // come back with it.
        Chat.SetMessages([Line(RECRUIT)]);

        Assert.False(View.nonFriendNotice.Active);
    }

    [Fact]
    public void A_conversation_is_muted_and_closed_from_its_row()
    {
        Arrive();
        long friend = Me.userConversations.Keys.First();
        Open(ChatSource.OfUser(friend));
        ChatSectionItem row = View.sections.Items.Single(item => item.IsCurrent);

        // Muting comes first, because closing takes away the row whose menu is needed for both.
        Stage.Press(row.menuButton);
        Stage.Press(LocKey.MUTE);
        Stage.Press(row.menuButton);
        Stage.Press(LocKey.CLOSE);
        Settle();

        // Reads the account from the server, as the client's own copy would also change if nothing
        // had been sent.
        UserInfo kept = Server.Read(Accounts.VETERAN);
        Assert.Equal([$"chats_user_{friend}"], kept.userSetting.mutedChats);
        Assert.DoesNotContain(friend, kept.userConversations.Keys);
        // The conversation that was open no longer exists, so the window turns to the friends.
        Assert.True(View.friendsButton.IsCurrent);
    }

    [Fact]
    public void The_defaults_reach_the_server_when_the_settings_close()
    {
        Arrive();
        Open();
        Stage.Press(View.settingsButton);
        Stage.Press(LocKey.DEFAULT_SETTINGS);
        // While the settings are open, the player's data still has the old value of 1. The default
        // of 0.75 is taken over only when they close.
        Assert.Equal(1, Me.userSetting.menuChatOpacity);

        // Going back closes the settings, and this is what sends them to the server.
        UIFocusController.Instance.GoBack();
        Settle();

        UserSetting kept = Server.Read(Accounts.VETERAN).userSetting;
        Assert.Equal((0.75f, 0.5f, 0.75f), (kept.menuChatOpacity, kept.gameChatOpacity, View.frame.Opacity));
    }

    [Fact]
    public void Support_shows_the_last_hundred_marks_where_the_news_begins_and_takes_a_message()
    {
        Arrive();
        // Dated from 1 to 130, with a reply at each even date. The list shows the last hundred, so
        // it begins with 31.
        Me.userFeedbacks = [.. Enumerable.Range(1, 130).Select(date => new UserFeedback { text = "…", reply = date % 2 == 0, creationDate = date })];
        PersistentData.SetLong("lastFeedbackReplySeen", 127);
        Open();

        Stage.Press(View.supportButton);
        Assert.Equal(126, View.supportList.Items.Single(item => item.newMarker.Active).UserFeedback.creationDate);
        // Opening the page counts as reading it, which clears the alert.
        Assert.Equal(0, ChatInbox.Instance.Alerts[ChatAlerts.SUPPORT]);

        View.supportInput.textField.Text = "Thanks";
        Chat.ButtonClick_SendSupport();
        Settle();
        // The sent message joins the hundred that are shown, 100 + 1 = 101, without pushing out
        // the oldest.
        Assert.Equal((101, "Thanks"), (View.supportList.Items.Count, View.supportList.Items[^1].UserFeedback.text));
        // Position 0 is the lower end, so the list has scrolled down to the new message.
        Assert.True(View.supportList.scrollView.VerticalPosition < 0.001);
    }

    [Fact]
    public void No_row_ever_shows_what_is_unread_in_others()
    {
        Arrive();
        Chat.Show(null, Menu);
        WaitUntil(() => View.sections.Items.Count > 0);

        // Checks after every single frame, because a wrong badge might be visible for a moment
        // only, and a check at the end would miss it.
        for (int frame = 0; frame < 30; frame++, Stage.Step())
        {
            Assert.All(View.sections.Items.Where(row => ChatInbox.Instance.Alerts[row.ChatSectionInfo.chatSource.GetAlertKey()] == 0),
                row => Assert.Empty(row.SceneObject.GetAllBelow<Badge>()));
        }
    }

    [Fact]
    public void A_lobby_that_was_lost_with_the_link_takes_its_channel_along()
    {
        Arrive();
        List<MatchInfo> matches = Ask<UserModuleResult, List<MatchInfo>?>(done => UserModule.GetMatchList(done)).Item2!;
        // Joins a real lobby of the server, as its channel must be known on both sides before the
        // link is cut.
        OnlineLobbyViewController.Join(matches[0].matchId, Menu, lobby => Screens.Get<PlayViewController>().Show(lobby, Menu.Home));
        WaitFor<OnlineLobbyViewController>();
        Settle();
        Open(Chat.CurrentSource);
        Assert.Equal(MATCH, Chat.CurrentSource.type);
        View.input.textField.Text = "Let’s all go for Robin";

        List<string> told = [];
        Server.CutLink();
        // An alert may be gone again later, so each check notes a text not seen before. The wait
        // ends only when the slot is reported closed, the messages were asked for again and no
        // answer is pending. Otherwise a second alert could still follow the check below.
        WaitUntil(() =>
        {
            if (Alert is { } text && !told.Contains(text))
                told.Add(text);
            return told.Contains(Localization.Say(LocKey.SLOT_CLOSED)) && Server.CountOf("GET_CHAT") > 1 && !WebSocketManager.Instance.IsAwaitingAnswer;
        });
        Assert.Equal([Localization.Say(LocKey.SLOT_CLOSED)], told);

        Answer(LocKey.OK);
        Settle();
        Assert.Equal((GLOBAL, ""), (Chat.CurrentSource.type, View.input.textField.Text));   // or the next Enter would tell the whole world
        Assert.DoesNotContain(View.sections.Items, section => section.ChatSectionInfo.chatSource.type == MATCH);
    }

    [Fact]
    public void After_a_cut_a_busy_server_is_asked_again_for_the_messages_but_not_at_once()
    {
        Arrive();
        Open(Clan);
        int before = Server.CountOf("GET_CHAT");
        Server.Refuse("GET_CHAT", ChatModuleResult.CONNECTION_FAILED);

        Server.CutLink();
        WaitUntil(() => Server.CountOf("GET_CHAT") > before);
        Settle();
        // The first request after the cut was refused. The client neither tells the player nor
        // repeats it at once, so the count is before + 1.
        Assert.Equal((before + 1, null), (Server.CountOf("GET_CHAT"), Alert));

        // The second attempt comes later without any input, which makes it before + 2.
        WaitUntil(() => Server.CountOf("GET_CHAT") == before + 2);
    }

    [Fact]
    public void The_clans_page_shows_what_is_unread_in_its_channel_alone()
    {
        Arrive();
        Menu.ButtonClick_Clan();
        ChatBadge badge = Stage.See<ClanInfoView>().chatBadge;

        // Three lines arrive, but the private one from the recruit doesn't belong to the clan, so
        // the badge shows 2.
        Receive(Line(ADMIN, Clan), Line(ADMIN, Clan), Line(RECRUIT));
        Assert.Equal(2, badge.Count);

        Stage.Press(LocKey.CLAN_CHAT);
        Settle();
        Assert.Equal(0, badge.Count);
    }

    [Fact]
    public void What_was_unread_in_a_lobby_or_clan_is_forgotten_when_the_player_leaves_it()
    {
        Arrive();
        // Removes what the veteran has unread from the start, so that the total below counts just
        // the two lines received here.
        ChatInbox.Instance.Alerts.Clear(NewsCounts.TOTAL);
        ChatInbox.Instance.LobbyMatchId = 7;
        Receive(Line(RECRUIT, new() { type = ChatMessageSourceType.MATCH, matchId = 7 }), Line(RECRUIT, Clan));
        Assert.Equal(2, ChatInbox.Instance.Alerts[NewsCounts.TOTAL]);

        // Leaving the lobby forgets its line at once, 2 - 1 = 1, and keeps that of the clan.
        ChatInbox.Instance.LobbyMatchId = 0;
        Assert.Equal(1, ChatInbox.Instance.Alerts[NewsCounts.TOTAL]);

        Me.userClan.clanId.Value = null;
        // The data was changed directly, so the client has to be told, and it needs a few frames
        // to act on it.
        InformationController.Instance.NoteChange();
        Stage.Step(2);
        Assert.Equal(0, ChatInbox.Instance.Alerts[NewsCounts.TOTAL]);
    }

    [Fact]
    public void The_key_opens_the_channel_last_asked_for_and_the_button_the_one_last_read()
    {
        Arrive();
        Open(Clan);
        // The global channel is the last one read before each opening. The key must go to the clan
        // in spite of this, while the button, with forceClanTab false, returns to the global one.
        foreach ((Action open, ChatMessageSourceType expected) in (ReadOnlySpan<(Action, ChatMessageSourceType)>)
            [(Menu.OpenChat, ChatMessageSourceType.CLAN), (() => Menu.OpenChat(forceClanTab: false), ChatMessageSourceType.GLOBAL)])
        {
            Chat.ChangeSection(new() { type = ChatMessageSourceType.GLOBAL });
            Chat.Close();
            Settle();
            open();
            Assert.Equal(expected, Chat.CurrentSource.type);
        }
    }

    [Fact]
    public void After_a_change_of_language_the_window_speaks_the_new_one()
    {
        Arrive();
        Open();
        // The friends are shown once in the old language, so that their texts exist already and
        // have to be renewed after the change.
        Chat.OpenFriends();
        Chat.Close();
        Settle();

        Localization.SelectedLanguage = Language.DE;
        Open();

        Stage.Press(LocKey.FRIENDS, within: View.friendsButton);
        Stage.Read(LocKey.ALL_FRIENDS);
    }
}
