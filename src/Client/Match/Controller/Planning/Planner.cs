namespace EmberAndOath.Client;

/// <summary>Changes a player's plan, keeps what is still possible of it, and updates the screen.</summary>
internal sealed class Planner(GameViewController match)
{
    private const float NOTICE_SECONDS = 2.5f;

    private Game Game => match.Game;

    private RoundPlans Plans => match.Plans;

    /// <summary>Adds an action to the plan of its player, unless his other orders leave nothing for it.</summary>
    public void Add(PlayerAction action, bool allowWhileSimulating)
    {
        if (match.Queue.Count > 0 && !allowWhileSimulating)
        {
            Log.Error($"User {action.UserId} tried to add a turn action ({action.Type}) while game was simulating round");
            return;
        }

        if (IsClosed(action))
            return;

        Plans.Add(action);
        if (match.IsLocal(action))
            KeepWhatIsPossible(action.UserId);
        if (!Plans[action.UserId].Contains(action))
        {
            SoundController.Instance.PlayClip(SFX.ERROR);   // the other orders leave nothing for it
            return;
        }

        EventsManager.Instance.OnActionQueued.Invoke(Game, action);
        match.Previews.Add(action);
        if (action is EndTurnAction)
            match.Previews.ShowTroops(action.UserId);   // a computer player adds to earlier placements without telling
        else if (match.IsLocal(action))
            match.UpdateUserInterface();
        match.Mode.OnPlanChanged(action.UserId);
        match.Mode.OnPlanned(action);
    }

    /// <summary>Moves a planned action up or down among those with the same <see cref="PlayerActionOrder"/>.</summary>
    public void Move(PlayerAction action, int direction)
    {
        if (IsClosed(action) || !Plans.Move(action, direction))
            return;

        KeepWhatIsPossible(action.UserId);
        match.UpdateUserInterface();
        match.Mode.OnPlanChanged(action.UserId);
    }

    /// <summary>Opens the tool that can change a planned action.</summary>
    public void StartEdit(PlayerAction action)
    {
        if (IsClosed(action))
            return;

        match.turnActionListViewController.Hide();
        if (action.Type.GetPlayerTool() is { } type)
            match.GetPlayerTool(type)?.Edit(action);
    }

    /// <summary>To be called after a planned action was changed.</summary>
    public void Edit(PlayerAction action)
    {
        if (IsClosed(action))
            return;

        if (match.IsLocal(action))
        {
            KeepWhatIsPossible(action.UserId);
            match.Previews.Refresh(action);
            ShowPlan();
        }

        match.Mode.OnPlanChanged(action.UserId);
    }

    /// <summary>Lets planned rocket attacks start from the launcher's new territory, and removes those that are out of range there.</summary>
    public void EditRocketAttacks(RocketsAction action, int previousNationId)
    {
        foreach (RocketAttackAction attack in Plans[action.UserId].OfType<RocketAttackAction>().ToList())
        {
            if (attack.nationId != previousNationId)
                continue;

            attack.nationId = action.targetNationId;
            Edit(attack);
        }
    }

    /// <summary>Removes a planned action, and all that were only possible with it.</summary>
    public void Remove(PlayerAction action)
    {
        if (IsClosed(action))
            return;

        Forget(action);
        if (match.IsLocal(action))
        {
            KeepWhatIsPossible(action.UserId);
            ShowPlan();
        }

        match.Mode.OnPlanChanged(action.UserId);
    }

    /// <summary>Takes back the end of a turn. A chosen starting territory or card selection is removed too, to be chosen again.</summary>
    public void Reopen(long userId)
    {
        Plans[userId].FindAll(action => action is EndTurnAction or SelectNationAction or SelectCardsAction).ForEach(Forget);
        ShowPlan();
        match.Mode.OnPlanChanged(userId);
    }

    /// <summary>Reduces or removes the orders that aren't possible any more, because of a change to the others. Tells if any had to go.</summary>
    public void KeepWhatIsPossible(long userId)
    {
        var check = new PlanCheck(Game, userId);
        List<PlayerAction> impossible = check.Check(Plans[userId]);
        impossible.ForEach(Forget);
        check.Reduced.ForEach(match.Previews.Refresh);
        if (impossible.Count + check.Reduced.Count > 0)
            match.mapViewController.UpdateAll();
        if (impossible.Count > 0)
            match.gameToastViewController.Show(LocKey.IMPOSSIBLE_ORDERS_REMOVED, NOTICE_SECONDS);
    }

    private bool IsClosed(PlayerAction action)
    {
        if (!Plans.HasEndedTurn(action.UserId))
            return false;

        Log.Error("Player already ended the turn");
        return true;
    }

    private void Forget(PlayerAction action)
    {
        Plans.Remove(action);
        match.Previews.Remove(action);
    }

    private void ShowPlan()
    {
        match.mapViewController.UpdateAll();
        match.UpdateUserInterface();
    }
}
