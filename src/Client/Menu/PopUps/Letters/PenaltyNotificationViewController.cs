/*
 * Picks the first unread penalty that isn't of a hidden type and shows its text with the time
 * left. Open fills the notice, and Close marks it as read and tells the server. The notification
 * field holds the one on display until then.
 */
using static EmberAndOath.Rules.PenaltyType;

namespace EmberAndOath.Client;

/// <summary>Informs the player about a warning or a ban.</summary>
public sealed class PenaltyNotificationViewController() : UIModalViewController<PenaltyView>(PenaltyView.Build), IHomePopUp
{
    private static readonly PenaltyType[] HIDDEN = [NONE, FFA_PERMANENT_BAN, FFA_TEMPORARY_BAN, TEAM_PERMANENT_BAN, ONEVONE_PERMANENT_BAN];

    private NotificationInfo? notification;

    private static NotificationInfo? Next =>
        Notifications.Unread.FirstOrDefault(each => each.notificationType == NotificationType.PENALTY && !HIDDEN.Contains(PenaltyOf(each)));

    public bool ShouldShow() => Next is not null;

    public override void Open()
    {
        base.Open();
        if (Next is { } next)
            ShowNotification(next);
    }

    public void ShowNotification(NotificationInfo notification)
    {
        this.notification = notification;
        // A missing or unreadable end counts as 0.
        long end = long.TryParse(notification.Parameter(1), out long date) ? date : 0;
        view.contentLabel.Text = Localization.Say(TextOf(PenaltyOf(notification)), Countdown.Plain(ServerClock.SecondsUntil(end)));
    }

    public override void Close(Action? OnFinish)
    {
        if (notification is { } read)
        {
            // Cleared first, so a second Close neither marks nor sends again.
            notification = null;
            Notifications.MarkAsRead(read);
            // The answer is ignored: the notification stays hidden on this device even if the call
            // fails.
            UserModule.DismissNotification(read.notificationId, static (_, _) => { });
        }

        base.Close(OnFinish);
    }

    protected override void Connect() => view.dismissButton.onClick += Close;

    private static PenaltyType PenaltyOf(NotificationInfo notification) =>
        Enum.TryParse(notification.Parameter(0), out PenaltyType type) ? type : UNSUPPORTED;

    /// <summary>
    /// A type X uses the text POLICY_X; without such a key, the general text is shown.
    /// </summary>
    private static LocKey TextOf(PenaltyType penalty) => Enum.TryParse($"POLICY_{penalty}", out LocKey text) ? text : LocKey.POLICY_UNKNOWN_PENALTY;
}
