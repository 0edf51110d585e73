using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Reacts when players win, lose or surrender, and shows the screens at the end of the match.</summary>
internal sealed class MatchEnding(GameViewController match)
{
    private const float NOTICE_SECONDS = 4;

    private bool hasToldOfSurrender;
    private Routine? showing;

    private Game Game => match.Game;

    /// <summary>Called for each winner; the screens that follow open only once.</summary>
    public void OnWon(Player player, bool allWinners, int teamIdOfWinners)
    {
        Log.Info($"OnPlayerDidWin {player.UserId}, {allWinners}, {teamIdOfWinners}");
        DropLateSurrender(player);
        EventsManager.Instance.OnPlayerWon.Invoke(Game, player);
        match.Reports.ReportEnd(player, hasWon: true);
        match.Exit.UpdateSavefile();
        QuietMusic();
        match.Mode.OnPlayerWon(player, HasLocalSideWon(teamIdOfWinners));
    }

    public void OnLost(Player player, int teamIdOfWinners)
    {
        Log.Info($"OnPlayerDidLose {teamIdOfWinners}");
        EventsManager.Instance.OnPlayerLost.Invoke(Game, player);
        if (!player.Surrendered)
            match.Reports.ReportEnd(player, hasWon: false);
        match.Exit.UpdateSavefile();
        QuietMusic();
        match.mapViewController.UpdateAll();
        if (!Game.Finished && !(Game.IsPlayerLocal(player) && (hasToldOfSurrender || match.HasSeenResult)))
            TellOfFallen(player);
        match.Mode.OnPlayerLost(player, HasLocalSideWon(teamIdOfWinners));
    }

    /// <summary>The surrender of a local player was played. His defeat follows when the round ends, through <see cref="OnLost"/>.</summary>
    public void OnSurrendered(Player player)
    {
        Log.Info("OnPlayerDidSurrender");
        EventsManager.Instance.OnPlayerSurrendered.Invoke(Game, player);
        match.Reports.ReportEnd(player, hasWon: false);
        match.mapViewController.UpdateAll();
    }

    /// <summary>
    /// Reports the defeat of a local player who has confirmed his surrender. If a round is playing, this waits for its end, because the
    /// round may still decide the match.
    /// </summary>
    public void TellOfSurrender(Player player)
    {
        hasToldOfSurrender = true;
        int? playing = match.IsSimulating ? Game.RoundNumber : null;
        match.Panels.StartRoutine(AfterRound());

        IEnumerator AfterRound()
        {
            yield return Wait.While(() => Game.RoundNumber == playing && !Game.Finished);
            if (playing == null || !Game.Finished)
                TellOfFallen(player);
        }
    }

    /// <summary>Shows the end of the match, one screen after the other. Called for each player who wins or loses by it.</summary>
    public void ShowEnd(bool hasWon)
    {
        if (showing is null or { IsFinished: true })
            showing = match.Panels.StartRoutine(ShowScreens(hasWon));
    }

    public void PresentGameOver() => PutInFront(match.gameOverViewController, () => match.Present(match.gameOverViewController));

    private static void QuietMusic() => SoundController.Instance.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);

    // A player who wins before his surrender is played doesn't lose by it.
    private static void DropLateSurrender(Player winner)
    {
        if (!winner.Lost)
            winner.SurrenderNextTurn = false;
    }

    private bool HasLocalSideWon(int teamIdOfWinners) => Game.GetLocalPlayer() is { } local && local.TeamId == teamIdOfWinners;

    private void TellOfFallen(Player player)
    {
        PlayerLostViewController notice = match.playerLostViewController;
        match.Panels.Add(new MatchPanel
        {
            IsDue = () => !Game.Finished && !match.gameOverViewController.IsOpen(),   // the result shows who has fallen
            Open = Show,
            IsOpen = notice.IsOpen,
            Close = notice.Close,
        });

        void Show()
        {
            notice.Show(player, match, Game.IsPlayerLocal(player) ? PresentGameOver : null);
            if (Data.Instance.mockGame && Game.GetLocalPlayer() == null)   // a match of computer players runs without anybody closing panels
                notice.StartRoutine(Routines.After(NOTICE_SECONDS, notice.Close));
        }
    }

    private IEnumerator ShowScreens(bool hasWon)
    {
        Player? local = Game.GetLocalPlayer();
        bool hasResult = true;
        if (hasWon && !Game.Draw && local is { Lost: false })   // he may have lost before his team won
        {
            EndAnimationViewController celebration = match.endAnimationViewController;
            yield return ShowToTheEnd(celebration, () => celebration.Show(Game, match));
            hasResult = match.Mode.HasResultAfterVictory;
        }

        if (Game.Players.Find(player => player.HasCompletedObjective()) is { } achiever && (!hasWon || local!.HasCompletedObjective()))
        {
            ObjectiveViewController objective = match.objectiveViewController;
            yield return ShowToTheEnd(objective, () => objective.ShowObjective(achiever, isCompleted: true, match));
            hasResult = match.Mode.HasResultAfterObjective;
        }

        if (hasResult)
            PresentGameOver();
        else
            match.Exit.GoToMenu();
    }

    private IEnumerator ShowToTheEnd(UIModalViewController ending, Action open)
    {
        PutInFront(ending, open);
        yield return Wait.Until(ending.IsOpen);
        yield return Wait.While(ending.IsOpen);
    }

    // The balloon with hints about the map would cover the panel.
    private void PutInFront(UIModalViewController ending, Action open)
    {
        match.mapBalloonHelpViewController.Hide();
        match.Panels.PutInFront(ending, open);
    }
}
