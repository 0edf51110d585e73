/*
 * Has no UNSUPPORTED member, so LenientEnumConverter reads unknown names as REQUEST.
 */
namespace EmberAndOath.Rules;

public enum ClanRequestType
{
    REQUEST = 0,
    INVITATION = 1,
}
