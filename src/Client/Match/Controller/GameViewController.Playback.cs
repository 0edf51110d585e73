namespace EmberAndOath.Client;

/// <summary>How a round plays: what all have planned becomes one list, and one player after the other shows its action.</summary>
public sealed partial class GameViewController
{
    private readonly List<ActionViewController> actionQueue = [];
    private readonly Dictionary<long, List<PlayerAction>> executedTurnActions = [];
    private readonly List<string> matchActions = [];
    private List<Player> playersAlive = [];

    /// <summary>The rounds played so far, each as the text of its actions.</summary>
    public IReadOnlyList<string> MatchActions => matchActions;

    public bool IsSimulating => actionQueue.Count > 0 || IsBannerPlaying;

    private bool IsBannerPlaying => startRoundBanner is { IsPlaying: true };

    public int GetActionQueueCount() => actionQueue.Count;

    /// <summary>Plays the round once nobody has anything more to plan.</summary>
    public void CheckAllPlayersEndedTurn()
    {
        if (RoundMerge.AllPlayersEndedTurn(Game, turnActions))
            SimulateRound(RoundMerge.Merge(Game, turnActions));
    }

    public void SimulateRound(List<PlayerAction> actions)
    {
        matchActions.Add(RulesJson.Write(actions));
        ForgetPlans();
        mapViewController.UpdateAll();
        foreach (PlayerAction action in actions)
            AddActionToQueue(action);

        if (turnActionListViewController?.IsOpen() == true)
            turnActionListViewController.Hide();
        UpdateUserInterface();
        gameMusicController?.PlayBattleMusic();
        if (Game.RoundType == RoundType.ATTACK)
            startRoundBanner?.Play(GetRoundTitle());   // the others don't count: up to ten of them would all be the first
        if (!SoundController.Instance.HasMusic)
            SoundController.Instance.PlayClip(SFX.START_TURN);
        if (SettingsController.ShowRoundActionList)
            roundSimulationView?.Show(Game.AttackRoundNumber, Game.gameSettings.maxAttackRounds,
                actionQueue.Where(view => view.Action.Type.ShowInList()).GroupByPhase(view => view.Action.Type));
        else
            roundSimulationView?.Hide();
    }

    public ActionViewController AddActionToQueue(PlayerAction action)
    {
        ActionViewController view = CreateActionView(action);
        actionQueue.Add(view);
        return view;
    }

    protected override void Update()
    {
        if (Game != null && !IsLeaving && !IsBannerPlaying)
            PlayQueue();
    }

    private void PlayQueue()
    {
        while (actionQueue.Count > 0)
        {
            ActionViewController head = actionQueue[0];
            if (!head.Running)
            {
                if (Game.Finished)
                    return;
                Play(head);
            }

            if (!head.Finished)
                return;

            actionQueue.RemoveAt(0);
            Remember(head.Action);
            if (head.Canceled)
                OnActionFailedToExecute(head.Action);
            else
                OnActionDidExecute(head.Action);
            head.SceneObject.Destroy();
            TellWinnersAndLosers();
        }
    }

    private void Play(ActionViewController head)
    {
        playersAlive = Game.GetPlayersAlive();
        headerPlayerListViewController?.SetHighlightedPlayer(head.Action.UserId);
        if (IsValid(head.Action))
            head.Run(CreateRunParameters());
        else
            head.RunCanceled(CreateRunParameters());
        EventsManager.Instance.OnActionBeganExecution.Invoke(Game, head.Action);
    }

    private bool IsValid(PlayerAction action)
    {
        try
        {
            return action.IsValid(Game);
        }
        catch (Exception error)
        {
            Log.Error($"{action} can't be judged", error);
            return false;
        }
    }

    private void Remember(PlayerAction action)
    {
        if (!executedTurnActions.TryGetValue(action.UserId, out List<PlayerAction>? executed))
            executedTurnActions[action.UserId] = executed = [];
        executed.Add(action);
    }

    private void OnActionDidExecute(PlayerAction action)
    {
        EventsManager.Instance.OnActionExecuted.Invoke(Game, action, executedTurnActions);
        Game.LastAction = action;
        if (action is SurrenderAction && IsLocal(action))
            OnPlayerDidSurrender(action.GetActionOrigin(Game)!);
        if (action is not EndTurnAction)
            UpdateEnergyAndCards();
    }

    private void OnActionFailedToExecute(PlayerAction action)
    {
        EventsManager.Instance.OnActionFailed.Invoke(Game, action, executedTurnActions);
        Game.LastAction = action;
        UpdateEnergyAndCards();
    }

    private void UpdateEnergyAndCards()
    {
        if (Game.GetLocalPlayer() is { } player)
            CardDeckView?.UpdateEnergyAndCards(player);
    }

    // Asks those who were alive before the action: it may have ended some of them.
    private void TellWinnersAndLosers()
    {
        bool allWinners = playersAlive.TrueForAll(player => player.Won);
        int teamIdOfWinners = playersAlive.Find(player => player.Won)?.TeamId ?? -1;
        foreach (Player player in playersAlive)
        {
            if (player.Won)
                OnPlayerDidWin(player, allWinners, teamIdOfWinners);
            else if (player.Lost)
                OnPlayerDidLose(player, teamIdOfWinners);
        }
    }

    private void ForgetPlans()
    {
        foreach (List<PlayerAction> actions in turnActions.Values.Concat(executedTurnActions.Values))
            actions.Clear();
        DestroyPreviews();
    }

    private ActionViewController CreateActionView(PlayerAction action)
    {
        ActionViewController view = ActionViewFactory.CreateAction(action);
        view.gameViewController = this;
        SceneObject.AddChild(new SceneObject(action.GetType().Name, view));
        return view;
    }

    private ActionViewController.RunParameters CreateRunParameters() => new()
    {
        allowCameraMovement = true,
        game = Game,
        mapViewController = mapViewController,
        cameraController = cameraController,
        mapBalloonHelpViewController = mapBalloonHelpViewController,
        explosionPoolController = explosionPoolController,
    };
}
