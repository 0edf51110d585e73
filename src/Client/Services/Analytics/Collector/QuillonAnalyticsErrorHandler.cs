namespace EmberAndOath.Client;

/// <summary>Tells the player when events can't be saved to disk, once a minute at most, and never over another alert.</summary>
public sealed class QuillonAnalyticsErrorHandler : Component
{
    public const float NOTIFICATION_TIME = 60;

    private float lastAlertShowed;

    public required QuillonAnalyticsProvider Provider { get; init; }

    protected override void Start()
    {
        lastAlertShowed = GameTime.Now;
        Provider.onErrorEvent += HanddleError;
    }

    private void HanddleError(QuillonAnalyticsErrorType errorType)
    {
        if (AlertViewController.Instance.IsOpen() || GameTime.Now - lastAlertShowed < NOTIFICATION_TIME)
            return;
        lastAlertShowed = GameTime.Now;
        if (errorType == QuillonAnalyticsErrorType.SAVE_TO_DISK)
            AlertViewController.Instance.Tell(LocKey.ERROR_STORAGE_UNAVAILABLE);
    }
}
