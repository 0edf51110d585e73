namespace EmberAndOath.Client;

/// <summary>What the players plan in a round. An end of the turn closes a player's list until the round has been played.</summary>
public sealed partial class GameViewController
{
    // By user id, in the order in which they will be played.
    private readonly Dictionary<long, List<PlayerAction>> turnActions = [];

    void IMatchTable.PlayAction(PlayerAction action) => PlayAction(action);

    /// <summary>Plans an action for the current round.</summary>
    public void PlayAction(PlayerAction action, bool allowWhileSimulating = false)
    {
        AddTurnActionForPlayer(action, allowWhileSimulating);
        if (action is not EndTurnAction && IsLocal(action))
            UpdateActionCount(pulse: true);
    }

    public void AddTurnActionForPlayer(PlayerAction action, bool allowWhileSimulating)
    {
        if (actionQueue.Count > 0 && !allowWhileSimulating)
        {
            Log.Error($"User {action.UserId} tried to add a turn action ({action.Type}) while game was simulating round");
            return;
        }

        if (IsClosed(action.UserId))
            return;

        turnActions[action.UserId] = InOrder([.. GetTurnActionsForPlayer(action.UserId), action]);
        EventsManager.Instance.OnActionQueued.Invoke(Game, action);
        ShowPreview(action);
        if (action is not EndTurnAction && IsLocal(action))
            UpdateUserInterface();
        CheckAllPlayersEndedTurn();
    }

    /// <summary>Moves a planned action among those that are played at the same time.</summary>
    public void MoveAction(PlayerAction action, int direction)
    {
        if (IsClosed(action.UserId))
            return;

        List<PlayerAction> actions = [.. GetTurnActionsForPlayer(action.UserId)];
        int place = actions.IndexOf(action);
        if (!actions.Remove(action))
            return;

        actions.Insert(Math.Clamp(place + direction, 0, actions.Count), action);
        turnActions[action.UserId] = InOrder(actions);
        turnActionListViewController?.UpdateUI();
        UpdateUserInterface();
    }

    /// <summary>Opens the tool that can change a planned action.</summary>
    public void StartEditAction(PlayerAction action)
    {
        if (IsClosed(action.UserId))
            return;

        turnActionListViewController?.Hide();
        if (action.Type.GetPlayerTool() is { } type)
            GetPlayerTool(type)?.Edit(action);
    }

    /// <summary>To be called after a planned action was changed.</summary>
    public void EditAction(PlayerAction action)
    {
        if (IsClosed(action.UserId) || !IsLocal(action))
            return;

        if (BringsTroops(action))
            UpdateAttacksAfterPlaceTroopChange(action.UserId);
        if (FindPreview(action) is { } preview)
            Show(preview);
        ShowPlan();
    }

    /// <summary>Planned rocket attacks follow their launcher, as far as they reach from there.</summary>
    public void EditRocketAttacks(RocketsAction action, int previousNationId)
    {
        foreach (RocketAttackAction attack in GetTurnActionsForPlayer(action.UserId).OfType<RocketAttackAction>()
            .Where(attack => attack.nationId == previousNationId).ToList())
        {
            attack.nationId = action.targetNationId;
            if (attack.IsAttackedNationValid(Game))
                EditAction(attack);
            else
                RemoveAction(attack);
        }
    }

    /// <summary>Takes back a planned action, and whatever was only possible with it.</summary>
    public void RemoveAction(PlayerAction action)
    {
        if (IsClosed(action.UserId))
            return;

        Forget(action);
        if (!IsLocal(action))
            return;

        RemoveAttacksBeyondLimit(action.UserId);
        if (action is MoraleBoostAction or WarProductionAction)
            RemoveTroopsBeyondReinforcements(action.UserId);
        if (BringsTroops(action))
            UpdateAttacksAfterPlaceTroopChange(action.UserId);
        GetTurnActionsForPlayer(action.UserId).FindAll(other => NeedsCard(other, action)).ForEach(RemoveAction);
        if (turnActionListViewController?.IsOpen() == true)
            turnActionListViewController.UpdateUI();
        ShowPlan();
    }

