/*
 * Says why a reward was given. A reason that the server adds later is read as UNSUPPORTED.
 */
namespace EmberAndOath.Rules;

public enum RewardReasonType
{
    NONE = 0,
    UNSUPPORTED = 1,
    SUBSCRIPTION = 2,
    MAINTENANCE = 3,
    LEVEL_UP = 4,
    LEAGUE_LEADERBOARD_POSITION = 5,
    GAME_EVENT_LEADERBOARD_POSITION = 6,
    CHEST = 7,
    RANKED_REWARD = 8,
    AD_REWARD = 9,
    REFERRAL = 10,
    ACHIEVEMENT = 11,
}
