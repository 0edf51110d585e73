/*
 * Leads a player through the leaderboards and three events: a hunt, a tournament and a cup for
 * teams of two. Deadlines aren't waited for; the code sets rules, tickets and points on the server
 * and moves its clock past them. The order in Play counts, because the tournament is joined before
 * the cup and finished after it, and LookBack needs it to be over. OpenPage and Fight serve both
 * contests, and they end on the page of the event, which the callers then check and close.
 */
namespace EmberAndOath.Playthrough;

internal sealed class EventsStory : OnlineStory
{
    private const GameEventType TOURNAMENT = GameEventType.TOURNAMENT, CUP = GameEventType.ELIMINATION_2V2;

    public override string Title => "A tournament from the ticket to the reward, a round of a cup with a team-mate, and the leaderboards";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameEvent Event(GameEventType type) => InformationController.Instance.GameData.gameEventsMap[type];

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        BrowseLeaderboards(game);
        game.Press(LocKey.TAB_EVENTS);
        LookAtTheHunt(game);
        FightInTheTournament(game);
        FightInTheCup(game);
        TakeTheReward(game);
        LookBack(game);
    }

    protected override void Arrange()
    {
        // One round of attacks without sudden death keeps the matches short that Fight has to play
        // to their end.
        var brief = new { maxAttackRounds = 1, suddenDeath = false, turnDuration = 300 };
        Server.ChangeRules(QueueType.TOURNAMENT_EVENT, brief);
        Server.ChangeRules(QueueType.ELIMINATION_EVENT_2V2, brief);
        Server.Change(Account, new { accountInfo = new { protocolVersion = "21" } });   // only the oldest accounts have levels
    }

    private static void BrowseLeaderboards(LiveGame game)
    {
        game.Press(MenuViewController.Current!.Home.view.rankingButton);
        UserSeasonLeaderboardView season = game.See<UserSeasonLeaderboardView>();
        // The rank counts as loaded when its label can be read as a number; any other text keeps
        // the story waiting.
        game.StepUntil(() => season.entries.Items.Count > 0 && int.TryParse(season.ownRank.positionLabel.Text, out _));
        game.TakePicture("Season");
        game.Press(season.infoButton);
        game.See<SeasonInfoView>();
        game.Press(Key.ESCAPE);
        ReadBoard<UserPointsLeaderboardView>(game, LocKey.LEADERBOARD_TAB_GLOBAL);
        ReadBoard<UserLevelLeaderboardView>(game, LocKey.LEADERBOARD_TAB_LEVEL);
        ReadBoard<ClanSeasonLeaderboardView>(game, LocKey.LEADERBOARD_TAB_CLAN_SEASON);
        ReadBoard<ClanPointsLeaderboardView>(game, LocKey.LEADERBOARD_TAB_CLAN_POINTS);
        game.Press(game.See<ClanLeaderboardEntryItem>());
        game.See<BasicClanInfoView>();
        game.Press(Key.ESCAPE);
        game.SeeNo<BasicClanInfoView>();
        game.Press(Key.ESCAPE);
        game.SeeNo<LeaderboardView>();
    }

    /// <summary>
    /// TBoard must be the view that the tab opens, or See waits for a board that doesn't come. The
    /// active score on the first place and a numeric rank show that the entries have arrived.
    /// </summary>
    private static void ReadBoard<TBoard>(LiveGame game, LocKey tab) where TBoard : BoardView
    {
        game.Press(tab, within: game.See<LeaderboardView>().tabs);
        game.See<TBoard>(board => board.podium.places[0].score.SceneObject.ActiveInHierarchy
            && int.TryParse(board.ownRank.positionLabel.Text, out _));
    }

    private static void LookAtTheHunt(LiveGame game)
    {
        var page = OpenPage<CollectionEventView>(game, GameEventType.EASTER_RUSH);
        game.StepUntil(() => page.progressBar.Share > 0);
        game.Press(page.rewardPool.GetActiveItems()[0]);
        game.See<HelpBalloon>();
        game.TakePicture("Hunt");
        game.Press(page.closeButton);
    }

    private static TPage OpenPage<TPage>(LiveGame game, GameEventType type) where TPage : EventPageView
    {
        // Single throws if no running event, or more than one, has this type.
        game.Press(game.See<ActiveEventListView>().Items.Single(item => item.GameEvent.type == type).playButton);
        return game.See<TPage>();
    }

    /// <summary>Ends on the page of the event that the match was for.</summary>
    private static TPage Fight<TPage>(LiveGame game) where TPage : EventPageView
    {
        game.See<InQueueView>();
        game.ArriveIn(Constants.GAME_SCENE);
        // WaitForTurn gives false when no further turn comes, which ends the loop.
        while (game.Hand.WaitForTurn())
        {
            // The round is noted before the turn is played, so that the wait can tell the next
            // one: after round 3 it needs round 4 or the end of the match. Without it, the loop
            // could try to play the same turn twice.
            int round = game.Hand.Game.RoundNumber;
            game.Hand.PlayTurn();
            game.StepUntil(() => game.Hand.Game.RoundNumber > round || game.Hand.Game.Finished, 600);
        }

        game.Press(game.ReachGameOver().homeButton);
        game.ReachHome();
        return game.See<TPage>();
    }

    private void FightInTheTournament(LiveGame game)
    {
        game.TakePicture("Running", afterSeconds: 1);
        var page = OpenPage<TournamentEventView>(game, TOURNAMENT);
        game.Press(LocKey.JOIN);
        game.Press<GameEventWarningView>(warning => warning.okButton);
        game.StepUntil(() => page.leaderboardInfiniteScroll.Items.Count > 0);

        // With the tickets gone, the play button leads to the purchase. The label has to show 0
        // first, as the client may still count the old tickets when the server has answered.
        Server.Ask("eventTeam", new { account = Account, type = TOURNAMENT, tickets = 0 });
        game.StepUntil(() => page.ticketsGo.label.Text == "0");
        game.Press(page.playButton);
        game.Press<PurchaseEventTicketsView>(tickets => tickets.buyTicketButton);
        // The match has led through another scene, so the page from before is replaced by the one
        // that is open now.
        page = Fight<TournamentEventView>(game);

        game.StepUntil(() => page.localPlayerGo.zoneLabel.Active);
        Check(Event(TOURNAMENT).StandingIn(page.serie, 0)!.points > 0, "the battle brought no points");
        // The pattern wants no ticket left and a list of purchases with the single entry 1: one
        // was bought, and the battle used it up.
        Check(Event(TOURNAMENT).EntryIn(page.serie) is { OwnTickets: 0, ticketsPurchased: [1] }, "the ticket wasn't bought and spent");
        game.TakePicture("Tournament");
        game.Press(page.closeButton);
    }

    private void FightInTheCup(LiveGame game)
    {
        var page = OpenPage<EliminationEventView>(game, CUP);
        game.Press(LocKey.JOIN);
        game.See<GameEventInvitationItem>();
        game.TakePicture("Invitations");
        game.Press(LocKey.INVITE);
        FriendPickerItem friend = game.See<FriendPickerItem>();
        game.Press(friend.SceneObject.GetBelow<EmberButton>()!);
        // The friend has joined when two places of the team are filled.
        game.StepUntil(() => page.teamGo.teamPool.GetActiveItemCount() == 2);
        game.SeeNo<GameEventInvitationView>();

        // Two seconds beyond the deadline: with 90 seconds left to join, the clock moves by 92.
        Server.AdvanceClock(TimeSpan.FromSeconds(Event(CUP).GetSecondsToEndOfEliminationJoin() + 2));
        // Waits for the player's own match and for another one that can be watched, so the picture
        // shows a running cup.
        game.StepUntil(() => !page.playButton.IsGreyed && page.matchesInfiniteScroll.Items.Any(item => item.bottomSpectateButtonGo.Active));
        game.TakePicture("Cup");
        game.Press(page.playButton);
        page = Fight<EliminationEventView>(game);

        // Either side may have won; what counts is that the match was decided.
        Check(User.GetGameEventEliminationMatch(0)
            is { state: GameEventEliminationMatchState.TOP_WINS or GameEventEliminationMatchState.BOTTOM_WINS });
        game.Press(page.bracketButton);
        game.See<BracketView>();
        game.TakePicture("Bracket");
        game.Press(Key.ESCAPE);
        game.SeeNo<BracketView>();
        game.Press(page.closeButton);
        WatchAgain(game);
    }

    /// <summary>
    /// Plays the cup match again from the match history, and ends on the events tab, where
    /// TakeTheReward looks for its page.
    /// </summary>
    private static void WatchAgain(LiveGame game)
    {
        game.Press(LocKey.TAB_BATTLE);
        game.Press(game.See<MainBoxView>().Portrait);
        game.Press(LocKey.MATCH_HISTORY);
        game.Press(game.See<MatchHistoryItem>().replayButton);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(Data.Instance is { gameContext: GameContext.REPLAY, gameSettings.gameEventType: CUP });
        game.Press(Key.ESCAPE);
        game.Press<GameMenuView>(menu => menu.homeButton);
        game.Press(LocKey.YES);
        game.See<MatchHistoryItem>();
        game.TakePicture("BackInTheProfile", afterSeconds: 1);
        game.Press(Key.ESCAPE);
        game.See<OfferView>();   // the pop-ups of the home page have waited
        game.ReachHome();
        game.Press(LocKey.TAB_EVENTS);
    }

    private void TakeTheReward(LiveGame game)
    {
        var page = OpenPage<TournamentEventView>(game, TOURNAMENT);
        GameEvent tournament = Event(TOURNAMENT);
        // The points are given before the clock moves, while the current phase can still count
        // them. The wait for phase 1 then keeps the next points from being given too early.
        Server.Ask("eventTeam", new { account = Account, type = TOURNAMENT, points = 200 });
        Server.AdvanceClock(TimeSpan.FromSeconds(tournament.GetSecondsToEndOfBreak() + 2));
        game.StepUntil(() => page.CurrentPhase == 1 && page.localPlayerGo.Active);

        Server.Ask("eventTeam", new { account = Account, type = TOURNAMENT, points = 200 });
        Server.AdvanceClock(TimeSpan.FromSeconds(tournament.GetSecondsToEndOfPhase() + 2));
        // The play button holds the word for rewards once the last phase is over.
        game.Press(LocKey.REWARDS, within: page.playButton);
        GameEventRewardsView rewards = game.See<GameEventRewardsView>();
        Check(rewards.rewards.Items.Count == tournament.rewards.Count, "the winner doesn't get every reward");

        // Read before the claim, so the difference is just the first reward.
        int coins = User.economyInfo.softCurrency.Value;
        game.Press(rewards.rewards.Items[0].claimButton);
        game.See<TakenStamp>();
        game.TakePicture("Rewards");
        Check(User.economyInfo.softCurrency.Value == coins + tournament.rewards[0].softCurrency, "the coins didn't arrive");
        // The second reward opens a chest whose pop-ups must be passed before the rewards can be
        // closed.
        game.Press(rewards.rewards.Items[1].claimButton);
        ChestRewardViewController chest = Screens.Get<ChestRewardViewController>();
        game.StepUntil(chest.IsOpen);
        game.PassPopUpsUntil(() => !chest.IsOpen());
        // The chest may have added coins too, so the two records are compared with each other and
        // not with the earlier sum.
        Check(Server.Read(Account).economyInfo.softCurrency.Value == User.economyInfo.softCurrency.Value, "the server counts other coins");
        game.Press(Key.ESCAPE);
        game.SeeNo<GameEventRewardsView>();
    }

    private static void LookBack(LiveGame game)
    {
        game.Press(LocKey.UPCOMING_GAME_EVENTS);
        game.See<UpcomingGameEventItem>();
        game.Press(LocKey.PAST_GAME_EVENTS);
        PastEventsView past = game.See<PastEventsView>();
        // The two active buttons pick out a past event with both a final table and rewards; First
        // throws if there is none. The row is scrolled into view before its button is pressed.
        PastGameEventItem won = past.events.Items.First(row => row is { leaderboardButton.Active: true, rewardsButton.Active: true });
        past.events.Reveal(won);
        game.TakePicture("Past");
        game.Press(won.leaderboardButton);
        GameEventLeaderboardView board = game.See<GameEventLeaderboardView>();
        // The board may open before its data is there, so the first place is awaited.
        game.StepUntil(() => board.ownRank.positionLabel.Text == "1");
        game.TakePicture("Final");
    }
}
