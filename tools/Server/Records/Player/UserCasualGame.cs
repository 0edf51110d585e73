/*
 * Holds how many casual matches a player has completed.
 */
namespace EmberAndOath.Server;

public sealed class UserCasualGame
{
    public long userId, lastPlayedDate;
    public int matchesComplete;
}
