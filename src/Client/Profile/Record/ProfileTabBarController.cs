/*
 * Numbers the profile's tabs by position, so the values must match the order of the captions in
 * ProfileView and of the pages passed to AddTabs.
 */
namespace EmberAndOath.Client;

public enum ProfileTab { STATS = 0, AWARDS = 1, MATCH_HISTORY = 2, LEGACY_SEASONS = 3 }

public sealed class ProfileTabBarController : EnumTabBarController<ProfileTab>;
