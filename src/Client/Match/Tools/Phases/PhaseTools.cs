/*
 * Creates the phase tools and registers each with the bench under its PlayerTools key. The tools
 * share one match controller, while each tool with a plate or choice view gets its own, built here
 * together with it. The end turn and card tools are given no view.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the tools for choices before the first round, for pings, and for the end of a turn.</summary>
public static class PhaseTools
{
    public static void Build(ToolBench bench)
    {
        GameViewController match = bench.Match;
        SceneObject table = bench.Table;
        bench.Add(PlayerTools.SELECT_NATION_TOOL, new SelectNationTool
        {
            gameViewController = match, toolPlate = ChoicePlate.Build(table, "Territory", LocKey.GAME_SETTINGS_INITIAL_TERRITORIES),
        });
        bench.Add(PlayerTools.SET_COMMAND_CENTER_TOOL, new SetCommandCenterTool
        {
            gameViewController = match, toolPlate = ChoicePlate.Build(table, "Headquarters", LocKey.GAME_SETTINGS_COMMAND_CENTER),
        });
        bench.Add(PlayerTools.OBJECTIVE_SELECTION_TOOL, new SelectObjectiveTool
        {
            gameViewController = match, choice = ObjectiveChoice.Build(table),
        });
        // The ping plate is built into the bench's plates, unlike the choice views above, which
        // hang on the table.
        bench.Add(PlayerTools.PING_TOOL, new PingTool { gameViewController = match, plate = PingPlate.Build(bench.Plates) });
        bench.Add(PlayerTools.SELECT_CARDS_TOOL, new SelectCardsTool { gameViewController = match });
        bench.Add(PlayerTools.END_TURN_TOOL, new EndTurnTool { gameViewController = match });
    }
}
