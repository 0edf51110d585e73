namespace EmberAndOath.Client;

/// <summary>The pages of <see cref="SettingsPage.ALL"/>, of which not all are offered at all times.</summary>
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
