namespace EmberAndOath.Client;

/// <summary>Holds the tools of a match and activates one at a time, depending on the type of the round and on the plan.</summary>
internal sealed class ToolBelt(GameViewController match)
{
    private readonly Dictionary<PlayerTools, LocalPlayerTool> tools = [];
    private bool isChanging;

    public LocalPlayerTool? Active { get; private set; }

    public void Add(PlayerTools type, LocalPlayerTool tool)
    {
        tools[type] = tool;
        match.Table.SceneObject.AddChild(new SceneObject(tool.GetType().Name, tool));
    }

    /// <summary>The ordinary tool of this type, even while the tutorial replaces it with its own.</summary>
    public LocalPlayerTool? Find(PlayerTools type) => tools.GetValueOrDefault(type);

    public void Activate(LocalPlayerTool? tool)
    {
        if (isChanging)
            return;   // the old tool calls this while it is being disabled, when the new one is chosen already

        if (tool != null && tool == Active)
        {
            tool.UpdateUserInterface();
            return;
        }

        LocalPlayerTool? before = Active;
        Active = tool;
        isChanging = true;
        if (before != null)
            before.enabled = false;
        isChanging = false;
        if (tool != null)
            tool.enabled = true;
        match.ToolChanged.Invoke();
    }

    public void ActivateToolOfTheRound(Player player)
    {
        RoundType round = match.Game.RoundType;
        if (!match.CanMakeActions(player))
            match.MapModes.LightAll();

        if (!match.CanMakeActions(player) || match.ObjectiveInfoMode)
            Activate(null);
        else if (round == RoundType.SELECT_NATIONS)
            Activate(match.Plans.Has<SelectNationAction>(player.UserId) ? null : match.GetPlayerTool(PlayerTools.SELECT_NATION_TOOL));
        else if (round != RoundType.SELECT_CARDS)
            Activate(match.GetPlayerTool(GetNextStep(match.Game, player.UserId)));
        else if (match.Opening.IsMatchIntroduced)
            Activate(match.GetPlayerTool(PlayerTools.SELECT_CARDS_TOOL));
    }

    private PlayerTools GetNextStep(Game game, long userId)
    {
        List<PlayerAction> planned = match.Plans[userId];
        bool choosesObjective = game.gameSettings.objectives && match.Mode.OffersObjectives && game.Map.Objectives.Count > 0;
        if (choosesObjective && PlayerUtils.GetObjectiveId(game, planned, userId) == 0)
            return PlayerTools.OBJECTIVE_SELECTION_TOOL;
        if (game.gameSettings.withCommandCenter && PlayerUtils.GetCommandCenterNationId(game, planned, userId) == 0)
            return PlayerTools.SET_COMMAND_CENTER_TOOL;
        if (PlayerUtils.GetMilitiaReinforcements(game, planned, userId) > 0)
            return PlayerTools.PLACE_MILITIA_TROOP_TOOL;
        return NewTroops.CountLeft(game, planned, userId) > 0 ? PlayerTools.PLACE_TROOP_TOOL : PlayerTools.ATTACK_OR_TRANSFER_TOOL;
    }
}
