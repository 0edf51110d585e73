/*
 * Names the events of a clan's log; unknown ones are read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum ClanLogType
{
    NONE = 0,
    UNSUPPORTED = 1,
    CLAN_CREATED = 2,
    CLAN_UPDATED = 3,
    USER_JOINED = 4,
    USER_JOINED_BY_INVITATION = 5,
    USER_LEFT = 6,
    USER_REMOVED = 7,
    USER_ROLE_CHANGED = 8,
}
