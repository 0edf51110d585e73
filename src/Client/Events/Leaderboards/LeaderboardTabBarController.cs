/*
 * Numbers the tabs in the order in which LeaderboardViewController adds them.
 */
namespace EmberAndOath.Client;

public enum LeaderboardTab { USER_SEASON = 0, USER_POINTS = 1, USER_LEVEL = 2, CLAN_SEASON = 3, CLAN_POINTS = 4 }

public sealed class LeaderboardTabBarController : EnumTabBarController<LeaderboardTab>;
