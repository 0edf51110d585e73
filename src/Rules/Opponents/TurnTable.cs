namespace EmberAndOath.Rules;

/// <summary>Keeps what one computer player plans in a round, in the order in which it will be played.</summary>
public sealed class TurnTable(Game game) : ITurnTable
{
    private List<PlayerAction> planned = [];

    public Game Game => game;

    /// <summary>Plans a whole turn at once, for matches that aren't shown.</summary>
    public static List<PlayerAction> Plan(Game game, Player player, AIDifficulty difficulty)
    {
        var table = new TurnTable(game);
        new ComputerTurn(table, player, difficulty).Play();
        return table.planned;
    }

    public List<PlayerAction> GetTurnActionsForPlayer(long userId) => planned;

    public bool CanMakeActions(Player player) => !game.Finished && !player.Lost && !planned.Exists(action => action is EndTurnAction);

    public void PlayAction(PlayerAction action) => planned = [.. planned.Append(action).OrderBy(move => move.Type.GetOrder().order)];
}
