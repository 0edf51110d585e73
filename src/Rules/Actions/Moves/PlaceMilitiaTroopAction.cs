/*
 * Moves militia from the player's reserve to one of the player's territories, cutting the number
 * to what the reserve holds.
 */
namespace EmberAndOath.Rules;

/// <summary>Places militia on a territory, where they defend until the next round starts.</summary>
public sealed class PlaceMilitiaTroopAction(long userId, int targetNationId, int troops)
    : PlacementAction(PlayerActionType.PLACE_MILITIA_TROOP_ACTION, userId, targetNationId, troops)
{
    public PlaceMilitiaTroopAction() : this(0, 0, 0) { }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        // Asking for 5 with 3 left places 3. The same number is added below and taken from the
        // reserve, so the two stay in step.
        PlacedTroops = Math.Min(troops, player.MilitiaReinforcements);
        GetTarget(game).MilitiaTroops += PlacedTroops;
        player.MilitiaReinforcements -= PlacedTroops;
    }

    protected override string? WhyInvalid(Game game, Player player) =>
        GetTarget(game).Owner != player ? "target not owned by player"
        : player.MilitiaReinforcements <= 0 ? "no militia reinforcements available"
        : troops < 0 ? "fewer than 0 troops"
        : null;
}