    /// <summary>Where fewer troops will stand than were to leave, those planned first stay at home. One always stays.</summary>
    public void UpdateAttacksAfterPlaceTroopChange(long userId)
    {
        foreach (int nationId in Game.GetPlayerWithId(userId)!.NationsOwnedIds)
        {
            List<PlayerAction> actions = GetTurnActionsForPlayer(userId);
            List<AttackOrTransferAction> leaving = [.. actions.OfType<AttackOrTransferAction>().Where(move => move.fromNationId == nationId)];
            int missing = leaving.Sum(move => move.troops) - (NationUtils.GetReinforcedTroopsAfterActions(Game, actions, nationId) - 1);
            foreach (AttackOrTransferAction move in leaving)
            {
                if (missing <= 0)
                    break;

                int cut = Math.Min(move.troops, missing);
                missing -= cut;
                move.troops -= cut;
                if (move.troops <= 0)
                    RemoveAction(move);
                else
                    EditAction(move);
            }
        }
    }

    public bool CanMakeActions(Player player) =>
        !Game.Finished && actionQueue.Count == 0 && !player.Lost && !HasEndedTurn(player.UserId);

    public bool CanEndTurn(Player player) => !Game.Finished && actionQueue.Count == 0 && !player.Lost && Game.RoundType switch
    {
        RoundType.SELECT_CARDS => HasPlanned<SelectCardsAction>(player),
        RoundType.SELECT_NATIONS => HasPlanned<SelectNationAction>(player),
        RoundType.COMMAND_CENTER_SELECTION => HasPlanned<SetCommandCenterAction>(player),
        _ => true,
    };

    public List<PlayerAction> GetTurnActionsForPlayer(long userId) => turnActions.GetValueOrDefault(userId) ?? [];

    public List<PlayerAction> GetTurnActionsForLocalPlayer() => Game.GetLocalPlayer() is { } player ? GetTurnActionsForPlayer(player.UserId) : [];

    public List<PlayerAction> GetTurnActionsForPlayerInLocalTeam(long userId) =>
        Player.SameTeam(Game.GetPlayerWithId(userId), Game.GetLocalPlayer()) ? GetTurnActionsForPlayer(userId) : [];

    public Dictionary<long, List<PlayerAction>> GetTurnActionsForTeammates() =>
        Game.gameSettings.teamGame && Game.GetLocalPlayer() is { } local
            ? Game.GetTeamPlayers(local.TeamId).Where(player => player != local).ToDictionary(player => player.UserId, player => GetTurnActionsForPlayer(player.UserId).ToList())
            : [];

    private static List<PlayerAction> InOrder(List<PlayerAction> actions) => [.. actions.OrderBy(action => action.Type.GetOrder().order)];

    private static bool BringsTroops(PlayerAction action) => action is PlaceTroopAction or ReinforcementsAction or MedicAction;

    private static bool NeedsCard(PlayerAction action, PlayerAction card) => card switch
    {
        MilitiaSupportAction => action is PlaceMilitiaTroopAction,
        RocketsAction launcher => action is RocketAttackAction attack && attack.nationId == launcher.targetNationId,
        _ => false,
    };

    private bool IsLocal(PlayerAction action) => Game.IsPlayerLocal(action.GetActionOrigin(Game));

    private bool HasPlanned<T>(Player player) where T : PlayerAction => GetTurnActionsForPlayer(player.UserId).Exists(action => action is T);

    private bool HasEndedTurn(long userId) => GetTurnActionsForPlayer(userId).Exists(action => action is EndTurnAction);

    private bool IsClosed(long userId)
    {
        if (!HasEndedTurn(userId))
            return false;

        Log.Error("Player already ended the turn");
        return true;
    }

    private void RemoveAttacksBeyondLimit(long userId)
    {
        List<PlayerAction> actions = GetTurnActionsForPlayer(userId);
        int limit = PlayerUtils.GetMaxAttackOrMoveCount(Game, actions, userId);
        while (PlayerUtils.GetAttackOrMoveCount(Game, actions, userId) > limit && actions.OfType<AttackOrTransferAction>().LastOrDefault() is { } last)
            Forget(last);
    }

    // Those that were placed last had come with the card.
    private void RemoveTroopsBeyondReinforcements(long userId)
    {
        List<PlayerAction> actions = GetTurnActionsForPlayer(userId);
        while (PlayerUtils.GetReinforcements(Game, actions, userId) is < 0 and var left && actions.OfType<PlaceTroopAction>().LastOrDefault() is { } last)
        {
            last.troops += left;
            if (last.troops > 0)
                EditAction(last);
            else
                RemoveAction(last);
        }
    }

    private void Forget(PlayerAction action)
    {
        GetTurnActionsForPlayer(action.UserId).Remove(action);
        RemovePreview(action);
    }

    private void ShowPlan()
    {
        mapViewController.UpdateAll();
        UpdateUserInterface();
    }
}
