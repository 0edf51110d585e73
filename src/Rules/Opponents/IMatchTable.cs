namespace EmberAndOath.Rules;

/// <summary>The table that a computer player sits at: it shows the match and takes its moves.</summary>
public interface IMatchTable
{
    Game Game { get; }

    /// <summary>What the player has planned in this round. Ask again after each move: the list may be another one then.</summary>
    List<PlayerAction> GetTurnActionsForPlayer(long userId);

    /// <summary>Whether the player may still plan in this round.</summary>
    bool CanMakeActions(Player player);

    /// <summary>Adds a move to what its player has planned, unless it comes too late.</summary>
    void PlayAction(PlayerAction action);
}
