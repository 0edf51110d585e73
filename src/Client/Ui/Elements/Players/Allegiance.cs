namespace EmberAndOath.Client;

/// <summary>The relation of a player to the local player.</summary>
public enum Allegiance
{
    /// <summary>Neutral troops, another player in a match without teams, or any player if there is no local one.</summary>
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
