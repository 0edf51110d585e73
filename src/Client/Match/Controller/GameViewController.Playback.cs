using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Starts rounds, and passes what happens in them on to <see cref="ActionQueue"/>, <see cref="MatchEnding"/> and <see cref="MatchExit"/>.
/// </summary>
public sealed partial class GameViewController
{
    private readonly List<string> matchActions = [];

    /// <summary>One JSON list of actions for each round played so far.</summary>
    public IReadOnlyList<string> MatchActions => matchActions;

    public bool IsSimulating => Queue.Count > 0 || startRoundBanner.IsPlaying;

    public bool RoundStartAnimating => Opening.IsRunning;

    public bool MatchStartAnimationDone => Opening.IsMatchIntroduced;

    /// <summary>The state that is saved. Plans for the current round are not part of it.</summary>
    public string GameJsonAtBeginningOfTurn { get; private set; } = "";

    /// <summary>True until an advertisement was shown: there is at most one in a match.</summary>
    public bool ShowAdOnQuit => Exit.IsAdDue;

    public int GetActionQueueCount() => Queue.Count;

    public string GetRoundTitle() => RoundTitle.Write(Game.AttackRoundNumber, Game.gameSettings.maxAttackRounds);

    /// <summary>Plays the round if all players have ended their turns.</summary>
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
        matchActions.Add(RulesJson.Write(actions));
        Queue.BeginRound(actions);
        Mode.OnRoundPlays();

        if (MapInfoMode || (ObjectiveInfoMode && !objectiveViewController.IsOpen()))
            ViewNormalMode();   // the other map modes hide the troops
        if (turnActionListViewController.IsOpen())
            turnActionListViewController.Hide();
        UpdateUserInterface();
        gameMusicController.PlayBattleMusic();
        if (Game.RoundType == RoundType.ATTACK)
            startRoundBanner.Play(GetRoundTitle());   // rounds of other types have no number of their own
        if (!SoundController.Instance.HasMusic)
            SoundController.Instance.PlayClip(SFX.START_TURN);

        // For a spectator the next round follows at once, so the list would never disappear.
        bool isSpectator = Mode.IsWatched || Game.GetLocalPlayer() is { Lost: true };
        if (SettingsController.ShowRoundActionList && !isSpectator)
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

    /// <summary>Throws a card that counters the last one.</summary>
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

    /// <summary>Saves the match, or deletes its saved game once it is over for the player.</summary>
    public void UpdateSavefile() => Exit.UpdateSavefile();

    /// <summary>Saves the match and goes to the menu, after an advertisement if one is due.</summary>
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
        Table.SceneObject.AddChild(new SceneObject(action.GetType().Name, view));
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
