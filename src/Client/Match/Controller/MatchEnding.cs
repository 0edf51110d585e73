using System.Collections;

namespace EmberAndOath.Client;

/// <summary>How the match ends, for one player or for all.</summary>
internal sealed class MatchEnding(GameViewController match)
{
    private const float NOTICE_SECONDS = 4;

    private readonly Queue<Player> fallen = [];
    private Routine? notices, surrender;

    /// <summary>Somebody has fallen, and the player hasn't been told yet.</summary>
    public bool HasNotices => fallen.Count > 0;

    private Game Game => match.Game;

    /// <summary>Called for each winner. Whatever follows opens once.</summary>
    public void OnWon(Player player, bool allWinners, int teamIdOfWinners)
    {
        Log.Info($"OnPlayerDidWin {player.UserId}, {allWinners}, {teamIdOfWinners}");
        DropLateSurrender(player);
        EventsManager.Instance.OnPlayerWon.Invoke(Game, player);
        match.Reports.ReportEnd(player, hasWon: true);
        match.UpdateSavefile();
        QuietMusic();
        match.Mode.OnPlayerWon(player, HasLocalSideWon(teamIdOfWinners));
    }

    public void OnLost(Player player, int teamIdOfWinners)
    {
        Log.Info($"OnPlayerDidLose {teamIdOfWinners}");
        EventsManager.Instance.OnPlayerLost.Invoke(Game, player);
        if (!player.Surrendered)
            match.Reports.ReportEnd(player, hasWon: false);
        match.UpdateSavefile();
        QuietMusic();
        match.mapViewController.UpdateAll();
        if (!Game.Finished && !(player.Surrendered && Game.IsPlayerLocal(player)))
            TellOfFallen(player);
        match.Mode.OnPlayerLost(player, HasLocalSideWon(teamIdOfWinners));
    }

    /// <summary>A local player gave up. That he has lost is told when his round ends.</summary>
    public void OnSurrendered(Player player)
    {
        Log.Info("OnPlayerDidSurrender");
        EventsManager.Instance.OnPlayerSurrendered.Invoke(Game, player);
        match.Reports.ReportEnd(player, hasWon: false);
        match.mapViewController.UpdateAll();
    }

    /// <summary>The local player has confirmed that he gives up. A round that is playing may still decide the match, so it goes first.</summary>
    public void TellOfSurrender(Player player)
    {
        int? playing = match.IsSimulating ? Game.RoundNumber : null;
        surrender = match.StartRoutine(AfterRound());

        IEnumerator AfterRound()
        {
            yield return Wait.While(() => Game.RoundNumber == playing && !Game.Finished);
            if (playing == null || !Game.Finished)
                TellOfFallen(player);
        }
    }

    /// <summary>Who has fallen doesn't celebrate with his team.</summary>
    public void Celebrate()
    {
        if (Game.GetLocalPlayer() is { Lost: true })
            PresentGameOver();
        else
            OpenOnce(match.endAnimationViewController.IsOpen, () => match.endAnimationViewController.Show(Game, match, ShowResult));
    }

    public void ShowDefeat()
    {
        if (Game.Players.Exists(player => player.HasCompletedObjective()))
            OpenObjectiveComplete();
        else
            PresentGameOver();
    }

    public void OpenObjectiveComplete()
    {
        ObjectiveViewController mission = match.objectiveViewController;
        if (Game.Players.Find(player => player.HasCompletedObjective()) is { } winner)
            OpenOnce(mission.IsOpen, () => mission.ShowObjective(winner, isCompleted: true, match, match.Mode.AfterObjective));
    }

    public void PresentGameOver() => OpenOnce(match.gameOverViewController.IsOpen, () => match.Present(match.gameOverViewController));

    public void ForgetNotices()
    {
        notices?.Stop();
        surrender?.Stop();
        fallen.Clear();
    }

    private static void QuietMusic() => SoundController.Instance.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);

    // He has won before his surrender was played.
    private static void DropLateSurrender(Player winner)
    {
        if (!winner.Lost)
            winner.SurrenderNextTurn = false;
    }

    private bool HasLocalSideWon(int teamIdOfWinners) => Game.GetLocalPlayer() is { } local && local.TeamId == teamIdOfWinners;

    private void TellOfFallen(Player player)
    {
        fallen.Enqueue(player);
        if (notices is null or { IsFinished: true })
            notices = match.StartRoutine(ShowNotices());
    }

    // One after the other, and never in front of what the player has opened.
    private IEnumerator ShowNotices()
    {
        PlayerLostViewController notice = match.playerLostViewController;
        while (fallen.TryDequeue(out Player? player))
        {
            yield return Wait.While(match.IsPresentingModal);
            if (Game.Finished)
                yield break;

            notice.Show(player, match, Game.IsPlayerLocal(player) ? PresentGameOver : null);
            if (!Data.Instance.mockGame || Game.GetLocalPlayer() != null)
                continue;

            // Who lets computers fight for show shouldn't have to clear the view.
            yield return Wait.Seconds(NOTICE_SECONDS);
            if (notice.IsOpen())
                notice.HandleNavigationBack();
        }
    }

    // Several players may win or lose at once. Whatever else is open in front of the map closes first.
    private void OpenOnce(Func<bool> isOpen, Action open)
    {
        if (isOpen())
            return;

        match.Close(() =>
        {
            if (!match.IsActiveAndEnabled)
                return;
            if (match.IsPresentingModal())
                OpenOnce(isOpen, open);   // the player has opened something meanwhile
            else if (!isOpen())
                open();
        });
    }

    private void ShowResult()
    {
        if (!match.IsActiveAndEnabled)
            return;

        if (Game.GetLocalPlayer()!.HasCompletedObjective())
            OpenObjectiveComplete();
        else
            match.Mode.AfterVictory();
    }
}
