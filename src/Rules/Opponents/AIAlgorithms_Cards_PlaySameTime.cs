namespace EmberAndOath.Rules;

/// <summary>
/// Plans what a computer player would do with each of its cards, and how desirable that is, from 0 to 1. Takes the actions into
/// account that the player has already planned, and doesn't change the match.
/// </summary>
public static partial class AIAlgorithms_Cards_PlaySameTime
{
    private const int NONE = -1;

    /// <summary>The territories that a player must have lost in the last round to play a morale boost.</summary>
    private const int LOSSES_FOR_MORALE_BOOST = 3;

    public static PlanMoraleBoostResult PlanMoraleBoost(Game game, long userId) =>
        new(game.RequirePlayer(userId).PreviousLostTerritoriesByConquest >= LOSSES_FOR_MORALE_BOOST ? 1 : 0);

    public static PlanWarProductionResult PlanWarProduction(Game game, long userId) => new(0.5f);

    /// <summary>The enemy with the most territories.</summary>
    public static Player? GetTargetPlayer(Game game, long userId, List<PlayerAction> turnActions) =>
        GetEnemies(game, userId, turnActions).MaxBy(enemy => enemy.NationsOwnedIds.Count) is { NationsOwnedIds.Count: > 0 } target
            ? target
            : null;

    // Players who have lost still have their cards, but it would be useless to steal them.
    private static List<Player> GetEnemies(Game game, long userId, List<PlayerAction> turnActions) =>
        game.Players.FindAll(other => !other.Lost && PlayerUtils.CanAttackPlayer(game, turnActions, userId, other));
}

public sealed record PlanMoraleBoostResult(float desirability);

public sealed record PlanWarProductionResult(float desirability);
