/*
 * Plays the client's menu against a PlaceServer that keeps its own idea of the player's place. A
 * test enters a place, lets the server advance, and holds back, loses, repeats or cuts off the
 * news of it. Then it steps the stage until all is quiet and compares the place on screen with the
 * server's. Advance moves the player only on the server, and Tell delivers the news, so a test
 * controls the gap between the two. Held or lost answers are named in Late and Lost before the
 * request goes out, and AnswerLate releases a held one.
 */
using EmberAndOath.Engine.Tests;

namespace EmberAndOath.Client.Tests;

/// <summary>
/// Whatever happens to the news about a place, the player ends where the server has him, and can get out of there. The server's messages are
/// handed over directly.
/// </summary>
public sealed class WaitingPlaceTests : IDisposable
{
    private readonly TestStage stage = new();
    /// <summary>
    /// Completes each request without writing anything. It only gives the connection sequence an
    /// address to reach.
    /// </summary>
    private readonly LocalServer web = new(static _ => Task.CompletedTask);
    private readonly MenuViewController menu;
    private readonly PlaceServer server;
    /// <summary>
    /// Texts of the alerts that Settle has answered, in order, so that a test can still check a
    /// question after it is gone.
    /// </summary>
    private readonly List<string> asked = [];

    public WaitingPlaceTests()
    {
        // The menu and the PlaceServer are set up before the connection is requested, and the
        // constructor returns only once the link is up, so each test starts connected and in the
        // menu.
        menu = stage.OpenMenu(arrange: static user => user.userClan.clanId.Value = null);
        menu.startFlowDone = true;
        Screens.Get<Whereabouts>().TellPresence();
        server = new PlaceServer();
        ServiceSettings.Current = new ServiceSettings().WithServer($"http://{web.Address}");
        PersistentData.SetString(SessionCookie.KEY, "PLAY_SESSION=abc");
        ConnectionManager.Instance.ConnectionRequest(static _ => { });
        stage.StepUntil(() => ConnectionManager.Instance.IsConnected);
    }

    /// <summary>
    /// Happen turns each value into steps. EARLY and ANSWER_LOST also need a setting on the server
    /// before the place is entered, because they concern the answer to that very request.
    /// </summary>
    public enum News
    {
        /// <summary>Comes in the same frame as the answer that leads into the place, or before it.</summary>
        EARLY,
        /// <summary>
        /// Comes once, after the place has been entered.
        /// </summary>
        ON_TIME,
        /// <summary>
        /// Comes twice in one frame and once more two frames later.
        /// </summary>
        TWICE,

        /// <summary>Comes when the player has just left.</summary>
        LATE,

        /// <summary>Never comes, though the link holds.</summary>
        MISSED,
        /// <summary>
        /// The server moves on while the link is cut, and nobody tells of it afterwards.
        /// </summary>
        MISSED_IN_A_CUT,

        /// <summary>Comes together with the answer to the question that follows a cut.</summary>
        BEHIND_A_CUT,

        /// <summary>There is none: the link is cut, and nothing happens meanwhile.</summary>
        CUT,

        /// <summary>The server has forgotten the place.</summary>
        RESTART,

        /// <summary>The answer to the request for the place is lost.</summary>
        ANSWER_LOST,
    }

    private static InQueueViewController Queue => Screens.Get<InQueueViewController>();

    private static DraftViewController Draft => Screens.Get<DraftViewController>();

    private static OnlineLobbyViewController Lobby => Screens.Get<OnlineLobbyViewController>();

    /// <summary>
    /// An alert that is already leaving counts as none, so an answered question isn't seen, or
    /// answered, a second time.
    /// </summary>
    private static AlertView? Alert => Scenes.FindFirst<AlertView>() is { IsLeaving: false } alert ? alert : null;

    /// <summary>
    /// The furthest step wins: with the draft and the queue both open, this is DRAFT. A match
    /// counts only if it is the server's MATCH, so watching match 5 doesn't count as MATCH.
    /// </summary>
    private static Where Shown => Data.Instance.matchId == PlaceServer.MATCH ? Where.MATCH
        : Draft.IsOpen() ? Where.DRAFT
        : Queue.IsOpen() ? Where.QUEUE
        : Lobby.IsOpen() ? Where.LOBBY
        : Where.MENU;

