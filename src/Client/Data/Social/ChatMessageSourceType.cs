/*
 * Tells chat channels apart; ChatInfo.GetSource never returns NONE.
 */
namespace EmberAndOath.Client;

public enum ChatMessageSourceType
{
    NONE = 0,
    GLOBAL = 1,
    CLAN = 2,
    MATCH = 3,
    MATCH_TEAM = 4,
    MATCH_SPECTATORS = 5,
    USER = 6,
}
