namespace EmberAndOath.Client;

/// <summary>The tabs of <see cref="SettingsPage.ALL"/>. Those that aren't offered at the moment are hidden.</summary>
public sealed class SettingsTabBarController : UITabBarController
{
    public void Open(List<SettingsTab> enabledTabs, SettingsTab openTab)
    {
        List<SettingsTab> order = [.. SettingsPage.ALL.Select(page => page.Tab)];
        foreach ((int index, SettingsTab tab) in order.Index())
            GetTab(index).Active = enabledTabs.Contains(tab);
        Open(order.IndexOf(openTab));
    }
}
