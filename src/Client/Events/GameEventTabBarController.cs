/*
 * Names the tabs, in the order in which GameEventViewController adds their pages.
 */
namespace EmberAndOath.Client;

public enum GameEventTab { ACTIVE = 0, UPCOMING = 1, PAST = 2 }

public sealed class GameEventTabBarController : EnumTabBarController<GameEventTab>;
