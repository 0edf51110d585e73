/*
 * Ranks clan members; LenientEnumConverter has no fallback for an unknown role.
 */
namespace EmberAndOath.Rules;

public enum ClanRole
{
    NONE = 0,
    MEMBER = 1,
    ELDER = 2,
    ADMIN = 3,
}
