namespace EmberAndOath.Client;

/// <summary>
/// Everything that shows or plays the present state of a match: panels and dialogs, tools, the queue of actions, effects on the map, and all
/// their routines. It is never tidied up: another state of the match gets a new table, so nothing of the old one can stay behind.
/// </summary>
internal sealed class MatchTable
{
    public readonly PlanPreviews Previews;
    public readonly Planner Planner;
    public readonly ActionQueue Queue;
    public readonly ToolBelt Tools;
    public readonly PanelLine Panels;
    public readonly RoundOpening Opening;
    public readonly MatchEnding Ending;

    public MatchTable(GameViewController match)
    {
        Previews = new PlanPreviews(match);
        Planner = new Planner(match);
        Queue = new ActionQueue(match);
        Tools = new ToolBelt(match);
        Panels = new PanelLine(match);
        Opening = new RoundOpening(match);
        Ending = new MatchEnding(match);
        SceneObject = new SceneObject("Table", Panels);
    }

    /// <summary>The parent of everything on the table.</summary>
    public SceneObject SceneObject { get; }
}
