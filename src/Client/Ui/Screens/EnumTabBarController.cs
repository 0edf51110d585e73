namespace EmberAndOath.Client;

/// <summary>Tabs of which some can be hidden. The values of <typeparamref name="TTab"/> are their indices in the bar.</summary>
public abstract class EnumTabBarController<TTab> : UITabBarController where TTab : struct, Enum
{
    public void Open(IReadOnlyCollection<TTab> enabledTabs, TTab openTab)
    {
        Offer(enabledTabs);
        Open(Convert.ToInt32(openTab));
    }

    public void Offer(IReadOnlyCollection<TTab> enabledTabs)
    {
        foreach ((int index, SceneObject tab) in tabs.Index())
            tab.Active = enabledTabs.Any(enabled => Convert.ToInt32(enabled) == index);
    }
}
