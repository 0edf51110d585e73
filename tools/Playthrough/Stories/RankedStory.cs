/*
 * Takes a player from the menu through queue, map vote and deck choice into a ranked match and
 * back to the result screen. Play notes the trophies before the match and checks afterwards that
 * the server and the menu show the old number plus what was earned. QueueAndVote returns the map
 * voted for, which the match must use, and Fight plays turns until there are no more and compares
 * the end with the server's.
 */
namespace EmberAndOath.Playthrough;

internal sealed class RankedStory : OnlineStory
{
    private const int ROUNDS = 2;

    public override string Title => "From Play through queue and vote into a ranked match, and home with the trophies";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        // Read before the match, as the sum checked at the end starts from it.
        int trophies = User.statsInfo.points;
        GiveUpQueueing(game);
        MapType map = QueueAndVote(game);
        Check(game.Hand.Game.gameSettings.mapType == map, "the only vote didn't count");
        // The draft chose the deck at index 1, so the cards in hand must be those of that deck in
        // the same order.
        Check(game.Hand.Player.Cards.Select(card => card.Type).SequenceEqual(User.newDeckInfo.decks[1]), "another deck came along");
        Fight(game);

        game.ArriveIn(Constants.MENU_SCENE);
        MatchResultView result = game.See<MatchResultView>();
        int earned = LastMatch.Result!.pointsEarned;
        // Waits until the number shown has reached the trophies earned.
        game.StepUntil(() => result.trophies.Value == earned);
        game.TakePicture("Result", afterSeconds: 3);
        game.ReachHome();
        // Zero would make the sum match even if nothing had been stored, so it counts as a
        // failure. Losses work as well: 500 and -20 must give 480.
        Check(earned != 0 && Server.Read(Account).statsInfo.points == trophies + earned, $"{earned} trophies didn't arrive");
        game.StepUntil(() => Eyes.Texts(MenuViewController.Current!.MenuHeaderView).Any(text => text.Contains(Formats.Number(trophies + earned))));
        Check(LastMatch.Result == null, "the result would be shown again");
        game.TakePicture("Home");

        game.Press(game.OpenGameModes().practiceButton);
        game.See<OfflineHomeView>();
    }

    /// <summary>
    /// A fixed number of rounds without sudden death keeps the match short.
    /// </summary>
    protected override void Arrange() =>
        Server.ChangeRules(QueueType.EMBER_AND_OATH, new { maxAttackRounds = ROUNDS, suddenDeath = false, turnDuration = 300 });

    /// <summary>
    /// Enters a queue and cancels it, so that the real queueing afterwards also shows that the
    /// first left nothing behind.
    /// </summary>
    private static void GiveUpQueueing(LiveGame game)
    {
        GameModeView modes = game.OpenGameModes();
        game.Press(modes.teamBattle.playButton);
        game.TakePicture("Modes");
        game.Press(modes.teamBattleWithRandomButton);
        game.Press(LocKey.CANCEL);
        game.SeeNo<InQueueView>();
    }

    private static MapType QueueAndVote(LiveGame game)
    {
        game.Press<GameModeView>(modes => modes.battle.playButton);
        game.See<InQueueView>();
        game.TakePicture("Queue");

        DraftView draft = game.See<DraftView>();
        MapVoteItem wanted = draft.mapsPool.GetActiveItems()[2];
        game.Press(wanted.mapImage);
        // The vote must have been counted before the story goes on, or the match could start on
        // another map.
        game.StepUntil(() => wanted.Votes > 0);
        game.Press(draft.deckSelectorView.deckButtons[1]);
        game.TakePicture("Vote");
        // Read while the draft is still there; entering the match leaves that scene.
        MapType map = wanted.MapType;
        game.ArriveIn(Constants.GAME_SCENE);
        return map;
    }

    private void Fight(LiveGame game)
    {
        MatchHand hand = game.Hand;
        // Ends when WaitForTurn reports that no turn comes. With two rounds the first pass waits
        // for round 2 and the second for the end of the match.
        for (int round = 1; hand.WaitForTurn(); round++)
        {
            if (round == 1)
                Greet(game);
            hand.PlayTurn();
            game.TakePicture($"Sealed{round}", afterSeconds: 0.3);
            game.StepUntil(() => hand.Game.RoundNumber > round || hand.Game.Finished, 600);
        }

        GameOverView results = game.ReachGameOver();
        // Client and server each have their own account of the match, and the texts must agree to
        // the last character.
        Check(hand.Game.Write() == Server.ReadMatch(Data.Instance.matchId).gameJson, "the server has another end");
        game.TakePicture("GameOver");
        game.Press(Eyes.All<PlayerMenuButton>(results).First());
        game.Read(LocKey.USER_TOOLTIP_REPORT);
        Check(!Eyes.Shows(Localization.Say(LocKey.USER_TOOLTIP_VIEW_PROFILE)), "a match has no profiles");
        game.Press(Key.ESCAPE);
        game.SeeNo<TooltipView>();
        game.Press(results.homeButton);
    }

    /// <summary>
    /// Sends a phrase from the player's own portrait. The chat must close by itself and the phrase
    /// must then be readable in the match.
    /// </summary>
    private static void Greet(LiveGame game)
    {
        game.Press(game.Hand.Match.headerPlayerListViewController.GetPlayerView(User.accountInfo.userId)!.SceneObject.GetBelow<AvatarHexagon>()!);
        game.TakePicture("Emotes");
        game.Press(LocKey.PHRASE_THANKS);
        game.SeeNo<InGameChatView>();
        game.Read(LocKey.PHRASE_THANKS);
    }
}
