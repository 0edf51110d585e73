/*
 * Turns basic notifications and thanks for reports into a title and text for the shared letter
 * view. The base class picks the next entry of Unread, passes it to Show, sends Dismiss when the
 * player confirms, and calls MarkAsRead after the server's success. Other types are filtered out
 * here and stay unread; penalties are left to PenaltyNotificationViewController.
 */
namespace EmberAndOath.Client;

/// <summary>Shows notifications for this player: messages, and thanks for a report.</summary>
public sealed class GenericNotificationViewController : LetterViewController<NotificationInfo>
{
    protected override IEnumerable<NotificationInfo> Unread =>
        Notifications.Unread.Where(notification => notification.notificationType is NotificationType.BASIC or NotificationType.REPORT_SUCCESS);

    public void ShowNotification(NotificationInfo notification)
    {
        if (notification.notificationType == NotificationType.REPORT_SUCCESS)
            view.Show(LocKey.NOTIFICATION_TITLE_REPORT, Localization.LocalizeKey(LocKey.NOTIFICATION_CONTENT_REPORT), hasGift: false);
        else if (notification.notificationType == NotificationType.BASIC)
            view.Show(LocKey.NOTIFICATION_TITLE_BASIC, GetText(notification), notification.gift is not null);
    }

    protected override object IdOf(NotificationInfo each) => each.notificationId;

    protected override void Show(NotificationInfo shown) => ShowNotification(shown);

    protected override void Dismiss(NotificationInfo read, Action<UserModuleResult, RewardInfo?> callback) =>
        UserModule.DismissNotification(read.notificationId, callback);

    /// <summary>
    /// Writes the device's key first, then removes each entry with this id from memory, duplicates
    /// included.
    /// </summary>
    protected override void MarkAsRead(NotificationInfo read)
    {
        Notifications.MarkAsRead(read);
        InformationController.Instance.UserInfo.userNews.notifications.RemoveAll(other => other.notificationId == read.notificationId);
    }

    // The values may be names of players. If they don't fit the text, it is shown without them.
    private static string GetText(NotificationInfo notification)
    {
        // Parameter 0 is a text or a key, parameter 1 tells which, and the values start at 2.
        // Given "GREETING", true and "Ann", the text is looked up under GREETING and formatted
        // with the quoted Ann. If parameter 1 is missing or no boolean, parameter 0 is used as it
        // stands.
        string text = notification.Parameter(0);
        if (bool.TryParse(notification.Parameter(1), out bool isKey) && isKey)
            text = Localization.LocalizeString(text);

        try
        {
            return Plurals.Format(Localization.SelectedLanguage, text,
                [.. notification.parameters.Skip(2).Select(value => value is string words ? PlayerText.Quote(words) : value)]);
        }
        catch (FormatException)
        {
            Log.Warning($"The values of notification {notification.notificationId} don't fit its text");
            return text;
        }
    }
}
