namespace EmberAndOath.Client;

/// <summary>The tool in the player's hand. Which one it is follows from the round and from what is planned.</summary>
public sealed partial class GameViewController
{
    private readonly Dictionary<PlayerTools, LocalPlayerTool> tools = [];
    private bool isChangingTool;

    public LocalPlayerTool? ActiveTool { get; private set; }

    IMapTool? IMapHost.ActiveTool => ActiveTool;

    /// <summary>Raised when the player has another tool in hand, or is at another step with it.</summary>
    public Signal ToolChanged = new();

    public void AddTool(PlayerTools type, LocalPlayerTool tool)
    {
        tools[type] = tool;
        SceneObject.AddChild(new SceneObject(tool.GetType().Name, tool));
    }

    public LocalPlayerTool? GetPlayerTool(PlayerTools type) => tools.GetValueOrDefault(type);

    public void ActivatePlayerTool(LocalPlayerTool? tool)
    {
        if (isChangingTool)
            return;   // the old one asks for another on its way out, but the new one is in hand already

        if (tool != null && tool == ActiveTool)
        {
            tool.UpdateUserInterface();
            return;
        }

        LocalPlayerTool? before = ActiveTool;
        ActiveTool = tool;
        isChangingTool = true;
        if (before != null)
            before.enabled = false;
        isChangingTool = false;
        if (tool != null)
            tool.enabled = true;
        ToolChanged.Invoke();
    }

    /// <summary>Lets the tool drop what it was doing.</summary>
    public void CancelCardUsage()
    {
        if (ActiveTool?.CanCancel() == true)
            UpdateUserInterface();
    }

    private void ActivateToolOfTheRound(Player player)
    {
        if (!CanMakeActions(player) || ObjectiveInfoMode)
            ActivatePlayerTool(null);
        else if (Game.RoundType == RoundType.SELECT_NATIONS)
            ActivatePlayerTool(HasPlanned<SelectNationAction>(player) ? null : GetPlayerTool(PlayerTools.SELECT_NATION_TOOL));
        else if (Game.RoundType != RoundType.SELECT_CARDS)
            ActivatePlayerTool(GetPlayerTool(GetNextStep(player)));
        else if (MatchStartAnimationDone)
            ActivatePlayerTool(GetPlayerTool(PlayerTools.SELECT_CARDS_TOOL));
    }

    private PlayerTools GetNextStep(Player player)
    {
        GameSettings settings = Game.gameSettings;
        List<PlayerAction> planned = GetTurnActionsForPlayer(player.UserId);
        return settings.objectives && Context != GameContext.TUTORIAL && Game.Map.Objectives.Count > 0
                && PlayerUtils.GetObjectiveId(Game, planned, player.UserId) == 0 ? PlayerTools.OBJECTIVE_SELECTION_TOOL
            : settings.withCommandCenter && PlayerUtils.GetCommandCenterNationId(Game, planned, player.UserId) == 0 ? PlayerTools.SET_COMMAND_CENTER_TOOL
            : PlayerUtils.GetMilitiaReinforcements(Game, planned, player.UserId) > 0 ? PlayerTools.PLACE_MILITIA_TROOP_TOOL
            : PlayerUtils.GetReinforcements(Game, planned, player.UserId) > 0 ? PlayerTools.PLACE_TROOP_TOOL
            : PlayerTools.ATTACK_OR_TRANSFER_TOOL;
    }
}
