using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Plans the turns of a seat.</summary>
public interface IPlanner
{
    /// <summary>The actions of one round, the end of the turn included. The match itself stays as it is.</summary>
    List<PlayerAction> PlanTurn(Game game, Player player);
}
