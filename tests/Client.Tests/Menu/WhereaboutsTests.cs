/*
 * Checks the client's place against the rules of a running server, which MenuTest provides along
 * with the menu and the stage. A test logs in with Arrive, takes a place through the menu, and
 * moves the server's time with LetPass. An Outage cuts the link for as long as its using block
 * lasts, and what happens inside reaches the game only after the reconnection. Afterwards the open
 * screen is compared with the expected place, and in the outage test also with what the server
 * answers when asked.
 */
using static EmberAndOath.Rules.QueueType;

namespace EmberAndOath.Client.Tests;

/// <summary>The game has the player where the server has him, whatever was missed or came in another order.</summary>
public sealed class WhereaboutsTests : MenuTest
{
    public enum Meanwhile
    {
        NOTHING,

        /// <summary>The server takes whoever has no link out of queues and lobbies.</summary>
        PLACE_IS_LOST,
        /// <summary>
        /// Places are kept during the outage here, so that it is the restart alone that loses them.
        /// </summary>
        SERVER_RESTARTS,

        /// <summary>The draft or the match begins.</summary>
        NEXT_STEP,
    }

    private static InQueueViewController Queue => Screens.Get<InQueueViewController>();

    private static DraftViewController Draft => Screens.Get<DraftViewController>();

    private static OnlineLobbyViewController Lobby => Screens.Get<OnlineLobbyViewController>();

    /// <summary>
    /// Any online match counts, whatever its id, since the server gives out the ids here.
    /// </summary>
    private static Where Shown => Data.Instance.gameContext == GameContext.ONLINE ? Where.MATCH
        : Draft.IsOpen() ? Where.DRAFT
        : Queue.IsOpen() ? Where.QUEUE
        : Lobby.IsOpen() ? Where.LOBBY
        : Where.MENU;

    [Theory]
    [InlineData(Where.QUEUE, Meanwhile.NOTHING, Where.QUEUE)]
    [InlineData(Where.QUEUE, Meanwhile.PLACE_IS_LOST, Where.MENU)]
    [InlineData(Where.QUEUE, Meanwhile.SERVER_RESTARTS, Where.MENU)]
    [InlineData(Where.QUEUE, Meanwhile.NEXT_STEP, Where.MENU)]   // no request can tell of a draft
    [InlineData(Where.DRAFT, Meanwhile.NOTHING, Where.DRAFT)]
    [InlineData(Where.DRAFT, Meanwhile.SERVER_RESTARTS, Where.QUEUE)]
    [InlineData(Where.DRAFT, Meanwhile.NEXT_STEP, Where.MATCH)]
    [InlineData(Where.LOBBY, Meanwhile.NOTHING, Where.LOBBY)]
    [InlineData(Where.LOBBY, Meanwhile.PLACE_IS_LOST, Where.MENU)]
    [InlineData(Where.LOBBY, Meanwhile.SERVER_RESTARTS, Where.MENU)]
    [InlineData(Where.LOBBY, Meanwhile.NEXT_STEP, Where.MATCH)]
    public void After_an_outage_the_player_is_where_the_server_has_him(Where place, Meanwhile meanwhile, Where end)
    {
        Arrive();
        // Must come before the outage. Otherwise the server would empty the place, and the other
        // cases would test the same as PLACE_IS_LOST.
        if (meanwhile != Meanwhile.PLACE_IS_LOST)
            Server.KeepPlaces();
        if (place == Where.LOBBY)
            OpenLobby();
        else
            Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
        WaitUntil(() => Shown != Where.MENU);
        if (place == Where.DRAFT)
        {
            Server.LetPass(4);
            // Also waits for the last answer, so that the cut doesn't hit a request that is still
            // under way.
            WaitUntil(() => Shown == Where.DRAFT && !WebSocketManager.Instance.IsAwaitingAnswer);
        }

        using (new Outage(Server))
        {
            // The game has to notice the loss first. Otherwise the server might move on while the
            // client still takes itself for connected.
            WaitUntil(() => !ConnectionManager.Instance.IsConnected);
            if (meanwhile == Meanwhile.SERVER_RESTARTS)
                Server.Restart();
            // Two steps: 2 + 2 seconds from a queue, as many as start the draft above, and 20 + 20
            // from a draft or lobby. Longer steps from the queue could run past the draft.
            for (int step = 0; step < 2 && meanwhile == Meanwhile.NEXT_STEP; step++)
                Server.LetPass(place == Where.QUEUE ? 2 : 20);
        }

        WaitUntil(() => ConnectionManager.Instance.IsConnected);
        // Ends after 60 steps of 0.05 seconds without an alert, about three seconds, or at once in
        // a match. An answered alert starts the count anew, since another may follow.
        for (int quiet = 0; quiet < 60 && Shown != Where.MATCH; quiet++)
        {
            WaitForAnswer();
            Stage.Step(1, 0.05);
            if (Alert is null)
                continue;

            Answer(LocKey.OK);
            quiet = 0;
        }

        Assert.Equal(end, Shown);
        if (end == Where.MATCH)
            return;

        // Asks the server itself: the default result means that the player is in the queue. A
        // draft must not count as one, and a seat in a listed match is allowed only for a lobby.
        Assert.Equal(end == Where.QUEUE, Ask<PlayerLobbyModuleResult>(done => PlayerLobbyModule.CheckQueue(EMBER_AND_OATH, done)) == default);
        Assert.Equal(end == Where.LOBBY, ListMatches().Exists(match => match.gameSettings.GetUserSlot(Me.accountInfo.userId) is not null));
    }

