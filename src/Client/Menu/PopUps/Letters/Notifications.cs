using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>The player's notifications. Those that were read on this device stay hidden, even if the server still sends them.</summary>
internal static class Notifications
{
    public static IEnumerable<NotificationInfo> Unread =>
        InformationController.Instance.UserInfo.userNews.notifications.Where(notification => !PersistentData.HasKey(KeyOf(notification)));

    public static void MarkAsRead(NotificationInfo notification)
    {
        PersistentData.SetInt(KeyOf(notification), 1);
        PersistentData.Save();
    }

    /// <summary>Returns the parameter as text, or an empty text if there is none.</summary>
    public static string Parameter(this NotificationInfo notification, int index) =>
        Convert.ToString(notification.parameters.ElementAtOrDefault(index), CultureInfo.InvariantCulture) ?? "";

    private static string KeyOf(NotificationInfo notification) => Variables.NOTIFICATION_KEY_PREFIX + notification.notificationId;
}
