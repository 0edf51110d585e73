/*
 * Plans a turn by letting a new RandomTurn make the random moves that suit the type of round, then
 * returns the list that it gathered.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Makes random moves that are legal when they are planned.</summary>
public sealed class RandomPlanner : IPlanner
{
    public List<PlayerAction> PlanTurn(Game game, Player player)
    {
        var turn = new RandomTurn(game, player);
        switch (game.RoundType)
        {
            case RoundType.SELECT_CARDS:
                turn.SelectCards();
                break;
            case RoundType.SELECT_NATIONS:
                turn.SelectNations();
                break;
            default:
                // The turn gathers its actions in the order of these calls, troops before attacks.
                turn.PlaceCommandCenter();
                turn.PlayCards();
                turn.PlaceTroops();
                turn.AttackAndMove();
                break;
        }

        // Each type of round ends here, as IPlanner wants the end of the turn in the list.
        return turn.End();
    }
}
