/*
 * Stores an objective's id on the player, after checking that the map has an objective with that
 * id.
 */
namespace EmberAndOath.Rules;

/// <summary>Chooses the player's secret objective.</summary>
public sealed class SelectObjectiveAction(long userId, int objectiveId)
    : PlayerAction(PlayerActionType.SELECT_OBJECTIVE_ACTION, userId)
{
    public int objectiveId = objectiveId;

    public SelectObjectiveAction() : this(0, 0) { }

    /// <summary>
    /// A later choice overwrites an earlier one.
    /// </summary>
    public override void Execute(Game game) => GetActionOrigin(game)!.ObjectiveId = objectiveId;

    protected override string? WhyInvalid(Game game, Player player) =>
        game.Map.Objectives.Exists(objective => objective.Id == objectiveId) ? null : "no such objective";
}
