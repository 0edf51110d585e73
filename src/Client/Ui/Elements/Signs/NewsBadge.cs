namespace EmberAndOath.Client;

/// <summary>Shows one of the <see cref="NewsCounts"/> on the widget that it is added to, and follows its changes.</summary>
/// <param name="show">Puts the number onto the widget; 0 hides it.</param>
public class NewsBadge(NewsCounts counts, Action<int> show) : Component
{
    /// <summary>Which of the counts.</summary>
    public string alertKey = NewsCounts.TOTAL;

    protected virtual int Count => counts[alertKey];

    public void SetAlertKey(string key)
    {
        alertKey = key;
        OnAlertsChanged();
    }

    public void OnAlertsChanged() => show(Count);

    protected override void OnEnable()
    {
        WhileEnabled.Listen(counts.OnChanged, OnAlertsChanged);
        OnAlertsChanged();
    }
}
