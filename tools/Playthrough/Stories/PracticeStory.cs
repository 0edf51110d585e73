/*
 * Plays an offline match through the menu and checks that it can be continued after the game was
 * closed and after its power was cut. Play sets the rules, plays the first rounds and saves the
 * match text in the notes; SealATurn and ComeBack run in the launches that follow. GoOn compares
 * the continued match with that text both times, so no turn may be completed in between.
 */
namespace EmberAndOath.Playthrough;

internal sealed class PracticeStory : Story
{
    private const int ROUNDS = 2;
    private const string SAVED_MATCH = "match";

    public override string Title => "Without a server a newcomer practises, and the match outlasts a restart and a power cut";

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        game.TakePicture("Home");
        ChooseRules(game);
        PlayFirstRounds(game);
        Leave(game);
        game.ThenRestart(SealATurn);
    }

    private static void SealATurn(LiveGame game)
    {
        GoOn(game);
        game.Hand.PlayTurn();
        // The power goes while the turn is being carried out, so the saved match has to be the one
        // from before the turn.
        game.StepUntil(() => game.Hand.Match.IsSimulating);
        game.ThenCutPower(ComeBack);
    }

    private static void ComeBack(LiveGame game)
    {
        GoOn(game);
        Leave(game);
    }

    private static void ChooseRules(LiveGame game)
    {
        game.Press(LocKey.PLAY);
        game.Press<CreateMatchView>(rules => rules.objectives);
        game.TakePicture("Rules");
        game.Press(LocKey.CREATE);
        // The first button below the fifth seat; with it the match is expected to start with five
        // players.
        game.Press(game.See<OfflineLobbyView>().seatPool.GetActiveItems()[4].SceneObject.GetAllBelow<EmberButton>()[0]);
        game.TakePicture("Lobby");
        game.Press(LocKey.START);
        game.ArriveIn(Constants.GAME_SCENE);

        Game match = game.Hand.Game;
        Check(match.Players.Count == 5, $"{match.Players.Count} players came");
        Check(!match.gameSettings.objectives, "there are missions, although nobody wanted them");
    }

    private static void PlayFirstRounds(LiveGame game)
    {
        MatchHand hand = game.Hand;
        var movers = new HashSet<long>();
        // Subscribed once, before the first round. The set is shared by the rounds and emptied
        // before each turn, so it holds those who placed troops in the current one.
        EventsManager.Instance.OnActionExecuted += (_, action, _) =>
        {
            if (action is PlaceTroopAction)
                movers.Add(action.UserId);
        };
        for (int round = 1; round <= ROUNDS; round++)
        {
            Check(hand.WaitForTurn());
            Check(hand.Game.RoundNumber == round, $"round {hand.Game.RoundNumber} follows round {round - 1}");
            // Taken before the turn, so a player who falls during the round is still in the list
            // and is excused by Lost.
            List<Player> players = hand.Game.GetPlayersAlive();
            movers.Clear();
            hand.PlayTurn();
            game.TakePicture($"Round{round}");
            game.StepUntil(() => hand.Game.RoundNumber > round, 600);
            Check(players.TrueForAll(player => player.Lost || movers.Contains(player.UserId)), $"only {string.Join(", ", movers)} placed troops");
        }

        Check(hand.WaitForTurn());
        game.TakePicture("Planning");
        // The reference for GoOn after both restarts.
        game.Notes[SAVED_MATCH] = hand.Match.GameJsonAtBeginningOfTurn;
    }

    private static void GoOn(LiveGame game)
    {
        game.Press(LocKey.PLAY);
        game.Press(LocKey.YES);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.Game.Write() == game.Notes[SAVED_MATCH]);
        Check(game.Hand.WaitForTurn());
    }

    /// <summary>
    /// Goes back to the menu, then quits the program there and waits for its end, so that a restart
    /// finds it closed.
    /// </summary>
    private static void Leave(LiveGame game)
    {
        game.Press(Key.ESCAPE);
        game.Press(LocKey.HOME);
        game.Press(LocKey.YES);
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        game.Reach(game.See<OfflineHomeView>().playButton);
        game.Press(Key.ESCAPE);
        game.Press(LocKey.YES);
        game.WaitForEnd();
    }
}
