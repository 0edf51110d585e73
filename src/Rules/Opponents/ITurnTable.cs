namespace EmberAndOath.Rules;

/// <summary>Gives a computer player access to the match, and accepts its moves.</summary>
public interface ITurnTable
{
    Game Game { get; }

    /// <summary>What the player has planned in this round. Each move may replace the list, so don't keep it.</summary>
    List<PlayerAction> GetTurnActionsForPlayer(long userId);

    /// <summary>Whether the player may still plan in this round.</summary>
    bool CanMakeActions(Player player);

    /// <summary>Adds a move to what its player has planned, unless the round is already over.</summary>
    void PlayAction(PlayerAction action);
}