    /// <summary>
    /// The last column is the place after all alerts have been answered. A queue whose draft was
    /// missed still ends in MATCH, since Happen then goes on to the match and tells of that. A
    /// draft that the server has forgotten ends in QUEUE, because the player queues again.
    /// </summary>
    [Theory]
    [InlineData(Where.QUEUE, News.EARLY, Where.DRAFT)]
    [InlineData(Where.QUEUE, News.ON_TIME, Where.DRAFT)]
    [InlineData(Where.QUEUE, News.TWICE, Where.DRAFT)]
    [InlineData(Where.QUEUE, News.LATE, Where.DRAFT)]
    [InlineData(Where.QUEUE, News.MISSED, Where.MATCH)]
    [InlineData(Where.QUEUE, News.MISSED_IN_A_CUT, Where.MENU)]   // no request can tell of a draft
    [InlineData(Where.QUEUE, News.CUT, Where.QUEUE)]
    [InlineData(Where.QUEUE, News.RESTART, Where.MENU)]
    [InlineData(Where.QUEUE, News.ANSWER_LOST, Where.QUEUE)]
    [InlineData(Where.DRAFT, News.EARLY, Where.MATCH)]
    [InlineData(Where.DRAFT, News.ON_TIME, Where.MATCH)]
    [InlineData(Where.DRAFT, News.TWICE, Where.MATCH)]
    [InlineData(Where.DRAFT, News.MISSED, Where.MATCH)]
    [InlineData(Where.DRAFT, News.MISSED_IN_A_CUT, Where.MATCH)]
    [InlineData(Where.DRAFT, News.BEHIND_A_CUT, Where.MATCH)]
    [InlineData(Where.DRAFT, News.CUT, Where.DRAFT)]
    [InlineData(Where.DRAFT, News.RESTART, Where.QUEUE)]
    [InlineData(Where.LOBBY, News.EARLY, Where.MATCH)]
    [InlineData(Where.LOBBY, News.ON_TIME, Where.MATCH)]
    [InlineData(Where.LOBBY, News.TWICE, Where.MATCH)]
    [InlineData(Where.LOBBY, News.LATE, Where.MATCH)]
    [InlineData(Where.LOBBY, News.MISSED, Where.MATCH)]
    [InlineData(Where.LOBBY, News.MISSED_IN_A_CUT, Where.MATCH)]
    [InlineData(Where.LOBBY, News.BEHIND_A_CUT, Where.MATCH)]
    [InlineData(Where.LOBBY, News.CUT, Where.LOBBY)]
    [InlineData(Where.LOBBY, News.RESTART, Where.MENU)]
    [InlineData(Where.LOBBY, News.ANSWER_LOST, Where.MENU)]
    public void The_player_ends_where_the_server_has_him(Where place, News news, Where end)
    {
        // Must be set before Enter, which sends the request. Enter then doesn't wait for the place
        // to appear, as no answer comes yet.
        if (news == News.EARLY)
            server.Late = place == Where.LOBBY ? "JOIN_MATCH" : "JOIN_QUEUE";
        else if (news == News.ANSWER_LOST)
            server.Lost = place == Where.LOBBY ? "JOIN_MATCH" : "JOIN_QUEUE";
        Enter(place);
        Happen(place, news);
        Settle();

        Assert.Equal(end, Shown);
        // The question about rejoining belongs to one case alone: the player left the lobby, and
        // its match began after all. Anywhere else it would be a needless question.
        Assert.Equal(news == News.LATE && place == Where.LOBBY, asked.Contains(Localization.Say(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH)));
        // Here the two differ: the server has moved on to the draft, but no request reveals that,
        // so the game ends in the menu.
        if (news != News.MISSED_IN_A_CUT || place != Where.QUEUE)
            Assert.Equal(end, server.Player);
        // Exactly one ticket, even if the news came three times or the match was found only after
        // a cut.
        if (place != Where.LOBBY && end == Where.MATCH)
            Assert.Equal(1, server.CountOf(GameMessageType.USE_GAME_EVENT_TICKET));
        // A match is left out, since PresenceOf has no value of its own for it and would give
        // MENU.
        if (end != Where.MATCH)
            Assert.Equal(PresenceOf(end), PresenceManager.Instance.CurrentState);
        GetOut();
    }

