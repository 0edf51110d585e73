using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Lets the server reach this device, and leaves reminders with the system whenever the game is put away.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    public const string NOTIFICATION_PROFILE = "default";

    private const string SMALL_ICON = "notification_icon_white";

    private static readonly NotificationChannel defaultChannel =
        new(NOTIFICATION_PROFILE, "Default Channel", "Generic notifications", Importance: 3, LockScreenVisibility: 0);

    /// <summary>This edition needs no permission, so they are allowed as soon as they are set up.</summary>
    public bool NotificationsEnabled { get; private set; }

    /// <summary>Never to be logged.</summary>
    public string? PushToken { get; private set; }

    private static INotifications Service => PlatformServices.Notifications;

    /// <summary>Says in the log how something ended that the service was asked; true when it succeeded.</summary>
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

    /// <summary>Takes the place of a waiting one of its type. Nothing is scheduled for now or earlier.</summary>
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

    // A token that comes before the account is sent when that has loaded.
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
