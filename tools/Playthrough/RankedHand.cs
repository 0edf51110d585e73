namespace EmberAndOath.Playthrough;

/// <summary>Takes a story from the home page into a ranked match, and home again.</summary>
internal static class RankedHand
{
    public static GameModeView OpenGameModes(this LiveGame game)
    {
        game.Press<HomeView>(home => home.playButton);
        return game.See<GameModeView>();
    }

    /// <summary>The server's clock follows the first player's, so no time passes for either until the other has written the note.</summary>
    public static void HoldTheClockUntil(this LiveGame game, string note)
    {
        Func<bool> usual = game.Clock.StandsStillWhile;
        game.Clock.StandsStillWhile = () => true;
        game.WaitForNote(note);
        game.Clock.StandsStillWhile = usual;
    }

    /// <summary>A fast battle against computers, on whichever map.</summary>
    public static void EnterRankedMatch(this LiveGame game)
    {
        game.Press(game.OpenGameModes().battle.playButton);
        game.ArriveIn(Constants.GAME_SCENE);
    }

    /// <summary>Closes everything that the end of a match shows before the results.</summary>
    public static GameOverView ReachGameOver(this LiveGame game)
    {
        GameViewController match = game.Hand.Match;
        game.StepUntil(() => match.Game.Finished, 600);
        game.PassPopUpsUntil(match.gameOverViewController.IsOpen);
        return game.See<GameOverView>();
    }
}
