/*
 * Plain data of a user's clan membership; clanId can be null.
 */
namespace EmberAndOath.Server;

public sealed class UserClan
{
    public string? clanId;
    public ClanRole role;
    public long joinDate;
    public int requestedCards, donatedCards;
    public long lastRequestDate;
}
