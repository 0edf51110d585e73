namespace EmberAndOath.Client;

/// <summary>The plans of the round, and the tools that make them.</summary>
public sealed partial class GameViewController
{
    /// <summary>Raised when another tool becomes active, and when the active tool reaches another step.</summary>
    public Signal ToolChanged = new();

    public LocalPlayerTool? ActiveTool => Tools.Active;

    IMapTool? IMapHost.ActiveTool => ActiveTool;

    void ITurnTable.PlayAction(PlayerAction action) => PlayAction(action);

    /// <summary>Plans an action for the current round.</summary>
    public void PlayAction(PlayerAction action, bool allowWhileSimulating = false)
    {
        Planner.Add(action, allowWhileSimulating);
        if (action is not EndTurnAction && GetTurnActionsForLocalPlayer().Contains(action))
            UpdateActionCount(pulse: true);
    }

    public bool CanMakeActions(Player player) => IsPlanning(player) && !Plans.HasEndedTurn(player.UserId);

    public bool CanEndTurn(Player player) => IsPlanning(player) && Game.RoundType switch
    {
        RoundType.SELECT_CARDS => Plans.Has<SelectCardsAction>(player.UserId),
        RoundType.SELECT_NATIONS => Plans.Has<SelectNationAction>(player.UserId),
        RoundType.COMMAND_CENTER_SELECTION => Plans.Has<SetCommandCenterAction>(player.UserId),
        _ => true,
    };

    /// <summary>Whether the player has ended his turn and can still take that back.</summary>
    public bool CanCancelActions(Player player) => Mode.CanWithdrawTurn && IsPlanning(player) && Plans.HasEndedTurn(player.UserId);

    public List<PlayerAction> GetTurnActionsForPlayer(long userId) => Plans[userId];

    public List<PlayerAction> GetTurnActionsForLocalPlayer() => Game.GetLocalPlayer() is { } player ? Plans[player.UserId] : [];

    /// <summary>Empty while a round plays: what has been planned by then is for the next one, which the map doesn't show yet.</summary>
    public List<PlayerAction> GetTurnActionsForPlayerInLocalTeam(long userId) =>
        Queue.Count == 0 && Player.SameTeam(Game.GetPlayerWithId(userId), Game.GetLocalPlayer()) ? Plans[userId] : [];

    public Dictionary<long, List<PlayerAction>> GetTurnActionsForTeammates() =>
        Game.gameSettings.teamGame && Queue.Count == 0 && Game.GetLocalPlayer() is { } local
            ? Game.GetTeamPlayers(local.TeamId).Where(player => player != local)
                .ToDictionary(player => player.UserId, player => Plans[player.UserId].ToList())
            : [];

    /// <summary>The plans of all players by user id; null outside the tutorial.</summary>
    public Dictionary<long, List<PlayerAction>>? GetCurrentTurnActions() => Mode is TutorialMatch ? Plans.turnActions : null;

    public LocalPlayerTool? GetPlayerTool(PlayerTools toolType) => Mode.GetGuidedTool(toolType) ?? Tools.Find(toolType);

    /// <summary>Activates the tool that plans a new action with this card.</summary>
    public void UseTool(PlayerTools type, Card? card)
    {
        var tool = (CardTool)GetPlayerTool(type)!;
        tool.Init(card, previousAction: null);
        Tools.Activate(tool);
    }

    /// <summary>Leaves the active tool, if it can be left now.</summary>
    public void CancelCardUsage()
    {
        if (ActiveTool?.CanCancel() == true)
            UpdateUserInterface();
    }

    /// <summary>Ends the turn of the local player.</summary>
    internal void EndTurn(Player player, bool allowWhileSimulating = false)
    {
        if (CanMakeActions(player))
            Tools.Activate(GetPlayerTool(PlayerTools.END_TURN_TOOL));
        PlayAction(new EndTurnAction(player.UserId, disconnected: false), allowWhileSimulating);
        if (turnActionListViewController.IsOpen())
            turnActionListViewController.UpdateUI();   // the orders can't be changed any more
    }

    internal bool IsLocal(PlayerAction action) => Game.IsPlayerLocal(action.GetActionOrigin(Game));

    /// <summary>Whether the match is between two rounds and the player still takes part.</summary>
    internal bool IsPlanning(Player player) => !Game.Finished && Queue.Count == 0 && !player.Lost;
}
