/*
 * Keeps the player's clan, role and card counters, and derives permissions from the role.
 */
namespace EmberAndOath.Client;

/// <summary>The player's membership in a clan.</summary>
public sealed class UserClan
{
    /// <summary>Null without a clan.</summary>
    public ObservableString clanId = new();
    public ClanRole role;
    public long joinDate;
    public int requestedCards, donatedCards;
    public long lastRequestDate;

    /// <summary>
    /// ADMIN passes for every required role, and ELDER for its own and MEMBER; a role not listed
    /// here passes only for MEMBER.
    /// </summary>
    public bool HasPermissions(ClanRole requiredRole) => role switch
    {
        ClanRole.ADMIN => true,
        ClanRole.ELDER => requiredRole is ClanRole.MEMBER or ClanRole.ELDER,
        _ => requiredRole == ClanRole.MEMBER,
    };
}
