/*
 * Turns the actions of a round into views and works through them from the front. Advance starts
 * the head, waits over as many frames as it needs, then removes it, records its action, raises the
 * matching event and reports players who have won or lost. An action that isn't valid when its
 * turn comes is run as canceled instead of being skipped, so it passes through the same steps.
 */
namespace EmberAndOath.Client;

/// <summary>Plays the actions of a round one after the other, each through its <see cref="ActionViewController"/>.</summary>
internal sealed class ActionQueue(GameViewController match)
{
    private readonly List<ActionViewController> actionQueue = [];
    /// <summary>
    /// By user id, in the order of play, canceled actions included. The event handlers receive this
    /// dictionary itself, not a copy.
    /// </summary>
    private readonly Dictionary<long, List<PlayerAction>> executedTurnActions = [];
    /// <summary>
    /// Taken just before an action runs, and compared with the players' state after it.
    /// </summary>
    private List<Player> playersAlive = [];

    public int Count => actionQueue.Count;

    private Game Game => match.Game;

    public bool Has<T>(long userId) where T : PlayerAction => actionQueue.Exists(view => view.Action is T && view.Action.UserId == userId);

    /// <summary>
    /// Gives each player a fresh list of executed actions, then appends to the queue without
    /// emptying it.
    /// </summary>
    public void BeginRound(List<PlayerAction> actions)
    {
        foreach (Player player in Game.Players)
            executedTurnActions[player.UserId] = [];
        actions.ForEach(action => Add(action));
    }

    public ActionViewController Add(PlayerAction action)
    {
        ActionViewController view = match.CreateActionView(action);
        actionQueue.Add(view);
        return view;
    }

    public List<List<ActionViewController>> GetListedByPhase() =>
        actionQueue.Where(view => view.Action.Type.ShowInList()).GroupByPhase(view => view.Action.Type);

    public void Clear()
    {
        actionQueue.ForEach(view => view.SceneObject.Destroy());
        actionQueue.Clear();
    }

    /// <summary>Called in each frame. Starts the next action once the last one has finished.</summary>
    public void Advance()
    {
        // A loop, so that an action which finishes at once doesn't cost a frame: the next one
        // starts in the same call.
        while (actionQueue is [var head, ..] && !match.startRoundBanner.IsPlaying)
        {
            if (!head.Running)
            {
                // Once the game is finished no further action starts, but one already running is
                // still completed. The rest stay in the queue, so Count remains above zero until
                // Clear.
                if (Game.Finished)
                    return;
                Play(head);
            }

            if (!head.Finished)
                return;

            // Removed before the handlers run, so Count and Has no longer include it there.
            actionQueue.Remove(head);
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
        match.headerPlayerListViewController.SetHighlightedPlayer(head.Action.UserId);
        // Judged only now, because earlier actions of the round may have changed the game.
        if (IsValid(head.Action))
            head.Run(match.CreateRunParameters());
        else
            head.RunCanceled(match.CreateRunParameters());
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
            // An action that throws counts as invalid, so it is canceled and the queue goes on.
            return false;
        }
    }

    private void Remember(PlayerAction action)
    {
        // A user without a list from BeginRound gets one here; otherwise the next line would
        // throw.
        executedTurnActions.TryAdd(action.UserId, []);
        executedTurnActions[action.UserId].Add(action);
    }

    private void OnActionDidExecute(PlayerAction action)
    {
        EventsManager.Instance.OnActionExecuted.Invoke(Game, action, executedTurnActions);
        // Set after the event, so its handlers still find the previous action here.
        Game.LastAction = action;
        if (action is SurrenderAction && match.IsLocal(action))
            match.Ending.OnSurrendered(action.GetActionOrigin(Game)!);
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
            match.CardDeckView.UpdateEnergyAndCards(player);
    }

    // Only players who were alive before the action: the others have been reported already.
    private void TellWinnersAndLosers()
    {
        bool allWinners = playersAlive.TrueForAll(player => player.Won);
        // Stays -1 if nobody has won. If A of team 2 has won and B has lost, allWinners is false
        // and both calls get 2; a player who has done neither is passed over.
        int teamIdOfWinners = playersAlive.Find(player => player.Won)?.TeamId ?? -1;
        foreach (Player player in playersAlive)
        {
            if (player.Won)
                match.Ending.OnWon(player, allWinners, teamIdOfWinners);
            else if (player.Lost)
                match.Ending.OnLost(player, teamIdOfWinners);
        }
    }
}
