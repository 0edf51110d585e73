/*
 * Draws random objectives when enabled, shows them as buttons and plays the choice as an action.
 * The tool never allows the turn to end, so the way on is a tap on a button.
 */
namespace EmberAndOath.Client;

/// <summary>Lets the player choose one of two objectives, if the match didn't give him one.</summary>
public sealed class SelectObjectiveTool : LocalPlayerTool
{
    public const int OBJECTIVE_TO_CHOOSE = 2;

    public required ObjectiveChoice choice;

    public override bool AllowEndTurn() => false;

    public void ObjectiveSelected(int objectiveId)
    {
        if (gameViewController.Game.GetLocalPlayer() is { } player)
            gameViewController.PlayAction(new SelectObjectiveAction(player.UserId, objectiveId));
    }

    protected override void OnEnable()
    {
        Game game = gameViewController.Game;
        // A map with a single objective offers 1, because the smaller of 2 and the map's count is
        // drawn.
        List<int> offered = Objective.GetRandomObjectives(Math.Min(OBJECTIVE_TO_CHOOSE, game.Map.Objectives.Count), [], game.Map);
        choice.Show(offered.ConvertAll(game.Map.GetObjectiveWithId), gameViewController.mapViewController, ObjectiveSelected);
    }

    protected override void PutAway() => choice.Hide(null);
}
