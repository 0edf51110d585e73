namespace EmberAndOath.Client;

/// <summary>Provides the planned actions of the local player's team, which the map shows in advance.</summary>
public interface ILocalPlayerActionHolder
{
    List<PlayerAction> GetTurnActionsForLocalPlayer();

    /// <summary>Empty for a player of another team.</summary>
    List<PlayerAction> GetTurnActionsForPlayerInLocalTeam(long userId);

    /// <summary>By user id, without the local player.</summary>
    Dictionary<long, List<PlayerAction>> GetTurnActionsForTeammates();
}
