/*
 * Ties a match's id to the settings it is played with.
 */
namespace EmberAndOath.Client;

public sealed class MatchInfo
{
    public long matchId;
    public GameSettings gameSettings = new();
}
