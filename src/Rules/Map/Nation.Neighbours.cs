namespace EmberAndOath.Rules;

/// <summary>Who stands next to a territory, and who sees it.</summary>
public sealed partial class Nation
{
    public static bool IsConnectionIntercontinental(Nation a, Nation b) => a.Continent != b.Continent;

    public bool IsConnectedTo(Nation other) => ConnectingNations.Contains(other);

    /// <summary>Without a player: whether a neighbour is neutral.</summary>
    public bool IsConnectedToNationOwnedBy(Player? player)
    {
        foreach (var neighbour in ConnectingNations)
            if (neighbour.Owner == player)
                return true;
        return false;
    }

    public bool HasIntercontinentalConnection() => ConnectingNations.Exists(neighbour => neighbour.Continent != Continent);

    // Neutral ground is everybody's enemy, except another neutral's.
    public bool HasEnemyConnection()
    {
        var owner = Owner;
        foreach (var neighbour in ConnectingNations)
            if (!Player.SameTeam(neighbour.Owner, owner))
                return true;
        return false;
    }

    /// <summary>The fog of war, for a player or for whoever watches.</summary>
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
