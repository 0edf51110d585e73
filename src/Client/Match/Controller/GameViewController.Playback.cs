using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Starts rounds, whose actions are played by the <see cref="ActionQueue"/>.</summary>
public sealed partial class GameViewController
{
    private readonly List<string> matchActions = [];

    /// <summary>One JSON list of actions for each round played so far.</summary>
    public IReadOnlyList<string> MatchActions => matchActions;

    public bool IsSimulating => Queue.Count > 0 || startRoundBanner.IsPlaying;

    /// <summary>The state that is saved. Plans for the current round are not part of it.</summary>
    public string GameJsonAtBeginningOfTurn { get; private set; } = "";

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
        if (Game.RoundType == RoundType.ATTACK)   // rounds of other types have no number of their own
            startRoundBanner.Play(RoundTitle.Write(Game));
        if (!SoundController.Instance.HasMusic)
            SoundController.Instance.PlayClip(SFX.START_TURN);
        cameraController.ShowsFights = true;

        // For a spectator the next round follows at once, so the list would never disappear.
        if (SettingsController.ShowRoundActionList && !IsOnlyWatched)
            roundSimulationView.Show(Game.AttackRoundNumber, Game.gameSettings.maxAttackRounds, Queue.GetListedByPhase());
        else
            roundSimulationView.Hide();
    }

    /// <summary>Plays one action outside any round.</summary>
    public IEnumerator _PlayActionImmediate(PlayerAction action)
    {
        Queue.Add(action);
        Tools.Activate(null);
        yield return Wait.Until(() => Queue.Count == 0);
        UpdateUserInterface();
    }

    public void OnRoundDidStart(bool animateRoundStart)
    {
        Log.Info("OnRoundDidStart");
        EventsManager.Instance.OnRoundStarted.Invoke(Game);
        GameJsonAtBeginningOfTurn = Game.Write();
        Exit.UpdateSavefile();
        if (animateRoundStart)
            Opening.Play();
    }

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
        throwCard = cardThrows.ThrowCard,
        throwCardCanceled = cardThrows.ThrowCardCanceled,
    };
}
