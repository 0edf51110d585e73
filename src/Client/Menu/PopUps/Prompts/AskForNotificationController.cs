namespace EmberAndOath.Client;

/// <summary>Asks for permission to send notifications. It is never shown in this edition, since the operating system asks for that.</summary>
public sealed class AskForNotificationController() : UIModalViewController<AskForNotificationView>(AskForNotificationView.Build), IHomePopUp
{
    public bool ShouldShow() => false;

    public override void Open()
    {
        base.Open();
        long next = TimeUtils.GetTimestamp(withOffset: false) + Constants.ASK_FOR_NOTIFICATION_DELAY_D * ServerClock.DAY;
        PersistentData.SetLong(Variables.NEXT_ASK_FOR_NOTIFICATION, next);
        PersistentData.Save();
    }

    public void EnableNotifications()
    {
        NotificationManager.Instance.AskForAuthorization();
        Close();
    }

    protected override void Connect() => view.BindController(Close, EnableNotifications);
}
