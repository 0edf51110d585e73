/*
 * Data of an invitation, which Lobbies fills with the host and match.
 */
namespace EmberAndOath.Server;

public sealed class MatchRequest
{
    public long userId;
    public string alias = "";
    public bool clan;
    public long matchId;
}
