namespace EmberAndOath.Client;

/// <summary>Messages that the system shows while the game is away: sent from afar, or left here as reminders.</summary>
public interface INotifications
{
    /// <summary>Both may be called on any thread. With the token the server can reach this device.</summary>
    void ListenToPushes(Action<string> tokenReceived, Action<PushNotification> messageReceived);

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Takes the place of a waiting one with the same id.</summary>
    void Schedule(LocalNotification notification);

    void Cancel(int id);

    void CancelAll();
}

/// <summary>A quiet one: no badge, light or vibration, and it respects "do not disturb".</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance, int LockScreenVisibility);

public sealed record LocalNotification(int Id, string Channel, string Title, string Text, string SmallIcon, DateTime FireTime);

public sealed record PushNotification(string MessageId, string Title, string Body);

public sealed class PushServiceException(string errorCode, string message) : Exception(message)
{
    public string ErrorCode => errorCode;
}

/// <summary>Takes every reminder and shows none. Nothing is pushed.</summary>
public sealed class SilentNotifications : INotifications
{
    public void ListenToPushes(Action<string> tokenReceived, Action<PushNotification> messageReceived) { }

    public void RegisterChannel(NotificationChannel channel) { }

    public void Schedule(LocalNotification notification) { }

    public void Cancel(int id) { }

    public void CancelAll() { }
}
