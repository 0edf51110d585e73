namespace EmberAndOath.Client;

public enum ProfileTab { STATS = 0, AWARDS = 1, MATCH_HISTORY = 2, LEGACY_SEASONS = 3 }

public sealed class ProfileTabBarController : UITabBarController
{
    public void Open(List<ProfileTab> enabledTabs, ProfileTab openTab)
    {
        foreach (ProfileTab tab in Enum.GetValues<ProfileTab>())
            GetTab((int)tab).Active = enabledTabs.Contains(tab);
        Open((int)openTab);
    }
}
