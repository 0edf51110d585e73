namespace EmberAndOath.Rules;

/// <summary>Places troops from the player's reinforcements on a territory, as many as there still are.</summary>
public sealed class PlaceTroopAction(long userId, int targetNationId, int troops)
    : PlacementAction(PlayerActionType.PLACE_TROOP_ACTION, userId, targetNationId, troops)
{
    public PlaceTroopAction() : this(0, 0, 0) { }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;

        // Sabotage can make the reinforcements negative.
        PlacedTroops = Math.Clamp(player.Reinforcements, 0, troops);
        GetTarget(game).Troops += PlacedTroops;
        player.Reinforcements -= PlacedTroops;
    }

    protected override string? WhyInvalid(Game game, Player player) =>
        GetTarget(game).Owner != player ? "target not owned by player"
        : troops < 0 ? "fewer than 0 troops"
        : null;
}
