/*
 * Keeps scheduled notifications in a dictionary instead of handing them to the device, and holds
 * the game's token callback until GiveToken calls it.
 */
namespace EmberAndOath.Local;

/// <summary>Records the reminders that the game schedules.</summary>
public sealed class RecordedNotifications : IPretendService, INotifications
{
    private Action<string>? tokenReceived;

    public Dictionary<LocalNotificationType, LocalNotification> Scheduled { get; } = [];

    public void Install() => PlatformServices.Notifications = this;

    /// <summary>From another thread, as the real service does.</summary>
    public void GiveToken(string token) => Task.Run(() => tokenReceived?.Invoke(token)).Wait();

    /// <summary>
    /// Until this has been called GiveToken reaches nobody. The callback for messages isn't kept.
    /// </summary>
    void INotifications.ListenToPushes(Action<string> tokenReceived, Action<PushNotification> messageReceived) => this.tokenReceived = tokenReceived;

    void INotifications.RegisterChannel(NotificationChannel channel) { }

    /// <summary>
    /// The type is the key, so scheduling an id again replaces its earlier notification.
    /// </summary>
    void INotifications.Schedule(LocalNotification notification) => Scheduled[(LocalNotificationType)notification.Id] = notification;

    void INotifications.Cancel(int id) => Scheduled.Remove((LocalNotificationType)id);

    void INotifications.CancelAll() => Scheduled.Clear();
}
