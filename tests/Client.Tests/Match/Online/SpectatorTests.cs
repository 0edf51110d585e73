/*
 * Checks both sides of watching a match: what a player sees of the spectators, and what a
 * spectator sees of the players. The player's tests call BeginDuel and then push spectator
 * messages into that match by hand. The spectator's tests go through Watch, which starts a match
 * between two other accounts, asks the server for its state and loads the game scene with it.
 * After that they drive the server (commits, cut links) or the live mode and step time until the
 * client has caught up.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SpectatorTests : ServerMatchTest
{
    private const string EMOTE = "SPECTATOR_EMOTE";

    /// <summary>
    /// Chosen by IsIcon and not by name, so the test holds for whichever picture comes first in the
    /// enum; First throws if there is none.
    /// </summary>
    private static readonly EmoteType PICTURE = Enum.GetValues<EmoteType>().First(emote => emote.IsIcon());

    /// <summary>
    /// The cast needs a match in server mode, so this can be read only once BeginDuel has run.
    /// </summary>
    private SpectatorView Spectators => ((ServerMatch)Match.Mode).SpectatorView;

    private int Floating => Match.hud.SceneObject.GetAllBelow<SpectatorEmote>().Count;

    [Fact]
    public void A_player_sees_who_watches_and_how_many_more()
    {
        BeginDuel();
        Assert.False(Spectators.spectatorCountGo.Active || Spectators.emoteButton.Active);

        // Seven watch but two are named, so the list must show two rows and the label must speak
        // of 7 - 2 = 5 more.
        Push(new UpdateSpectatorsMessage(MatchId, 7, [new() { alias = "Ingrid" }, new() { alias = "Tomasz" }], false));
        Spectators.ButtonClick_ShowSpectatorList();

        SpectatorListView list = Spectators.spectatorListViewController.view;
        Assert.True(Spectators.spectatorCountGo.Active && list.spectatorsLeftLabel.Active);
        Assert.Equal((2, Localization.Say(LocKey.X_SPECTATORS_LEFT, 5)), (list.spectatorPool.GetActiveItemCount(), list.spectatorsLeftLabel.Text));
    }

    [Fact]
    public void In_the_older_layout_the_counter_stands_beside_the_cards_and_above_the_button_that_stays_without_them()
    {
        // Set before BeginDuel, so that the match starts with the older layout already chosen.
        SettingsController.NewInGameUI = false;
        BeginDuel();
        Push(new UpdateSpectatorsMessage(MatchId, 7, [], false));
        Assert.True(Stage.CanClick(Spectators.spectatorCountGo));

        // The cards leave with an animation, so a second has to pass before the counter is tried
        // again without them.
        Match.CardDeckView.Hide(immediate: false);
        Run(1);
        Assert.True(Stage.CanClick(Spectators.spectatorCountGo));
    }

    [Fact]
    public void Only_pictures_of_this_match_float_up_and_none_while_muted()
    {
        BeginDuel();
        // Three messages that each break one condition (another match, a text, an unsupported
        // emote) come before the one that keeps them all. A count of 1 therefore shows that the
        // first three were dropped.
        Push(new SpectatorEmoteMessage(MatchId + 1, 5, PICTURE));
        Push(new SpectatorEmoteMessage(MatchId, 5, EmoteType.TEXT_THANKS));
        Push(new SpectatorEmoteMessage(MatchId, 5, EmoteType.UNSUPPORTED));
        Push(new SpectatorEmoteMessage(MatchId, 5, PICTURE));
        Assert.Equal(1, Floating);

        // Waits out the first picture; otherwise it would still be counted below, where 0 is
        // expected.
        Run(SpectatorEmote.DURATION + 0.5);
        Spectators.spectatorChatViewController.ButtonClick_MuteSpectators();
        Push(new SpectatorEmoteMessage(MatchId, 5, PICTURE));
        // Muting has to work in both directions: the pushed picture doesn't float, and the one
        // selected here isn't sent to the server.
        Spectators.spectatorChatViewController.SelectEmote(PICTURE);

        Assert.Equal((0, 0), (Floating, Server.CountOf(EMOTE)));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void Who_comes_during_a_round_has_no_timer_until_the_players_plan_again()
    {
        // Must stand before Watch, because a watching client sends this request on its own.
        Server.Refuse("SET_SPECTATOR_INFO", PlayerMatchModuleResult.UNKNOWN_ERROR);
        (GameViewController match, long matchId) = Watch();
        var live = (LiveMatch)match.Mode;

        // A round is being played, so the newcomer isn't synchronized yet: he gets a notice in
        // place of the timer.
        live.HandleMessage(new UpdateSpectatorsMessage(matchId, 1, [], simulating: true));
        Stage.Step(2, 0);
        Assert.False(live.LiveSynchronized || match.MatchTimerView.SceneObject.Active);
        Assert.NotNull(Scenes.FindFirst<MatchNotice>());

        live.HandleMessage(new UpdateSpectatorsMessage(matchId, 1, [], simulating: false));
        Stage.Step(10, 0.1);
        float left = match.Mode.OnlineTimer;
        // A second update while the players are still planning must not restart the clock. No time
        // is stepped in between, so the two values can be compared exactly.
        live.HandleMessage(new UpdateSpectatorsMessage(matchId, 2, [], simulating: false));
        Assert.True(match.MatchTimerView.SceneObject.Active && left > 0 && match.Mode.OnlineTimer == left);
        Assert.Null(Scenes.FindFirst<MatchNotice>());
    }

    [Fact]
    public void A_spectator_sees_who_has_ended_his_turn_and_no_clock_while_the_round_is_played()
    {
        (GameViewController match, long matchId) = Watch();
        Server.CommitFor(Accounts.RECRUIT);
        // After one commit exactly one player is missing from the awaited ones; Single throws if
        // that isn't so.
        Player player = match.Game.Players.Single(player => !Server.ReadMatch(matchId).awaited.Contains(player.UserId));
        RunUntil(IsMarked);

        // A new Game object is the sign that the state was loaded again after the cut. The mark
        // has to survive that exchange.
        Game before = match.Game;
        Server.CutLink(Accounts.VETERAN);
        RunUntil(() => match.Game != before);
        Assert.True(IsMarked());
        // The clock must first be seen running, or the empty text at the end would prove nothing.
        RunUntil(() => TimeLeft() is not ("" or "0"));

        // The second commit completes the round: its actions fill the queue, the mark goes and the
        // clock is emptied.
        Server.CommitFor(Accounts.ADMIN);
        RunUntil(() => match.Queue.Count > 0 && !IsMarked());
        Assert.Equal("", TimeLeft());

        bool IsMarked() => match.headerPlayerListViewController.GetPlayerView(player.UserId)!.SceneObject.GetBelow<AvatarHexagon>()!.IsDone;
        string? TimeLeft() => match.MatchTimerView.SceneObject.GetBelow<Label>()!.Text;
    }

    [Fact]
    public void Who_loses_his_link_gets_the_match_anew_and_is_named_among_the_spectators_again()
    {
        (GameViewController match, _) = Watch();
        // The first request must have arrived before the cut, so that the second one can only come
        // from the new connection.
        RunUntil(() => Server.CountOf("SET_SPECTATOR_INFO") == 1);
        Game before = match.Game;

        Server.CutLink(Accounts.VETERAN);
        RunUntil(() => match.Game != before && !Eyes.All<LostConnectionView>().Any());

        RunUntil(() => Server.CountOf("SET_SPECTATOR_INFO") == 2);
        RunUntil(() => ((LiveMatch)match.Mode).SpectatorInfos.Exists(spectator => spectator.alias == Me.accountInfo.alias.Value));
        Assert.All(Stage.Errors, error => Assert.Contains("WS Error", error));
    }

    /// <summary>
    /// Data has to be set before the scene is loaded, since that is where the scene finds the
    /// match. The wait for Game lets callers read the players at once.
    /// </summary>
    private (GameViewController Match, long Id) Watch()
    {
        ConnectAs(Accounts.VETERAN);
        long matchId = Server.StartMatch(QueueType.EMBER_AND_OATH_1V1, Accounts.RECRUIT, Accounts.ADMIN);
        Data.SetData(Ask<Data>(done => PlayerMatchModule.GetResync(matchId, spectator: true, (_, settings, gameJson, plans, _) =>
            done(new()
            {
                gameContext = GameContext.LIVE, matchId = matchId, gameSettings = settings, gameJson = gameJson, turnActionsJson = plans,
                linkNumber = ConnectionManager.Instance.LinkNumber,
            }))));
        Scenes.Load(Constants.GAME_SCENE);
        GameViewController match = Scenes.FindFirst<GameViewController>()!;
        WaitUntil(() => match.Game != null);
        return (match, matchId);
    }
}
