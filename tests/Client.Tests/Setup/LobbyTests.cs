/*
 * Plays through online lobbies from the list of matches: joining, creating, seats, invitations,
 * start and departure, and the choice of players' maps. The constructor connects a veteran and
 * opens the list inside Panel; Join and Create lead on from there into Lobby. The server can push
 * messages, refuse requests, lose answers or cut the link, and the tests compare what the player
 * sees with the number of requests it has counted. Answers arrive while the stage runs, so nearly
 * each step ends in a WaitUntil.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Lobbies of friendly matches and players' maps, with the stand-in server.</summary>
public sealed class LobbyTests : OnlineTest
{
    /// <summary>
    /// The request by which the client gives up its seat; the tests count it on the server.
    /// </summary>
    private const string LEAVE = "JOIN_NO_MANS_LAND";

    private readonly CustomMatchListViewController list;

    public LobbyTests() : base(StartScene.BuildServices)
    {
        GameScenes.DefineAll();
        ConnectAs(Accounts.VETERAN);
        Screens.Get<Whereabouts>();   // as in the menu
        list = Screens.Get<CustomMatchListViewController>();
        Panel.rootViewController = list;
        UIManager.PresentModal(Panel);
        // Join looks its row up at once, so the list has to be filled before a test begins.
        WaitUntil(() => list.view.matches.Items.Count > 0);
    }

    private static PlayViewController Panel => Screens.Get<PlayViewController>();

    private static OnlineLobbyViewController Lobby => Screens.Get<OnlineLobbyViewController>();

    /// <summary>
    /// An alert that is on its way out counts as none, so a wait cannot be met by the text of one
    /// already dismissed.
    /// </summary>
    private static string? Alert => Scenes.FindFirst<AlertView>() is { IsLeaving: false } alert ? alert.content.Text : null;

    [Fact]
    public void What_was_pushed_about_another_lobby_neither_throws_out_nor_starts_anything()
    {
        // This one arrives before a lobby has been joined. The one after the join bears a match id
        // one too high. Both must be ignored, which leaves matchId at 0.
        Push(new UpdateLobbyMessage(new GameSettings(), started: true));
        Join("Old rivals");
        Push(new MatchStartedMessage(Lobby.MatchId + 1, Lobby.GameSettings, "{}"));

        Assert.Null(Alert);
        Assert.Equal((0, 0L), (Server.CountOf("READY_FOR_MATCH"), Data.Instance.matchId));
    }

    [Fact]
    public void The_chat_opens_at_the_lobbys_own_channel_and_not_to_the_whole_world()
    {
        Join("Old rivals");
        Assert.Equal((ChatMessageSourceType.MATCH, Lobby.MatchId),
            (ChatViewController.Instance.CurrentSource.type, ChatViewController.Instance.CurrentSource.matchId));
    }

    [Fact]
    public void A_seat_whose_answer_was_lost_is_given_up()
    {
        Server.LoseAnswer("JOIN_MATCH");
        LetsAnswersBeLate = true;
        list.view.matches.Items[0].ButtonClick_Join();
        // The client never learns that it got the seat, so it must tell the player and send the
        // leave request on its own; otherwise the seat would stay taken.
        WaitUntil(() => Alert is not null && Server.CountOf(LEAVE) == 1);
    }

    [Fact]
    public void A_seat_that_has_closed_is_no_error_when_only_the_answer_was_lost()
    {
        Create(_ => { });
        Server.LoseAnswer("CHANGE_SLOT_STATE");
        Lobby.SetClosed(1);
        WaitUntil(() => Lobby.GameSettings.slotInfos[1].slotState == SlotState.CLOSED);
        LetsAnswersBeLate = true;
        // An error could appear as late as the end of the wait for the answer, so checking for an
        // alert before that would prove nothing.
        WaitUntil(() => !WebSocketManager.Instance.IsAwaitingAnswer);
        Assert.Null(Alert);
    }

    [Fact]
    public void The_widest_name_stays_on_its_seat()
    {
        string name = new('\u5ea7', 15);
        Join("Friday night front");
        Lobby.GameSettings.slotInfos[0].alias = name;
        Push(new UpdateLobbyMessage(Lobby.GameSettings, started: false));

        Label shown = Lobby.view.seats.SceneObject.GetAllBelow<Label>().First(label => label.Text.Contains('\u5ea7'));
        // Single demands one line, and at most 14 of the 15 wide characters may be left on it: the
        // name is cut, not wrapped.
        Assert.InRange(shown.Lines.Single().Length, 1, name.Length - 1);
    }

    [Fact]
    public void A_guest_has_no_buttons_until_the_host_has_left()
    {
        Join("Friday night front");
        Assert.Empty(Lobby.view.SceneObject.GetAllBelow<EmberButton>());

        // The new host is written into a copy. Changing the lobby's own settings would make the
        // player host before the message arrives, and the change of host could not be noticed.
        GameSettings handedOver = RulesJson.Read<GameSettings>(RulesJson.Write(Lobby.GameSettings));
        handedOver.adminId = Me.accountInfo.userId;
        Push(new UpdateLobbyMessage(handedOver, started: false));

        Assert.Equal(Localization.Say(LocKey.GAME_LOBBY_PREVIOUS_ADMIN_LEFT), Alert);
        Assert.True(Lobby.view.startButton.Active);
        Assert.Equal(3, Lobby.view.seats.seatPool.GetActiveItems().Count(seat => seat.kickButton.SceneObject.ActiveInHierarchy));
    }

    [Fact]
    public void A_map_and_a_difficulty_that_only_a_newer_version_knows_have_neutral_names()
    {
        Join("Friday night front");
        GameSettings settings = RulesJson.Read<GameSettings>(RulesJson.Write(Lobby.GameSettings));
        settings.mapType = MapType.UNSUPPORTED;
        settings.difficulty = 9;
        // Both unknown values reach the lobby through the message, as they would from a server
        // that knows more maps and difficulties.
        Push(new UpdateLobbyMessage(settings, started: false));

        Assert.True(Eyes.Shows(Localization.Say(LocKey.MAP)));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void A_made_up_host_starts_the_match_and_the_seat_is_not_given_up_on_the_way()
    {
        Join("No mercy");
        long matchId = Lobby.MatchId;
        Server.LetPass(9);

        WaitUntil(() => Data.Instance.matchId == matchId);
        Panel.Close();
        // Closing the panel normally gives up the seat. These steps leave time for a wrong leave
        // request to show up before the requests are counted.
        Stage.Step(30);
        Assert.Equal((1, 0), (Server.CountOf("READY_FOR_MATCH"), Server.CountOf(LEAVE)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_seat_is_given_up_however_the_lobby_closes(bool byBackKey)
    {
        Join("No mercy");
        if (byBackKey)
            Panel.HandleNavigationBack();
        else
            Panel.Close();

        // Both ways of closing have to send the request once. If one of them sent it twice in the
        // same step, the count would pass 1 and the wait would fail.
        WaitUntil(() => Server.CountOf(LEAVE) == 1);
        Assert.Equal(PresenceState.MENU, PresenceManager.Instance.CurrentState);
    }

    [Fact]
    public void A_seat_that_was_lost_with_the_link_leads_out_of_the_lobby()
    {
        Join("Old rivals");
        Server.CutLink();

        WaitUntil(() => Alert == Localization.Say(LocKey.SLOT_CLOSED));
        Stage.Press(LocKey.OK);
        WaitUntil(list.IsOpen);
        // The cut link may log errors of its own, but no others. The check also holds if none were
        // logged.
        Assert.All(Stage.Errors, error => Assert.Contains("WS Error", error));
    }

    [Fact]
    public void A_double_click_starts_the_match_once()
    {
        Create(_ => { });
        // The host alone cannot start; the computer player fills a second seat and makes the
        // button active.
        Lobby.SetCpu(1);
        WaitUntil(() => Lobby.view.startButton.Active);
        long matchId = Lobby.MatchId;

        Lobby.StartMatch();
        Lobby.StartMatch();
        WaitUntil(() => Server.CountOf("START_MATCH") > 0 && !WebSocketManager.Instance.IsAwaitingAnswer);
        // The first two calls come before the server has answered, this one after the answer but
        // before the match has begun. None but the first may send a request.
        Lobby.StartMatch();

        WaitUntil(() => Data.Instance.matchId == matchId);
        Assert.Equal((1, null), (Server.CountOf("START_MATCH"), Alert));
    }

    [Fact]
    public void One_team_alone_cannot_start_and_an_invited_friend_takes_the_saved_seat()
    {
        Create(rules => rules.teamGame.IsOn = true);
        // This seat belongs to the host's own team, so two seats are taken but there is still no
        // opponent. The friend in seat 5 supplies the other team.
        Lobby.SetCpu(2);
        WaitUntil(() => Lobby.GameSettings.GetOccupiedSlots() == 2);
        Lobby.StartMatch();
        Assert.False(Lobby.view.startButton.Active);

        long friend = Me.userFriendships.Keys.Max();
        Lobby.SetReserved(5, friend);
        WaitUntil(() => Lobby.GameSettings.slotInfos[5].slotState == SlotState.RESERVED);
        // Gives the invited friend time to take the reserved seat, after which the start is
        // allowed.
        Server.LetPass(2);
        WaitUntil(() => Lobby.view.startButton.Active);
        Assert.Equal((friend, 0), (Lobby.GameSettings.slotInfos[5].userId, Server.CountOf("START_MATCH")));

        // Seat 0 is occupied and cannot be closed, so the server's refusal must reach the player
        // as an alert.
        Lobby.SetClosed(0);
        WaitUntil(() => Alert == Localization.Say(LocKey.CHANGE_SLOT_STATE_ERROR));
    }

    [Fact]
    public void Whoever_has_a_seat_already_isnt_offered_for_another()
    {
        Create(_ => { });
        // Sorted by id, so that the invited friend is the last entry and SkipLast(1) yields those
        // who may still be offered.
        long[] friends = [.. Me.userFriendships.Where(entry => entry.Value.state == FriendshipState.ACCEPTED).Select(entry => entry.Key).Order()];
        Lobby.SetReserved(1, friends[^1]);
        WaitUntil(() => Lobby.GameSettings.slotInfos[1].slotState == SlotState.RESERVED);
        Server.LetPass(2);
        WaitUntil(() => Lobby.GameSettings.slotInfos[1].slotState == SlotState.HUMAN);

        Lobby.Invite(2);
        FriendPickerViewController picker = Screens.Get<FriendPickerViewController>();
        WaitUntil(() => picker.view.list.Items.Count > 0);
        Assert.Equal(friends.SkipLast(1), picker.view.list.Items.Select(row => row.UserId).Order());
    }

    [Fact]
    public void Who_creates_a_match_without_having_chosen_a_players_map_is_asked_for_one()
    {
        Panel.Push(Screens.Get<CreateMatchViewController>());
        WaitUntil(() => Screens.Get<CreateMatchViewController>().IsOpen());
        // The settings name no customMapId, so the map browser opens in place of a lobby.
        Screens.Get<CreateMatchViewController>().CreateMatch(new GameSettings { mapType = MapType.CUSTOM });
        Assert.True(Screens.Get<MapBrowserViewController>().IsOpen());
    }

    [Fact]
    public void The_large_picture_among_all_maps_leads_on_to_the_players_maps()
    {
        CreateMatchViewController creation = Screens.Get<CreateMatchViewController>();
        Panel.Push(creation);
        WaitUntil(creation.IsOpen);
        MapChooserViewController chooser = Screens.Get<MapChooserViewController>();
        chooser.Show(creation.view.map, creation);
        // Selecting CUSTOM comes first, as the picture then stands for the players' maps and a
        // press on it leads to the browser.
        chooser.view.OnSelectMap.Invoke(MapType.CUSTOM);
        Stage.Press(chooser.view.mapImage);

        WaitUntil(Screens.Get<MapBrowserViewController>().IsOpen);
        Assert.False(chooser.IsOpen());
    }

    [Fact]
    public void A_list_of_maps_is_fetched_once_while_the_browser_is_open_and_again_after_a_failure()
    {
        MapBrowserViewController browser = Screens.Get<MapBrowserViewController>();
        browser.Show(list);
        WaitUntil(() => browser.view.mapPool.Items.Count == 2);
        Assert.False(browser.view.loadMoreGo.Active || browser.view.mapPool.Items.Exists(item => item.validateGo.Active));

        // The refused list leaves nothing to keep, so the second visit to that tab asks again and
        // makes two requests. The first tab's list is kept, so going back to it makes no second
        // request.
        Server.Refuse("/api/map/getUserMaps", MapServiceResult.INVALID_DATA);
        browser.view.tabs.Tabs[1].IsOn = true;
        WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_INVALID_DATA));
        browser.view.tabs.Tabs[0].IsOn = true;
        browser.view.tabs.Tabs[1].IsOn = true;
        WaitUntil(() => browser.view.mapPool.Items.Count == 1);

        Assert.Equal((1, 2), (Server.CountOf("/api/map/getMaps"), Server.CountOf("/api/map/getUserMaps")));
    }

    [Fact]
    public void More_maps_are_offered_until_a_page_is_not_full_and_a_failure_keeps_those_that_have_come()
    {
        // Together with the 2 maps already there this makes exactly two full pages.
        Server.Ask("copyMap", new { count = 2 * MapList.PAGE_SIZE - 2 });
        MapBrowserView browser = Screens.Get<MapBrowserViewController>().view;
        Screens.Get<MapBrowserViewController>().Show(list);
        WaitUntil(() => browser.mapPool.Items.Count == MapList.PAGE_SIZE);

        Server.Refuse("/api/map/getMaps", MapServiceResult.INVALID_DATA);
        // The refused request keeps the first page and the offer. The next brings the second page,
        // which is full, so more is still offered. The last finds nothing, and the offer goes
        // away.
        Assert.Equal((MapList.PAGE_SIZE, true), LoadMore());
        Assert.Equal((2 * MapList.PAGE_SIZE, true), LoadMore());
        Assert.Equal((2 * MapList.PAGE_SIZE, false), LoadMore());

        (int Different, bool OffersMore) LoadMore()
        {
            browser.loadMoreButton.onClick.Invoke();
            WaitUntil(() => !browser.loadMoreSpinnerGo.Active);
            // Counting different ids keeps a page that was loaded twice from passing as a new one.
            return (browser.mapPool.Items.DistinctBy(item => item.map.mapId).Count(), browser.loadMoreGo.Active);
        }
    }

    /// <summary>
    /// One id is plain and the other contains a step to the parent folder; both must end in the
    /// same download error and not in a match.
    /// </summary>
    [Theory]
    [InlineData("lost-isles")]
    [InlineData("../ember-isles")]
    public void Cancel_after_a_failed_download_ends_the_start_of_the_match(string mapId)
    {
        Panel.Close();
        MatchLoader.LoadOnlineMatch(1, new GameSettings { mapType = MapType.CUSTOM, customMapId = mapId, customMapVersion = 1 }, "{}", null, -1, 0, null);
        WaitUntil(() => Alert == Localization.Say(LocKey.DOWNLOAD_MAP_ERROR));

        Stage.Press(LocKey.CANCEL);
        WaitUntil(() => MenuViewController.Current != null);

        Assert.Single(Stage.Errors);
    }

    /// <summary>
    /// Single throws unless exactly one row has this name. The wait includes the opening animation,
    /// so tests find the lobby at rest.
    /// </summary>
    private void Join(string name)
    {
        list.view.matches.Items.Single(row => row.MatchInfo.gameSettings.gameName == name).ButtonClick_Join();
        WaitUntil(() => Lobby.IsOpen() && !Lobby.view.animController.IsPlaying);
    }

    /// <summary>
    /// The callback changes the rules in the open view before CreateGameSettings reads them;
    /// changes made later would not reach the match.
    /// </summary>
    private void Create(Action<CreateMatchView> choose)
    {
        CreateMatchViewController creation = Screens.Get<CreateMatchViewController>();
        list.CreateGame();
        WaitUntil(creation.IsOpen);
        choose(creation.view);
        creation.CreateMatch(creation.view.CreateGameSettings());
        WaitUntil(Lobby.IsOpen);
    }

    /// <summary>Sends a message to the game, and waits until the game has received it.</summary>
    private void Push(Message message)
    {
        Server.Push(Accounts.VETERAN, message);
        // This request leaves after the push, so once its answer is there, the message sent
        // earlier has come through as well.
        Ask<UserModuleResult, List<MatchInfo>?>(done => UserModule.GetMatchList(done));
        Stage.Step(1, 0);
    }
}
