namespace EmberAndOath.Client;

/// <summary>A message from the server to this player only.</summary>
public sealed class NotificationInfo
{
    public long notificationId;
    public NotificationType notificationType;

    /// <summary>
    /// BASIC: a text, whether that is a key to be translated, then its arguments. PENALTY: the penalty's name, then the end of
    /// a timed ban. Numbers and booleans may come as texts.
    /// </summary>
    public object?[] parameters = [];
    public Gift? gift;
}
