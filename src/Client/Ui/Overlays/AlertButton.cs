namespace EmberAndOath.Client;

/// <summary>What a button of an alert says and does.</summary>
public sealed class AlertButton
{
    public LocKey locKey;
    public Action? callback;

    /// <summary>Pressing it closes the alert first.</summary>
    public bool closeAlert;

    /// <summary>The answer that leads on; the others step back.</summary>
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
