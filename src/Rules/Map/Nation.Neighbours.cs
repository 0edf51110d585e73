namespace EmberAndOath.Rules;

/// <summary>The neighbours of a territory, and who sees it.</summary>
public sealed partial class Nation
{
    public static bool IsConnectionIntercontinental(Nation a, Nation b) => a.Continent != b.Continent;

    public bool IsConnectedTo(Nation other) => ConnectingNations.Contains(other);

    /// <summary>Null stands for the owner of neutral territories.</summary>
    public bool IsConnectedToNationOwnedBy(Player? player)
    {
        foreach (var neighbour in ConnectingNations)
            if (neighbour.Owner == player)
                return true;
        return false;
    }

    public bool HasIntercontinentalConnection() => ConnectingNations.Exists(neighbour => neighbour.Continent != Continent);

    // A neutral neighbour counts as an enemy, unless this territory is neutral, too.
    public bool HasEnemyConnection()
    {
        var owner = Owner;
        foreach (var neighbour in ConnectingNations)
            if (!Player.SameTeam(neighbour.Owner, owner))
                return true;
        return false;
    }

    /// <summary>Whether the fog of war lets a player see the territory. Null stands for the player whose view the map shows.</summary>
    public bool IsVisible(Player? playerPov)
    {
        switch (game.gameSettings.fogType)
        {
            case FogType.NONE:
                return true;
            case FogType.BASIC:
                break;
            default:
                throw new ArgumentOutOfRangeException("fogType", game.gameSettings.fogType, null);
        }

        playerPov ??= game.GetPointOfViewPlayer();
        if (playerPov == null)
            return Data.Instance.gameContext != GameContext.LIVE;

        return playerPov.Won || playerPov.Lost || IsHeldBy(playerPov.TeamId)
            || ConnectingNations.Exists(neighbour => neighbour.IsHeldBy(playerPov.TeamId));
    }

    private bool IsHeldBy(int teamId) => Owner is { } owner && owner.TeamId == teamId;
}
