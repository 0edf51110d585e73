/*
 * Watches a match as a spectator and then replays it, with the server's stored end as the measure
 * for both. WatchLive returns the match number, by which that end is read and the replay opened.
 * PlayAndPause leaves the replay paused at fourfold speed, and the later steps rely on this: they
 * jump between rounds, play to the end and go back from it. Leaving a paused replay must set the
 * time scale back to 1 and be reported to the server.
 */
namespace EmberAndOath.Playthrough;

/// <summary>Made-up players fight a short match. The veteran watches it to its end, and then again in the older layout.</summary>
internal sealed class ReplayStory : OnlineStory
{
    private const int ROUNDS = 3;
    /// <summary>
    /// A message name whose count on the server shows whether leaving was reported.
    /// </summary>
    private const string GOODBYE = "JOIN_NO_MANS_LAND";

    public override string Title => "A match is watched live and cheered, then replayed: paused, faster, back and forth, to the same end";

    protected override string Account => Accounts.VETERAN;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        long matchId = WatchLive(game);
        string end = Server.ReadMatch(matchId).gameJson;
        Check(game.Hand.Game.Write() == end, "the spectator saw another end");
        game.Press<GameOverView>(view => view.homeButton);

        // Set before the replay is opened, so that its match is built with the older layout.
        SettingsController.NewInGameUI = false;
        game.ReachHome().ViewReplay(matchId);
        game.ArriveIn(Constants.GAME_SCENE);
        ReplayView bar = game.See<ReplayView>();
        game.TakePicture("Replay");
        PlayAndPause(game, bar);

        game.Press(bar.previousButton);
        // Going back after a pause in the middle of round 1 must return to the start of that
        // round, with nothing being carried out.
        Check(game.Hand.Game.RoundNumber == 1 && !game.Hand.Match.IsSimulating, "the round didn't begin anew");
        game.Press(bar.nextButton);
        game.Press(bar.playButton);
        game.ReachGameOver();
        // The speed chosen during the pause has to outlast the jumps back and forth, and the
        // faster replay must still reach the same end.
        Check(GameTime.Scale == 4 && game.Hand.Game.Write() == end, "the replay has another end");

        game.Press<GameOverView>(view => view.spectateButton);
        game.Press(bar.previousButton);
        Check(!game.Hand.Game.Finished);
        game.Press(bar.playButton);
        game.Press(bar.pauseButton);
        Check(GameTime.Scale == 0);
        game.Press(Key.ESCAPE);
        game.Press<GameMenuView>(menu => menu.homeButton);
        // Counted before the confirmation, since earlier messages of this kind may be in the total
        // already.
        int goodbyes = Server.CountOf(GOODBYE);
        game.Press(LocKey.YES);
        game.ReachHome();
        Check(Server.CountOf(GOODBYE) > goodbyes, "the server wasn't told that he has left");
        Check(GameTime.Scale == 1, "the menu stands still");
    }

    protected override void Arrange() =>
        Server.ChangeRules(QueueType.EMBER_AND_OATH, new { maxAttackRounds = ROUNDS, suddenDeath = false, objectives = false, initialEnergy = 100 });

    private static long WatchLive(LiveGame game)
    {
        // Takes the first known user whose state allows watching; without one, First throws. The
        // tooltip is opened directly and needs just some place on the screen, here that of the
        // play button.
        long friend = InformationController.Instance.UserPresences.First(entry => entry.Value.state.CanSpectate()).Key;
        TooltipManager.Instance.ShowUserTooltip(friend, game.See<HomeView>().playButton.Rect);
        game.Press(LocKey.USER_TOOLTIP_SPECTATE);
        game.ArriveIn(Constants.GAME_SCENE);

        SpectatorView spectators = game.See<SpectatorView>();
        game.Press(spectators.spectatorCountGo);
        game.See<SpectatorItem>(InformationController.Instance.UserInfo.accountInfo.alias.Value!);
        // The same button that opened the list closes it.
        game.Press(spectators.spectatorCountGo);
        game.SeeNo<SpectatorListView>();
        game.Press(spectators.emoteButton);
        game.Press(game.See<SpectatorChatView>().emotePool.GetActiveItems()[0]);
        game.See<SpectatorEmote>();
        Check(game.Hand.Match.Mode is LiveMatch { LiveSynchronized: true });
        game.TakePicture("Live");
        game.ReachGameOver();
        return Data.Instance.matchId;
    }

    private static void PlayAndPause(LiveGame game, ReplayView bar)
    {
        game.Press(bar.playButton);
        // Stops in the middle of a round, right after troops were placed, so there is a move under
        // way that could wrongly go on.
        game.StepUntil(() => game.Hand.Game.LastAction is PlaceTroopAction);
        game.Press(bar.pauseButton);
        game.StepSeconds(1);
        string frozen = game.Hand.Game.Write();
        // Choosing a speed must not start the replay again. The match text is compared after five
        // more seconds, in which a running replay would have changed it.
        game.Choose(bar.speed, "×4");
        game.StepSeconds(5);
        Check(game.Hand.Game.Write() == frozen, "the paused replay went on");
        game.TakePicture("Paused");
    }
}
