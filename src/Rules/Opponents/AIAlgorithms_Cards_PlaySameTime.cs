namespace EmberAndOath.Rules;

/// <summary>
/// What a computer player would do with each of its cards, and how much it wants to, from 0 to 1. What it has already
/// planned counts. Asking changes nothing.
/// </summary>
public static partial class AIAlgorithms_Cards_PlaySameTime
{
    private const int NONE = -1;

    /// <summary>A player who lost less than this to conquerors has no need of more morale.</summary>
    private const int LOSSES_FOR_MORALE_BOOST = 3;

    public static PlanMoraleBoostResult PlanMoraleBoost(Game game, long userId) =>
        new(game.RequirePlayer(userId).PreviousLostTerritoriesByConquest >= LOSSES_FOR_MORALE_BOOST ? 1 : 0);

    public static PlanWarProductionResult PlanWarProduction(Game game, long userId) => new(0.5f);

    /// <summary>The enemy with the most territories.</summary>
    public static Player? GetTargetPlayer(Game game, long userId, List<PlayerAction> turnActions) =>
        GetEnemies(game, userId, turnActions).MaxBy(enemy => enemy.NationsOwnedIds.Count) is { NationsOwnedIds.Count: > 0 } target
            ? target
            : null;

    // The beaten keep their cards, and there is no use in stealing those.
    private static List<Player> GetEnemies(Game game, long userId, List<PlayerAction> turnActions) =>
        game.Players.FindAll(other => !other.Lost && PlayerUtils.CanAttackPlayer(game, turnActions, userId, other));
}

public sealed record PlanMoraleBoostResult(float desirability);

public sealed record PlanWarProductionResult(float desirability);
