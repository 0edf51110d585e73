namespace EmberAndOath.Client;

/// <summary>Tabs of which only some are offered. The values of <typeparamref name="TTab"/> are their places in the bar.</summary>
public abstract class ChoosyTabBarController<TTab> : UITabBarController where TTab : struct, Enum
{
    public void Open(IReadOnlyCollection<TTab> enabledTabs, TTab openTab)
    {
        foreach (TTab tab in Enum.GetValues<TTab>())
            GetTab(Convert.ToInt32(tab)).Active = enabledTabs.Contains(tab);
        Open(Convert.ToInt32(openTab));
    }
}
