using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Plays the seats as the game's own computer players do.</summary>
/// <param name="difficulties">By user id. Without any, all play as well as the match says.</param>
public sealed class ComputerPlanner(IReadOnlyDictionary<long, AIDifficulty>? difficulties = null) : IPlanner
{
    public List<PlayerAction> PlanTurn(Game game, Player player)
    {
        var table = new TurnTable(game);
        int shared = game.gameSettings.difficulty;
        var difficulty = difficulties?[player.UserId] ?? (AIDifficulty)shared;
        game.gameSettings.difficulty = (int)difficulty;
        new ComputerTurn(table, player, difficulty).Play();
        game.gameSettings.difficulty = shared;
        return table.Planned;
    }

    /// <summary>Keeps the moves of one player in one round, in the order in which they will be played.</summary>
    private sealed class TurnTable(Game game) : IMatchTable
    {
        public List<PlayerAction> Planned { get; private set; } = [];

        public Game Game => game;

        public List<PlayerAction> GetTurnActionsForPlayer(long userId) => Planned;

        public bool CanMakeActions(Player player) =>
            !game.Finished && !player.Lost && !Planned.Exists(action => action is EndTurnAction);

        public void PlayAction(PlayerAction action) =>
            Planned = [.. Planned.Append(action).OrderBy(planned => planned.Type.GetOrder().order)];
    }
}
