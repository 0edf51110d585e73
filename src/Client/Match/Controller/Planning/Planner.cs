namespace EmberAndOath.Client;

/// <summary>Changes a player's plan. It also adjusts the actions that depend on the change, and updates the screen.</summary>
internal sealed class Planner(GameViewController match)
{
    private Game Game => match.Game;

    private RoundPlans Plans => match.Plans;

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
        EventsManager.Instance.OnActionQueued.Invoke(Game, action);
        match.Previews.Add(action);
        if (action is not EndTurnAction && match.IsLocal(action))
            match.UpdateUserInterface();
        match.Mode.OnPlanChanged(action.UserId);
        match.Mode.OnPlanned(action);
    }

    public void Move(PlayerAction action, int direction)
    {
        if (IsClosed(action) || !Plans.Move(action, direction))
            return;

        match.UpdateUserInterface();
        match.Mode.OnPlanChanged(action.UserId);
    }

    public void StartEdit(PlayerAction action)
    {
        if (IsClosed(action))
            return;

        match.turnActionListViewController.Hide();
        if (action.Type.GetPlayerTool() is { } type)
            match.GetPlayerTool(type)?.Edit(action);
    }

    public void Edit(PlayerAction action)
    {
        if (IsClosed(action))
            return;

        if (match.IsLocal(action))
        {
            if (BringsTroops(action))
                TrimMovesWithoutTroops(action.UserId);
            match.Previews.Refresh(action);
            ShowPlan();
        }

        match.Mode.OnPlanChanged(action.UserId);
    }

    public void EditRocketAttacks(RocketsAction action, int previousNationId)
    {
        foreach (RocketAttackAction attack in Planned<RocketAttackAction>(action.UserId).FindAll(attack => attack.nationId == previousNationId))
        {
            attack.nationId = action.targetNationId;
            if (attack.IsAttackedNationValid(Game))
                Edit(attack);
            else
                Remove(attack);
        }
    }

    public void Remove(PlayerAction action)
    {
        if (IsClosed(action))
            return;

        Forget(action);
        if (match.IsLocal(action))
        {
            RemoveWhatDependedOn(action);
            ShowPlan();
        }

        match.Mode.OnPlanChanged(action.UserId);
    }

    /// <summary>Takes back the end of a turn. A chosen starting territory or card selection is removed too, to be chosen again.</summary>
    public void Reopen(long userId)
    {
        Plans[userId].FindAll(action => action is EndTurnAction or SelectNationAction or SelectCardsAction).ForEach(Forget);
        ShowPlan();
    }

    /// <summary>
    /// Reduces attacks and transfers from territories that won't have enough troops for them, beginning with those planned first.
    /// One troop always stays.
    /// </summary>
    public void TrimMovesWithoutTroops(long userId)
    {
        foreach (int nationId in Game.GetPlayerWithId(userId)!.NationsOwnedIds)
        {
            List<AttackOrTransferAction> leaving = Planned<AttackOrTransferAction>(userId).FindAll(move => move.fromNationId == nationId);
            int missing = leaving.Sum(move => move.troops) - (NationUtils.GetReinforcedTroopsAfterActions(Game, Plans[userId], nationId) - 1);
            foreach (AttackOrTransferAction move in leaving)
            {
                if (missing <= 0)
                    break;

                int cut = Math.Min(move.troops, missing);
                missing -= cut;
                move.troops -= cut;
                if (move.troops <= 0)
                    Remove(move);
                else
                    Edit(move);
            }
        }
    }

    private static bool BringsTroops(PlayerAction action) => action is PlaceTroopAction or ReinforcementsAction or MedicAction;

    private static bool NeedsCard(PlayerAction action, PlayerAction card) => card switch
    {
        MilitiaSupportAction => action is PlaceMilitiaTroopAction,
        RocketsAction launcher => action is RocketAttackAction attack && attack.nationId == launcher.targetNationId,
        _ => false,
    };

    private void RemoveWhatDependedOn(PlayerAction action)
    {
        RemoveAttacksBeyondLimit(action.UserId);
        if (action is MoraleBoostAction or WarProductionAction)
            RemoveTroopsBeyondReinforcements(action.UserId);
        if (BringsTroops(action))
            TrimMovesWithoutTroops(action.UserId);
        Plans[action.UserId].FindAll(other => NeedsCard(other, action)).ForEach(Remove);
    }

    private void RemoveAttacksBeyondLimit(long userId)
    {
        int limit = PlayerUtils.GetMaxAttackOrMoveCount(Game, Plans[userId], userId);
        while (PlayerUtils.GetAttackOrMoveCount(Game, Plans[userId], userId) > limit && Planned<AttackOrTransferAction>(userId) is [.., var last])
            Forget(last);
    }

    // Begins with the troops that were placed last.
    private void RemoveTroopsBeyondReinforcements(long userId)
    {
        while (Planned<PlaceTroopAction>(userId) is [.., var last])
        {
            int excess = -PlayerUtils.GetReinforcements(Game, Plans[userId], userId);
            if (excess <= 0)
                break;

            last.troops -= excess;
            if (last.troops > 0)
                Edit(last);
            else
                Remove(last);
        }
    }

    private List<T> Planned<T>(long userId) => [.. Plans[userId].OfType<T>()];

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