    [Fact]
    public void A_match_that_began_during_an_outage_is_joined_though_the_queue_was_never_answered()
    {
        // The queue's answer is held back, so the draft has to open on the news alone. Enter
        // doesn't wait for it in this case, hence the wait here.
        server.Late = "JOIN_QUEUE";
        Enter(Where.DRAFT);
        stage.StepUntil(Draft.IsOpen);
        // From here on the answer to the resync is held back instead. The match begins inside the
        // cut, so this answer is the way to learn of it.
        server.Late = "GET_RESYNC";
        server.Cut(stage, server.Advance);
        stage.StepSeconds(2);
        // While the answer is still pending, the player must not be told that anything failed.
        Assert.Null(Alert);

        server.AnswerLate();
        stage.StepUntil(() => Shown == Where.MATCH);
    }

    [Fact]
    public void Who_cant_return_because_the_server_never_answers_is_told_so()
    {
        server.Player = Where.MATCH;
        // The request is never answered, so the alert can only come from the game giving up by
        // itself.
        server.Lost = "GET_RESYNC";
        menu.MatchRejoin(PlaceServer.MATCH);
        stage.StepUntil(() => Alert?.content.Text == Localization.Say(LocKey.MATCH_REJOIN_ERROR));
    }

    [Theory]
    [InlineData("queue")]
    [InlineData("lobby")]
    [InlineData("watch")]
    public void Whoever_has_a_seat_is_asked_before_he_loses_it(string deed)
    {
        Enter(Where.LOBBY);
        Do();
        Press(LocKey.NO);
        stage.StepSeconds(1);
        // After a no, the seat is kept on both sides, and no request to give it up has gone out.
        Assert.Equal((Where.LOBBY, Where.LOBBY, 0), (Shown, server.Player, server.CountOf(GameMessageType.JOIN_NO_MANS_LAND)));

        Do();
        Press(LocKey.YES);
        stage.StepUntil(() => !Lobby.IsOpen());
        Settle();
        // Whoever watches shows as MENU, because Shown doesn't know the watched match. On the
        // server he has no place either.
        Assert.Equal(deed switch { "queue" => Where.QUEUE, "lobby" => Where.LOBBY, _ => Where.MENU }, Shown);
        // The seat is given up with a single request. The refusal before sent none, so the count
        // over the whole test is 1.
        Assert.Equal((Shown, 1), (server.Player, server.CountOf(GameMessageType.JOIN_NO_MANS_LAND)));

        // Doesn't step the stage, so the question has to stand in the same frame as the deed.
        void Do()
        {
            if (deed == "queue")
                menu.JoinQueue(new() { queueType = QueueType.EMBER_AND_OATH });
            else if (deed == "lobby")
                Join(PlaceServer.MATCH + 1);
            else
                menu.ViewLive(5);
            Assert.Equal(Localization.Say(LocKey.GIVE_UP_SEAT), Alert?.content.Text);
        }
    }

    [Fact]
    public void Who_loses_his_seat_is_no_longer_asked_whether_to_give_it_up()
    {
        Enter(Where.LOBBY);
        menu.ViewLive(5);
        server.Cut(stage, () => server.Player = Where.MENU);
        // Only alerts with an OK button are answered. The question about the seat would stay open
        // if the game didn't withdraw it, and the last check would find it.
        Settle(LocKey.OK);

        Assert.Equal((Where.MENU, null), (Shown, Alert?.content.Text));
    }

    [Fact]
    public void Whoever_queues_sees_the_players_who_were_there_before_him()
    {
        server.Late = "JOIN_QUEUE";
        menu.JoinQueue(new() { queueType = QueueType.EMBER_AND_OATH });
        // The list of players overtakes the answer that opens the queue. It must be kept until
        // then, or the seats would stay empty.
        server.Push(new UpdateQueueMessage([new() { userId = 8 }, new() { userId = InformationController.LocalUserId }]));
        stage.Step(3);
        server.AnswerLate();
        Settle();

        // Both seats count: user 8, who was there before, and the player himself.
        Assert.Equal(2, Queue.view.playerPool.GetActiveItems().Count(seat => seat.IsPresent));
    }

