using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Plays the seats as the game's own computer players do.</summary>
/// <param name="difficulties">By user id. Without any, all play as well as the match says.</param>
public sealed class ComputerPlanner(IReadOnlyDictionary<long, AIDifficulty>? difficulties = null) : IPlanner
{
    public List<PlayerAction> PlanTurn(Game game, Player player)
    {
        int shared = game.gameSettings.difficulty;
        var difficulty = difficulties?[player.UserId] ?? (AIDifficulty)shared;
        game.gameSettings.difficulty = (int)difficulty;
        List<PlayerAction> planned = TurnTable.Plan(game, player, difficulty);
        game.gameSettings.difficulty = shared;
        return planned;
    }
}
