using System.Collections;

namespace EmberAndOath.Client;

/// <summary>How the match ends, for one player or for all.</summary>
public sealed partial class GameViewController
{
    private const float NOTICE_SECONDS = 4;

    /// <summary>What the server gave the player for this match; none before its end, or without a server.</summary>
    public MatchResultData? MatchResult { get; set; }

    private readonly Queue<Player> fallen = [];
    private Routine? notices;

    /// <summary>Called for each winner. Whatever follows opens once.</summary>
    public void OnPlayerDidWin(Player player, bool allWinners, int teamIdOfWinners)
    {
        Log.Info($"OnPlayerDidWin {player.UserId}, {allWinners}, {teamIdOfWinners}");
        EventsManager.Instance.OnPlayerWon.Invoke(Game, player);
        UpdateSavefile();
        QuietMusic();
        if (Context == GameContext.CHALLENGE)
            EndChallenge(isPassed: Game.IsPlayerLocal(player));
        else if (Game.Finished && HasLocalSideWon(teamIdOfWinners))
            Celebrate();
        else if (Game.Finished)
            ShowDefeat();
    }

    public void OnPlayerDidLose(Player player, int teamIdOfWinners)
    {
        Log.Info($"OnPlayerDidLose {teamIdOfWinners}");
        EventsManager.Instance.OnPlayerLost.Invoke(Game, player);
        UpdateSavefile();
        QuietMusic();
        mapViewController.UpdateAll();
        if (!Game.Finished && !(player.Surrendered && Game.IsPlayerLocal(player)))
            TellOfFallen(player);
        else if (Game.Finished && !HasLocalSideWon(teamIdOfWinners))
            ShowDefeat();
    }

    /// <summary>A local player gave up. That he has lost is told when his round ends.</summary>
    public void OnPlayerDidSurrender(Player player)
    {
        Log.Info("OnPlayerDidSurrender");
        EventsManager.Instance.OnPlayerSurrendered.Invoke(Game, player);
        mapViewController.UpdateAll();
    }

    public void OpenObjectiveComplete()
    {
        if (objectiveViewController is { } mission && Game.Players.Find(player => player.HasCompletedObjective()) is { } winner)
            OpenOnce(mission.IsOpen, () => mission.ShowObjective(winner, isCompleted: true, this, Context == GameContext.TUTORIAL ? GoToMenu : PresentGameOver));
    }

    public void PresentGameOver()
    {
        if (gameOverViewController is { } results)
            OpenOnce(results.IsOpen, () => Present(results));
    }

    private static void QuietMusic() => SoundController.Instance.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);

    private bool HasLocalSideWon(int teamIdOfWinners) => Game.GetLocalPlayer() is { } local && local.TeamId == teamIdOfWinners;

    private void TellOfFallen(Player player)
    {
        fallen.Enqueue(player);
        if (notices is null or { IsFinished: true })
            notices = StartRoutine(ShowNotices());
    }

    // One after the other, and never in front of what the player has opened.
    private IEnumerator ShowNotices()
    {
        while (playerLostViewController != null && fallen.TryDequeue(out Player? player))
        {
            yield return Wait.While(IsPresentingModal);
            if (Game.Finished)
                yield break;
            playerLostViewController.Show(player, this, Game.IsPlayerLocal(player) ? PresentGameOver : null);
            if (Game.GetLocalPlayer() == null)
                yield return DismissLater(presentedModalViewController!);
        }
    }

    // Who only watches shouldn't have to clear the view.
    private IEnumerator DismissLater(UIModalViewController notice)
    {
        yield return Wait.Seconds(NOTICE_SECONDS);
        if (presentedModalViewController == notice)
            notice.HandleNavigationBack();
    }

    // Several players may win or lose at once. Whatever else is open in front of the map closes first.
    private void OpenOnce(Func<bool> isOpen, Action open)
    {
        if (isOpen())
            return;

        Close(() =>
        {
            if (destroyed)
                return;
            if (IsPresentingModal())
                OpenOnce(isOpen, open);   // the player has opened something meanwhile
            else if (!isOpen())
                open();
        });
    }

    private void Celebrate()
    {
        if (endAnimationViewController is { } celebration)
            OpenOnce(celebration.IsOpen, () => celebration.Show(Game, this, ShowResult));
    }

    private void ShowResult()
    {
        if (destroyed)
            return;

        if (Game.GetLocalPlayer()!.HasCompletedObjective())
            OpenObjectiveComplete();
        else if (Context is GameContext.FIXED or GameContext.TUTORIAL)
            GoToMenu();
        else
            PresentGameOver();
    }

    private void ShowDefeat()
    {
        if (Context == GameContext.CHALLENGE)
            EndChallenge(isPassed: false);
        else if (Game.Players.Exists(player => player.HasCompletedObjective()))
            OpenObjectiveComplete();
        else
            PresentGameOver();
    }

    // The general has the last word, and a tap on him leaves.
    private void EndChallenge(bool isPassed)
    {
        General.GeneralClicked.SetListener(Quit);
        LocKey words = isPassed ? LocKey.CHALLENGE_STALINGRAD_COMPLETE_DESCRIPTION : LocKey.CHALLENGE_STALINGRAD_FAILED_DESCRIPTION;
        General.ShowGeneral(Localization.Say(words), hideOnClick: true, catchClicks: true);
        if (!isPassed)
            return;

        PersistentData.SetBool(Variables.CHALLENGE_PASSED, true);
        PersistentData.Save();
    }
}