    [Fact]
    public void Nobody_is_asked_whether_to_return_to_the_match_that_is_just_loading()
    {
        Enter(Where.DRAFT);
        server.Advance();
        server.Tell();
        stage.StepUntil(() => Shown == Where.MATCH);
        // The player's record is fetched once the match is already shown. It must not bring up the
        // question whether to return to this same match.
        bool isFetched = false;
        RecordFetcher.Instance.Fetch(() => isFetched = true);
        stage.StepUntil(() => isFetched);

        Assert.Null(Alert);
    }

    [Fact]
    public void Who_wants_to_go_elsewhere_when_a_draft_begins_stays_in_the_draft()
    {
        Enter(Where.QUEUE);
        server.Late = "LEAVE_QUEUE";
        // The server starts the draft before the player asks to leave the queue, and the news
        // arrives before the answer to that request. The draft has to win over the wish to watch.
        server.Advance();
        menu.ViewLive(5);
        server.Tell();
        server.AnswerLate();
        Settle();

        Assert.Equal((Where.DRAFT, 0), (Shown, server.CountOf(GameMessageType.GET_RESYNC)));
    }

    [Fact]
    public void A_draft_that_begins_during_an_outage_can_be_used_though_the_player_was_leaving()
    {
        Enter(Where.QUEUE);
        // The request to leave gets no answer, and then the link is cut. If the game went on
        // waiting for it, the spinner would stay over the draft, which is why the spinner is
        // checked too.
        server.Lost = "LEAVE_QUEUE";
        server.Advance();
        GoBack();
        stage.Step(3);
        server.Cut(stage, static () => { });
        server.Tell();
        server.Lost = null;
        stage.StepSeconds(5);

        Assert.Equal((Where.DRAFT, false), (Shown, SpinnerViewController.Instance.IsOpen));
    }

    [Theory]
    [InlineData(Where.QUEUE)]
    [InlineData(Where.LOBBY)]
    public void A_place_of_which_only_the_server_knows_is_left(Where place)
    {
        // Sets the place on the server alone, as if the game had never asked for it. On hearing of
        // it, the game must leave it on the server rather than open a screen.
        server.Player = place;
        server.Tell();
        stage.StepSeconds(1);

        Assert.Equal((Where.MENU, Where.MENU), (Shown, server.Player));
    }

    [Fact]
    public void Friends_can_watch_a_match_after_a_lost_connection_and_after_hiding()
    {
        PresenceManager presence = PresenceManager.Instance;
        presence.UpdatePresence(PresenceState.RANKED_MATCH, new() { ["matchId"] = 5 });
        server.Cut(stage, static () => { });
        Settle();
        // The match id has to be sent again after the new link, not just the state, because
        // friends need it to watch.
        Assert.Equal(5, (int?)server.Presence["data"]!["matchId"]);

        ChatSettingsViewController settings = Screens.Get<ChatSettingsViewController>();
        // Hides first and then shows again. The second round proves that the presence from before
        // the hiding comes back, and the check after the loop that its match id does too.
        foreach (bool hides in (bool[])[true, false])
        {
            menu.Present(settings);
            settings.view.hideOnlineStatusToggle.IsOn = hides;
            settings.Close();
            Settle();
            Assert.Equal(hides ? "OFFLINE" : "RANKED_MATCH", (string?)server.Presence["state"]);
        }

        Assert.Equal(5, (int?)server.Presence["data"]!["matchId"]);
    }

