using static EmberAndOath.Rules.QueueType;

namespace EmberAndOath.Client.Tests;

/// <summary>The game has the player where the server has him, whatever was missed or came in another order.</summary>
public sealed class WhereaboutsTests : MenuTest
{
    private static InQueueViewController Queue => Screens.Get<InQueueViewController>();

    private static DraftViewController Draft => Screens.Get<DraftViewController>();

    private static OnlineLobbyViewController Lobby => Screens.Get<OnlineLobbyViewController>();

    [Fact]
    public void Who_queues_from_a_lobby_gets_into_the_match_of_the_queue()
    {
        Arrive();
        OpenLobby();
        Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
        WaitUntil(() => Queue.IsOpen() && !Lobby.IsOpen());

        Server.LetPass(4);
        WaitUntil(() => Draft.IsOpen() && !WebSocketManager.Instance.IsAwaitingAnswer);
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
        MatchInfo match = ListMatches().Single(match => match.gameSettings.GetUserSlot(Me.accountInfo.userId) is not null);
        Assert.Equal((Lobby.MatchId, "Beach party"), (match.matchId, match.gameSettings.gameName));
    }

    [Fact]
    public void An_answer_that_comes_after_the_draft_has_begun_changes_nothing()
    {
        Arrive();
        Menu.JoinQueue(new() { queueType = EMBER_AND_OATH });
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

    private List<MatchInfo> ListMatches() => Ask<UserModuleResult, List<MatchInfo>?>(done => UserModule.GetMatchList(done)).Item2!;

    private void OpenLobby(string name = "Friday night front")
    {
        long matchId = ListMatches().Single(match => match.gameSettings.gameName == name).matchId;
        OnlineLobbyViewController.Join(matchId, Menu, lobby => Screens.Get<PlayViewController>().Show(lobby, Menu.Home));
        WaitUntil(() => Lobby.IsOpen() && Lobby.MatchId == matchId && !Lobby.view.animController.IsPlaying);
    }
}