    [Fact]
    public void Who_queues_from_a_lobby_gets_into_the_match_of_the_queue()
    {
        Arrive();
        OpenLobby();
        Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
        Answer(LocKey.YES);
        // The lobby must be closed too, or the seat there could still lead into the wrong match.
        WaitUntil(() => Queue.IsOpen() && !Lobby.IsOpen());

        Server.LetPass(4);
        WaitUntil(() => Draft.IsOpen() && !WebSocketManager.Instance.IsAwaitingAnswer);
        // Nobody votes or chooses a deck, so both phases run out by time, one after the other.
        Server.LetPass(GameData.draftMapVoteTimeInSeconds);
        Server.LetPass(GameData.draftChooseDeckTimeInSeconds);

        WaitUntil(() => Data.Instance.gameContext == GameContext.ONLINE);
    }

    [Fact]
    public void Who_goes_from_one_lobby_to_another_has_a_seat_only_there()
    {
        Arrive();
        OpenLobby("Friday night front");
        OpenLobby("Beach party");
        Stage.StepSeconds(1);

        Assert.True(Lobby.IsOpen());
        // Single fails on a second seat as well, so this also proves that the first lobby was
        // left.
        MatchInfo match = ListMatches().Single(match => match.gameSettings.GetUserSlot(Me.accountInfo.userId) is not null);
        Assert.Equal((Lobby.MatchId, "Beach party"), (match.matchId, match.gameSettings.gameName));
    }

    [Fact]
    public void An_answer_that_comes_after_the_draft_has_begun_changes_nothing()
    {
        Arrive();
        Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
        // Handed straight to the queue's screen while the request to join is still unanswered. The
        // answer that follows must not open the queue over the draft.
        Queue.HandleMessage(new StartDraftMessage(7, new GameSettings(), [MapType.CLASSIC_WORLD]));
        WaitForAnswer();

        Assert.Equal((true, false), (Draft.IsOpen(), Queue.IsOpen()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_lost_a_seat_during_an_outage_gets_into_the_match_or_out_of_the_lobby(bool hasBegun)
    {
        Arrive();
        OpenLobby();
        Ask<PlayerLobbyModuleResult>(done => PlayerLobbyModule.JoinNoMansLand(done));   // without the lobby's knowledge
        using (new Outage(Server))
        {
            WaitUntil(() => !ConnectionManager.Instance.IsConnected);
            // The match starts on the server during the outage, and the lobby is given its id, so
            // that its question after the reconnection concerns this match.
            if (hasBegun)
                Lobby.MatchId = Server.StartMatch(EMBER_AND_OATH, Accounts.VETERAN);
        }

        if (hasBegun)
        {
            WaitUntil(() => Data.Instance.matchId == Lobby.MatchId);
            return;
        }

        WaitUntil(() => Alert == Localization.Say(LocKey.SLOT_CLOSED));
        Answer(LocKey.OK);
        WaitUntil(() => !Lobby.IsOpen());
    }

    [Fact]
    public void Who_has_queued_for_another_match_is_no_longer_asked_to_return_to_the_last_one()
    {
        Arrive();
        Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
        InformationController.Instance.RejoinMatchId = 7;   // his record comes before the queue's answer
        Screens.Get<Whereabouts>().OfferRunningMatch();
        // The question stands before the queue has answered. Once the queue opens, it must vanish
        // without anyone pressing a button.
        Assert.Equal(Localization.Say(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH), Alert);

        WaitUntil(Queue.IsOpen);
        Assert.Null(Alert);
    }

    private List<MatchInfo> ListMatches() => Ask<UserModuleResult, List<MatchInfo>?>(done => UserModule.GetMatchList(done)).Item2!;

    private void OpenLobby(string name = "Friday night front")
    {
        // The name has to be unique in the list, or Single throws.
        long matchId = ListMatches().Single(match => match.gameSettings.gameName == name).matchId;
        OnlineLobbyViewController.Join(matchId, Menu, lobby => Screens.Get<PlayViewController>().Show(lobby, Menu.Home));
        if (Alert is not null)
            Answer(LocKey.YES);   // gives up the seat in another lobby
        // Waits for the opening animation as well, so that the next step meets a lobby at rest.
        WaitUntil(() => Lobby.IsOpen() && Lobby.MatchId == matchId && !Lobby.view.animController.IsPlaying);
    }
}
