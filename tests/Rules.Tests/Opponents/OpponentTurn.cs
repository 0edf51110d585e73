/*
 * Stands in for the match table: ComputerTurn sends its moves here, and they are recorded but not
 * carried out.
 */
namespace EmberAndOath.Rules.Tests;

/// <summary>Lets a computer player plan one turn, at a table that can stop taking its moves.</summary>
public sealed class OpponentTurn(Game game, int mostMoves) : ITurnTable
{
    private readonly List<PlayerAction> planned = [];

    public Game Game => game;

    public static List<PlayerAction> Plan(
        Game game, Player player, AIDifficulty difficulty = AIDifficulty.HARD, int mostMoves = int.MaxValue)
    {
        var table = new OpponentTurn(game, mostMoves);
        new ComputerTurn(table, player, difficulty).Play();
        return table.planned;
    }

    /// <summary>
    /// Hands out the live list, so the planner can see and enlarge earlier moves.
    /// </summary>
    public List<PlayerAction> GetTurnActionsForPlayer(long userId) => planned;

    /// <summary>
    /// Stays true after the limit is reached; PlayAction then drops further moves.
    /// </summary>
    public bool CanMakeActions(Player player) => mostMoves > 0;

    public void PlayAction(PlayerAction action)
    {
        if (planned.Count < mostMoves)
            planned.Add(action);
    }
}
