namespace EmberAndOath.Client;

/// <summary>The text and action of a button in an alert.</summary>
public sealed class AlertButton
{
    public LocKey locKey;
    public Action? callback;

    /// <summary>Whether pressing the button closes the alert, before the callback is called.</summary>
    public bool closeAlert;

    /// <summary>Whether the answer continues, such as "OK" or "Yes". Such a button is highlighted.</summary>
    public bool positive;

    public AlertButton() { }

    public AlertButton(LocKey locKey, Action? callback, bool closeAlert, bool positive)
    {
        this.locKey = locKey;
        this.callback = callback;
        this.closeAlert = closeAlert;
        this.positive = positive;
    }

    public static AlertButton Ok(Action? action, bool closeAlert) => new(LocKey.OK, action, closeAlert, positive: true);

    public static AlertButton Retry(Action? action, bool closeAlert) => new(LocKey.RETRY, action, closeAlert, positive: true);

    public static AlertButton Yes(Action? action, bool closeAlert) => new(LocKey.YES, action, closeAlert, positive: true);

    public static AlertButton No(Action? action, bool closeAlert) => new(LocKey.NO, action, closeAlert, positive: false);

    public static AlertButton Cancel(Action? action, bool closeAlert) => new(LocKey.CANCEL, action, closeAlert, positive: false);
}
