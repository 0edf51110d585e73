namespace EmberAndOath.Client;

/// <summary>Knows what the viewer's side has planned, which the map shows before it happens.</summary>
public interface ILocalPlayerActionHolder
{
    List<PlayerAction> GetTurnActionsForLocalPlayer();

    /// <summary>Nothing for a player of another team.</summary>
    List<PlayerAction> GetTurnActionsForPlayerInLocalTeam(long userId);

    /// <summary>By user id, without the local player.</summary>
    Dictionary<long, List<PlayerAction>> GetTurnActionsForTeammates();
}
