namespace EmberAndOath.Client;

/// <summary>The way to the plan of the round and to the tools that make it.</summary>
public sealed partial class GameViewController
{
    /// <summary>Raised when the player has another tool in hand, or is at another step with it.</summary>
    public Signal ToolChanged = new();

    public LocalPlayerTool? ActiveTool => Tools.Active;

    IMapTool? IMapHost.ActiveTool => ActiveTool;

    void IMatchTable.PlayAction(PlayerAction action) => PlayAction(action);

    /// <summary>Plans an action for the current round.</summary>
    public void PlayAction(PlayerAction action, bool allowWhileSimulating = false)
    {
        AddTurnActionForPlayer(action, allowWhileSimulating);
        if (action is not EndTurnAction && IsLocal(action))
            UpdateActionCount(pulse: true);
    }

    public void AddTurnActionForPlayer(PlayerAction action, bool allowWhileSimulating) => Planner.Add(action, allowWhileSimulating);

    /// <summary>Moves a planned action among those that are played at the same time.</summary>
    public void MoveAction(PlayerAction action, int direction) => Planner.Move(action, direction);

    /// <summary>Opens the tool that can change a planned action.</summary>
    public void StartEditAction(PlayerAction action) => Planner.StartEdit(action);

    /// <summary>To be called after a planned action was changed.</summary>
    public void EditAction(PlayerAction action) => Planner.Edit(action);

    /// <summary>Planned rocket attacks follow their launcher, as far as they reach from there.</summary>
    public void EditRocketAttacks(RocketsAction action, int previousNationId) => Planner.EditRocketAttacks(action, previousNationId);

    /// <summary>Takes back a planned action, and whatever was only possible with it.</summary>
    public void RemoveAction(PlayerAction action) => Planner.Remove(action);

    public void UpdateAttacksAfterPlaceTroopChange(long userId) => Planner.TrimMovesWithoutTroops(userId);

    /// <summary>Takes a planned action off the map for as long as a tool shows there what it will become.</summary>
    public void ShowPlanned(PlayerAction action, bool isShown) => Previews.SetShown(action, isShown);

    public bool CanMakeActions(Player player) => IsPlanning(player) && !Plans.HasEndedTurn(player.UserId);

    public bool CanEndTurn(Player player) => IsPlanning(player) && Game.RoundType switch
    {
        RoundType.SELECT_CARDS => Plans.Has<SelectCardsAction>(player.UserId),
        RoundType.SELECT_NATIONS => Plans.Has<SelectNationAction>(player.UserId),
        RoundType.COMMAND_CENTER_SELECTION => Plans.Has<SetCommandCenterAction>(player.UserId),
        _ => true,
    };

    /// <summary>Whether he can open his sealed turn again.</summary>
    public bool CanCancelActions(Player player) => Mode.CanWithdrawTurn && IsPlanning(player) && Plans.HasEndedTurn(player.UserId);

    public void CancelRoundActions() => Mode.WithdrawTurn();

    public List<PlayerAction> GetTurnActionsForPlayer(long userId) => Plans[userId];

    public List<PlayerAction> GetTurnActionsForLocalPlayer() => Game.GetLocalPlayer() is { } player ? Plans[player.UserId] : [];

    public List<PlayerAction> GetTurnActionsForPlayerInLocalTeam(long userId) =>
        Player.SameTeam(Game.GetPlayerWithId(userId), Game.GetLocalPlayer()) ? Plans[userId] : [];

    public Dictionary<long, List<PlayerAction>> GetTurnActionsForTeammates() =>
        Game.gameSettings.teamGame && Game.GetLocalPlayer() is { } local
            ? Game.GetTeamPlayers(local.TeamId).Where(player => player != local)
                .ToDictionary(player => player.UserId, player => Plans[player.UserId].ToList())
            : [];

    /// <summary>Everybody's plan by user id, which only a lesson may keep.</summary>
    public Dictionary<long, List<PlayerAction>>? GetCurrentTurnActions() => Mode is TutorialMatch ? Plans.turnActions : null;

    public LocalPlayerTool? GetPlayerTool(PlayerTools toolType) => Mode.GetGuidedTool(toolType) ?? Tools.Find(toolType);

    public void ActivatePlayerTool(LocalPlayerTool? tool) => Tools.Activate(tool);

    /// <summary>Takes up the tool of a card for a new action.</summary>
    public void UseTool(PlayerTools type, Card? card)
    {
        var tool = (CardTool)GetPlayerTool(type)!;
        tool.Init(card, previousAction: null);
        ActivatePlayerTool(tool);
    }

    /// <summary>Lets the tool drop what it was doing.</summary>
    public void CancelCardUsage()
    {
        if (ActiveTool?.CanCancel() == true)
            UpdateUserInterface();
    }

    /// <summary>Seals the local player's plan and takes the tool out of his hand.</summary>
    internal void EndTurn(Player player, bool allowWhileSimulating = false)
    {
        if (CanMakeActions(player))
            ActivatePlayerTool(GetPlayerTool(PlayerTools.END_TURN_TOOL));
        PlayAction(new EndTurnAction(player.UserId, disconnected: false), allowWhileSimulating);
    }

    internal bool IsLocal(PlayerAction action) => Game.IsPlayerLocal(action.GetActionOrigin(Game));

    /// <summary>The round hasn't begun to play, and he takes part in it.</summary>
    internal bool IsPlanning(Player player) => !Game.Finished && Queue.Count == 0 && !player.Lost;
}
