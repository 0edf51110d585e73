namespace EmberAndOath.Client;

/// <summary>Where a player stands, as the one who looks on sees it.</summary>
public enum Allegiance
{
    /// <summary>Everybody fights for himself, or nobody's match is looked at.</summary>
    NONE,
    OWN,
    TEAMMATE,
    OPPONENT,
}

public static class AllegianceExtensions
{
    public static Allegiance GetAllegiance(this Player? player)
    {
        if (player?.game.GetLocalPlayer() is not { } viewer)
            return Allegiance.NONE;
        if (player == viewer)
            return Allegiance.OWN;
        if (!player.game.gameSettings.teamGame)
            return Allegiance.NONE;

        return Player.SameTeam(player, viewer) ? Allegiance.TEAMMATE : Allegiance.OPPONENT;
    }
}