    [Fact]
    public void A_vote_without_votes_ends_all_the_same()
    {
        Enter(Where.DRAFT);
        // The votes are null here, not an empty list. The draft must still go on to the choice of
        // a deck, whose timer is checked below.
        server.Push(new UpdateDraftMessage(PlaceServer.MATCH, null!, MapType.STALINGRAD));
        stage.StepSeconds(1);

        Assert.True(Draft.view.chooseDeckTimer.Active);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The number is how many seconds pass without a menu, and the limit is 600. With one more
    /// second after the menu is back, 590 gives 591, still in time, and 610 gives 611, too late.
    /// </summary>
    [Theory]
    [InlineData(590, true)]
    [InlineData(610, false)]
    public void An_invitation_that_came_during_a_match_ends_ten_minutes_later(int secondsLeft, bool isOffered)
    {
        menu.enabled = false;   // as if there were no menu
        server.Push(new MatchRequestMessage(new MatchRequest { userId = 8, alias = "Mirova" }));
        stage.Step(secondsLeft, 1);
        menu.enabled = true;
        stage.StepSeconds(1);

        Assert.Equal(isOffered, Screens.Get<MatchRequestViewController>().IsOpen());
    }

    [Fact]
    public void An_invitation_waits_until_the_player_has_taken_his_rewards()
    {
        menu.startFlowDone = false;
        menu.enabled = true;
        server.Push(new MatchRequestMessage(new MatchRequest { userId = 8, alias = "Mirova" }));
        stage.StepSeconds(1);
        InformationController records = InformationController.Instance;
        // A copy by way of JSON, so that clearing its invitations leaves the current record as it
        // is until SetUserInfo replaces it.
        var afterReward = SharedJson.Read<UserInfo>(SharedJson.Write(records.UserInfo));
        afterReward.matchRequests.Clear();   // the server only pushes them
        records.SetUserInfo(SharedJson.Write(afterReward));

        Assert.True(Screens.Get<MatchRequestViewController>().ShouldShow());
    }

    [Fact]
    public void A_second_invitation_counts_even_if_the_first_was_taken_back()
    {
        menu.startFlowDone = false;
        menu.enabled = true;
        InformationController records = InformationController.Instance;
        server.Push(new MatchRequestMessage(new MatchRequest { userId = 8, alias = "Mirova" }));
        stage.StepSeconds(4);
        // User 8 shows up in the menu, which takes back his first invitation. The second one, from
        // the same user, must not be swallowed by that.
        records.AddUserPresences(new Dictionary<long, UserPresence> { [8] = new() { state = PresenceState.MENU, lastSeenDate = ServerClock.Now } });
        server.Push(new MatchRequestMessage(new MatchRequest { userId = 8, alias = "Mirova" }));
        stage.StepSeconds(1);
        // Sets the same record again, since a renewed record must not drop the second invitation
        // either.
        records.SetUserInfo(SharedJson.Write(records.UserInfo));

        Assert.True(Screens.Get<MatchRequestViewController>().ShouldShow());
    }

    [Fact]
    public void Escape_ends_the_renaming_of_a_deck_and_only_then_leaves_the_game()
    {
        // Gives the menu the focus, so that the second Escape reaches it once the name field has
        // let go.
        UIFocusController.Instance.Push(menu);
        menu.ButtonClick_Deck();
        stage.StepSeconds(1);
        DeckNameField name = Scenes.Active.Root.GetAllBelow<DeckNameField>().First(field => field.SceneObject.ActiveInHierarchy);
        name.Edit();
        stage.Press(Key.ESCAPE);
        // The first Escape only takes the focus from the field. An alert here would mean that one
        // key press did both.
        Assert.Equal((false, null), (UIFocusController.Instance.IsInputFieldFocused(), Alert));

        stage.Press(Key.ESCAPE);
        Assert.Equal(Localization.Say(LocKey.DO_YOU_WANT_TO_QUIT_GAME), Alert?.content.Text);
    }

    public void Dispose()
    {
        web.Dispose();
        stage.Dispose();
    }

    private static PresenceState PresenceOf(Where place) => place switch
    {
        Where.QUEUE or Where.DRAFT => PresenceState.QUEUE,
        Where.LOBBY => PresenceState.MATCH_LOBBY,
        _ => PresenceState.MENU,
    };

    private void Enter(Where place)
    {
        if (place == Where.LOBBY)
            Join(PlaceServer.MATCH);
        else
            menu.JoinQueue(new() { queueType = QueueType.EMBER_AND_OATH });
        // With a held or lost answer the screen may never open, and waiting for it would get
        // stuck.
        if (server.Late is null && server.Lost is null)
            stage.StepUntil(() => Shown != Where.MENU);
        if (place != Where.DRAFT)
            return;

        // A draft is reached only through the queue: the player has queued above, and now the
        // server moves him on and tells him.
        server.Advance();
        server.Tell();
        if (server.Late is null)
            stage.StepUntil(Draft.IsOpen);
    }

    private void Join(long matchId) =>
        OnlineLobbyViewController.Join(matchId, menu, lobby => Screens.Get<PlayViewController>().Show(lobby, menu.Home));

    private void Happen(Where place, News news)
    {
        // ANSWER_LOST has no case, since the loss was arranged before the place was entered and
        // nothing else happens.
        switch (news)
        {
            case News.EARLY:
                server.Advance();
                server.Tell();
                // Three frames let the game deal with the news before the answer to its request
                // arrives.
                stage.Step(3);
                server.AnswerLate();
                break;
            case News.ON_TIME:
                server.Advance();
                server.Tell();
                break;
            case News.TWICE:
                server.Advance();
                server.Tell();
                server.Tell();
                stage.Step(2);
                server.Tell();
                break;
            case News.LATE:
                server.Advance();
                GoBack();
                // The player has been out for thirty frames when the news reaches him. It must
                // still bring him in, though from a lobby only after a question.
                stage.Step(30);
                server.Tell();
                break;
            case News.MISSED:
                if (place == Where.LOBBY)
                    server.StartLobby();
                server.Advance();
                // 600 steps of 0.1 seconds, a minute without news. In a draft or lobby the game
                // has to find out by itself in this time.
                stage.Step(600, 0.1);
                if (place != Where.QUEUE)
                    break;
                // Nothing tells of a missed draft, so the server goes on from the draft to the
                // match, and this time the player hears of it.
                server.Advance();
                server.Tell();
                break;
            case News.MISSED_IN_A_CUT:
                server.Cut(stage, server.Advance);
                break;
            case News.BEHIND_A_CUT:
                server.Cut(stage, server.Advance);
                // Waits until the game has asked about the match, so that the news and the answer
                // meet.
                stage.StepUntil(() => server.CountOf(GameMessageType.GET_MATCH_STATE) > 0);
                server.Tell();
                break;
            case News.CUT:
                server.Cut(stage, static () => { });
                break;
            case News.RESTART:
                server.Cut(stage, () => server.Player = Where.MENU);
                break;
        }
    }

    // Says yes to everything, until nothing happens any more.
    private void Settle(LocKey? only = null)
    {
        // Quiet means 60 steps of 0.1 seconds, about six seconds, without spinner or answered
        // alert; either starts the count anew. A match ends the loop at once.
        for (int quiet = 0; quiet < 60 && Shown != Where.MATCH; quiet++)
        {
            stage.Step(1, 0.1);
            if (SpinnerViewController.Instance.IsOpen)
                quiet = 0;
            // An alert without the wanted button is neither answered nor counted as unrest, so the
            // loop can end while it still stands.
            if (Alert is not { } alert || (only is { } button && !Shows(alert, button)))
                continue;

            asked.Add(alert.content.Text);
            // The last button is taken for the yes, so an alert with two buttons must have it in
            // that place.
            alert.SceneObject.GetAllBelow<EmberButton>().Last().Submit();
            quiet = 0;
        }
    }

    /// <summary>
    /// Throws if there is no alert or not exactly one button with this text, so a missing question
    /// fails the test here.
    /// </summary>
    private static void Press(LocKey button) =>
        Alert!.SceneObject.GetAllBelow<EmberButton>().Single(each => each.Text == Localization.Say(button)).Submit();

    private static bool Shows(AlertView alert, LocKey button) =>
        alert.SceneObject.GetAllBelow<EmberButton>().Any(each => each.Text == Localization.Say(button));

    private static void GoBack() => UIFocusController.Instance.GoBack();

    private void GetOut()
    {
        // Each step reads Shown anew, so a player in a draft passes through all three: back to the
        // queue, out to the menu, and on to the choice of a mode. In a match none applies.
        if (Shown == Where.DRAFT)
        {
            server.CallOff();
            Settle();
            Assert.Equal((Where.QUEUE, Where.QUEUE), (Shown, server.Player));
        }

        if (Shown is Where.QUEUE or Where.LOBBY)
        {
            GoBack();
            Settle();
            Assert.Equal((Where.MENU, Where.MENU), (Shown, server.Player));
        }

        if (Shown == Where.MENU)
        {
            menu.Home.Play();
            Settle();
            Assert.True(Screens.Get<GameModeViewController>().IsOpen());
        }
    }
}
