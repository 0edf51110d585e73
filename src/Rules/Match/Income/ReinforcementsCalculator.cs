namespace EmberAndOath.Rules;

/// <summary>The rule for the troops that a player gets in a round.</summary>
public interface ReinforcementsCalculator
{
    int CalculateReinforcements(Game game, Player player);
}
