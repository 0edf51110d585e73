using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The way to the rounds as they play, to the end of the match, and out of it.</summary>
public sealed partial class GameViewController
{
    /// <summary>The rounds played so far, each as the text of its actions.</summary>
    public IReadOnlyList<string> MatchActions => Queue.PlayedRounds;

    public bool IsSimulating => Queue.Count > 0 || startRoundBanner.IsPlaying;

    public bool RoundStartAnimating => Opening.IsRunning;

    public bool MatchStartAnimationDone => Opening.IsMatchIntroduced;

    /// <summary>What a saved match goes on from: the plans of a running round are not kept.</summary>
    public string GameJsonAtBeginningOfTurn { get; private set; } = "";

    /// <summary>An advertisement comes at most once a match.</summary>
    public bool ShowAdOnQuit => Exit.IsAdDue;

    public int GetActionQueueCount() => Queue.Count;

    public string GetRoundTitle() => RoundTitle.Write(Game.AttackRoundNumber, Game.gameSettings.maxAttackRounds);

    /// <summary>Plays the round once nobody has anything more to plan.</summary>
    public void CheckAllPlayersEndedTurn()
    {
        if (RoundMerge.AllPlayersEndedTurn(Game, Plans.turnActions))
            SimulateRound(RoundMerge.Merge(Game, Plans.turnActions));
    }

    public void SimulateRound(List<PlayerAction> actions)
    {
        Plans.Clear();
        Previews.Clear();
        Mode.OnPlansDropped();
        mapViewController.UpdateAll();
        Queue.BeginRound(actions);
        Mode.OnRoundPlays();

        if (MapInfoMode || (ObjectiveInfoMode && !objectiveViewController.IsOpen()))
            ViewNormalMode();   // these views hide the troops
        if (turnActionListViewController.IsOpen())
            turnActionListViewController.Hide();
        UpdateUserInterface();
        gameMusicController.PlayBattleMusic();
        if (Game.RoundType == RoundType.ATTACK)
            startRoundBanner.Play(GetRoundTitle());   // the others don't count: up to ten of them would all be the first
        if (!SoundController.Instance.HasMusic)
            SoundController.Instance.PlayClip(SFX.START_TURN);
        bool isWatched = Mode.IsWatched || Game.GetLocalPlayer() is { Lost: true };   // then one round follows the other, and it would stay for good
        if (SettingsController.ShowRoundActionList && !isWatched)
            roundSimulationView.Show(Game.AttackRoundNumber, Game.gameSettings.maxAttackRounds, Queue.GetListedByPhase());
        else
            roundSimulationView.Hide();
    }

    public ActionViewController AddActionToQueue(PlayerAction action) => Queue.Add(action);

    /// <summary>Plays one action outside any round.</summary>
    public IEnumerator _PlayActionImmediate(PlayerAction action)
    {
        AddActionToQueue(action);
        ActivatePlayerTool(null);
        yield return Wait.Until(() => Queue.Count == 0);
        UpdateUserInterface();
    }

    public void ThrowCard(CardType type, int level, bool rightSide) => cardThrows.ThrowCard(type, level, rightSide);

    public void ThrowCardCanceled(CardType type, int level) => cardThrows.ThrowCardCanceled(type, level);

    /// <summary>A card that answers the one just thrown.</summary>
    public void ThrowCounterCard(CardType type, int level, bool rightSide) => cardThrows.ThrowCounterCard(type, level, rightSide);

    public void PreviewThrowCard(CardType type) => cardThrows.PreviewThrowCard(type);

    public void OnRoundDidStart(bool animateRoundStart)
    {
        Log.Info("OnRoundDidStart");
        EventsManager.Instance.OnRoundStarted.Invoke(Game);
        GameJsonAtBeginningOfTurn = Game.Write();
        UpdateSavefile();
        if (animateRoundStart)
            Opening.Play();
    }

    public void OnPlayerDidWin(Player player, bool allWinners, int teamIdOfWinners) => Ending.OnWon(player, allWinners, teamIdOfWinners);

    public void OnPlayerDidLose(Player player, int teamIdOfWinners) => Ending.OnLost(player, teamIdOfWinners);

    public void OnPlayerDidSurrender(Player player) => Ending.OnSurrendered(player);

    public void OpenObjectiveComplete() => Ending.OpenObjectiveComplete();

    public void PresentGameOver() => Ending.PresentGameOver();

    /// <summary>Saves the match, or forgets it once there is nothing left to play in it.</summary>
    public void UpdateSavefile() => Exit.UpdateSavefile();

    /// <summary>Leaves the match as it is, after an advertisement if one is due.</summary>
    public void Quit() => Exit.Quit();

    public void GoToMenu() => Exit.GoToMenu();

    public void DestroyActions()
    {
        Queue.Clear();
        Previews.Clear();
    }

    internal ActionViewController CreateActionView(PlayerAction action)
    {
        ActionViewController view = ActionViewFactory.CreateAction(action);
        view.gameViewController = this;
        SceneObject.AddChild(new SceneObject(action.GetType().Name, view));
        return view;
    }

    internal ActionViewController.RunParameters CreateRunParameters() => new()
    {
        allowCameraMovement = true,
        game = Game,
        mapViewController = mapViewController,
        cameraController = cameraController,
        mapBalloonHelpViewController = mapBalloonHelpViewController,
        explosionPoolController = explosionPoolController,
        throwCard = ThrowCard,
        throwCardCanceled = ThrowCardCanceled,
    };
}
