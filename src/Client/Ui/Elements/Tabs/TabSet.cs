namespace EmberAndOath.Client;

/// <summary>Tabs of which one is selected.</summary>
public abstract class TabSet : Widget
{
    /// <summary>Raised with the index of the tab that the player has chosen.</summary>
    public Signal<int> OnSelected = new();

    private readonly List<PageTab> tabs = [];
    private readonly ToggleGroup group = new();

    public IReadOnlyList<PageTab> Tabs => tabs;

    /// <summary>The index of the selected tab. Setting it doesn't raise <see cref="OnSelected"/>.</summary>
    public int Selected
    {
        get => tabs.FindIndex(tab => tab.IsOn);
        set => tabs[value].SetSilently(true);
    }

    protected T Join<T>(T tab, LocKey text, string? symbol) where T : PageTab
    {
        int index = tabs.Count;
        tabs.Add(tab);
        tab.Text = Localization.Say(text);
        tab.Symbol = symbol;
        tab.Group = group;
        tab.SetSilently(index == 0);
        tab.onValueChanged += isOn =>
        {
            if (isOn)
                OnSelected.Invoke(index);
        };
        return tab;
    }
}
