/*
 * Holds a player's notifications, each with an optional gift, and the news dismissed.
 */
namespace EmberAndOath.Server;

public sealed class UserNews
{
    public List<NotificationInfo> notifications = [];
    public List<string> dismissedNews = [];
}

public sealed class NotificationInfo
{
    public long notificationId;
    public NotificationType notificationType;
    public JArray parameters = [];
    public Gift? gift;
}
