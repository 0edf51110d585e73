namespace EmberAndOath.Client;

/// <summary>Notifications that the operating system shows: pushed by the server, or scheduled on this device.</summary>
public interface INotifications
{
    /// <summary>Calls back on any thread. The server needs the token to send messages to this device.</summary>
    void ListenToPushes(Action<string> tokenReceived, Action<PushNotification> messageReceived);

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Replaces a scheduled notification with the same id.</summary>
    void Schedule(LocalNotification notification);

    void Cancel(int id);

    void CancelAll();
}

/// <summary>Its notifications have no badge, light or vibration, and respect "do not disturb".</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance, int LockScreenVisibility);

public sealed record LocalNotification(int Id, string Channel, string Title, string Text, string SmallIcon, DateTime FireTime);

public sealed record PushNotification(string MessageId, string Title, string Body);

public sealed class PushServiceException(string errorCode, string message) : Exception(message)
{
    public string ErrorCode => errorCode;
}

/// <summary>Never shows a notification, and gets no push messages.</summary>
public sealed class SilentNotifications : INotifications
{
    public void ListenToPushes(Action<string> tokenReceived, Action<PushNotification> messageReceived) { }

    public void RegisterChannel(NotificationChannel channel) { }

    public void Schedule(LocalNotification notification) { }

    public void Cancel(int id) { }

    public void CancelAll() { }
}
