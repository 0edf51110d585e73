using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Sends this device's push token to the server, and schedules reminders whenever the game is paused.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    public const string NOTIFICATION_PROFILE = "default";

    private const string SMALL_ICON = "notification_icon_white";

    private static readonly NotificationChannel defaultChannel =
        new(NOTIFICATION_PROFILE, "Default Channel", "Generic notifications", Importance: 3, LockScreenVisibility: 0);

    /// <summary>True as soon as notifications are set up, because this edition needs no permission for them.</summary>
    public bool NotificationsEnabled { get; private set; }

    /// <summary>Never to be logged.</summary>
    public string? PushToken { get; private set; }

    private static INotifications Service => PlatformServices.Notifications;

    /// <summary>Logs how a task of the notification service ended. Gives true when it succeeded.</summary>
    public static bool LogTaskCompletion(Task task, string operation)
    {
        if (task.IsCanceled)
            Log.Info($"{operation} canceled.");
        else if (task.IsFaulted)
            Log.Info($"{operation} encounted an error.");
        else if (task.IsCompleted)
            Log.Info($"{operation} completed");
        foreach (Exception error in task.Exception?.Flatten().InnerExceptions ?? [])
            Log.Info((error is PushServiceException known ? $"Error.{known.ErrorCode}: " : "") + error.Message);
        return task.IsCompletedSuccessfully;
    }

    public bool CanAskForAuthorization() => false;

    /// <summary>There is nothing to ask in this edition.</summary>
    public void AskForAuthorization() { }

    /// <summary>Replaces a scheduled notification of the same type. Does nothing when the time isn't in the future.</summary>
    public void ScheduleLocalNotification(long triggerInSeconds, string title, string text, LocalNotificationType localNotificationType)
    {
        if (triggerInSeconds <= 0)
            return;
        DateTime now = TimeUtils.TimestampToDateTimeInUtc(WallClock.Milliseconds).ToLocalTime();
        ServiceCall.Try(() => Service.Schedule(
            new LocalNotification((int)localNotificationType, defaultChannel.Id, title, text, SMALL_ICON, now.AddSeconds(triggerInSeconds))));
    }

    public void CancelLocalNotification(LocalNotificationType type) => ServiceCall.Try(() => Service.Cancel((int)type));

    public void CancelAllNotifications() => ServiceCall.Try(Service.CancelAll);

    protected override void Start() => StartRoutine(SetUp());

    protected override void OnEnable() => WhileEnabled.Listen(GameLoop.Paused, OnPaused);

    private IEnumerator SetUp()
    {
        yield return FirebaseManager.Instance.UntilKnown();
        if (FirebaseManager.Instance.Failed)
            yield break;
        if (ServiceCall.Try(ListenToPushes))
            Log.Info("Firebase Messaging Initialized");
        NotificationsEnabled = ServiceCall.Try(() => Service.RegisterChannel(defaultChannel));
    }

    private void ListenToPushes() =>
        Service.ListenToPushes(token => MainThread.Post(() => OnToken(token)), push => MainThread.Post(() => OnPush(push)));

    // If the account hasn't loaded yet, AccountReporter sends the token when it has.
    private void OnToken(string token)
    {
        PushToken = token;
        Log.Info("Got token for push notifications");
        if (InformationController.SignedInUser is not null)
            UserModule.SetPushToken(token);
    }

    private static void OnPush(PushNotification push) => Log.Info($"Notification received id = {push.MessageId} {push.Title} {push.Body}");

    private void OnPaused(bool isPaused)
    {
        if (isPaused)
            ScheduleNotifications();
    }

    private void ScheduleNotifications()
    {
        if (!NotificationsEnabled || InformationController.Instance is not { UserInfo: { } user, GameData: { } gameData })
            return;
        CancelAllNotifications();
        foreach ((LocalNotificationType type, long seconds, LocKey title, LocKey text) in Reminder.AllFor(user, gameData))
            ScheduleLocalNotification(seconds, Localization.LocalizeKey(title), Localization.LocalizeKey(text), type);
    }
}
