/*
 * Works out which reminders suit the player's present state and how many seconds from now each is
 * due. NotificationManager calls AllFor at each pause, after cancelling the earlier notifications,
 * so the delays count from the latest pause. AllFor is lazy: its conditions are evaluated while
 * the caller loops over it.
 */
using static EmberAndOath.Client.LocalNotificationType;
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>A notification that gives the player a reason to come back, and the seconds until it is shown.</summary>
internal sealed record Reminder(LocalNotificationType Type, long Seconds, LocKey Title, LocKey Text)
{
    private const long HOUR = 3600, DAY = 24 * HOUR;

    /// <summary>
    /// Each delay has a type of its own, because the type is the notification's id and a second one
    /// with the same id would replace the first.
    /// </summary>
    private static readonly (LocalNotificationType Type, int Days)[] COME_BACK =
        [(COME_BACK_2, 2), (COME_BACK_5, 5), (COME_BACK_10, 10), (COME_BACK_30, 30)];

    private static readonly (LocalNotificationType Type, int Days)[] TRAINING = [(IN_TRAINING_1, 1), (IN_TRAINING_2, 2), (IN_TRAINING_3, 3)];

    private static readonly (LocalNotificationType Type, StoreProductType Bundle)[] BUNDLES =
    [
        (STARTER_BUNDLE_1_ALMOST_OVER, StoreProductType.BUNDLE_STARTER),
        (BASIC_BUNDLE_ALMOST_OVER, StoreProductType.BUNDLE_BASIC),
        (STARTER_BUNDLE_2_ALMOST_OVER, StoreProductType.BUNDLE_STARTER_2),
    ];

    /// <summary>Includes reminders whose time has passed, which <see cref="NotificationManager"/> doesn't schedule.</summary>
    public static IEnumerable<Reminder> AllFor(UserInfo user, GameData gameData)
    {
        // For example, COME_BACK_2 is due after 2 * 86400 = 172800 seconds.
        foreach ((LocalNotificationType type, int days) in COME_BACK)
            yield return new(type, days * DAY, NOTIFICATION_MISS_YOU, NOTIFICATION_MISS_YOU_DESCRIPTION);

        // Sorted by kind for a fixed order. Kinds without a notification type are skipped.
        foreach ((GameEventType kind, GameEvent gameEvent) in gameData.gameEventsMap.OrderBy(pair => pair.Key))
            if (gameEvent is { available: true, remainingSeries: not 0, state: GameEventState.INACTIVE } && kind.GetNotificationType() is { } type)
                yield return new(type, SecondsUntilStart(gameEvent), kind.GetNotificationTitle(), kind.GetNotificationDescription());

        // An available wheel needs no reminder, as there is no refresh to wait for.
        if (user.accountInfo.HasSpinWheel && !user.userWheel.IsAvailable())
            yield return new(FREE_CHEST_AVAILABLE, user.userWheel.GetSecondsUntilRefresh(),
                NOTIFICATION_SPIN_WHEEL, NOTIFICATION_SPIN_WHEEL_DESCRIPTION);

        foreach ((LocalNotificationType type, int days) in user.IsTraining() ? TRAINING : [])
            yield return new(type, days * DAY, NOTIFICATION_FINISH_TUTORIAL, NOTIFICATION_FINISH_TUTORIAL_DESCRIPTION);

        EconomyInfo economy = user.economyInfo;
        // Due one hour before the offer ends: with 5400 seconds left it comes after 1800. With an
        // hour or less left the result is zero or negative, and ScheduleLocalNotification drops
        // it.
        foreach ((LocalNotificationType type, StoreProductType bundle) in BUNDLES)
            if (economy.IsBundleAvailable(bundle) && !economy.purchasedBundles.Contains(bundle))
                yield return new(type, economy.GetBundleRemainingTimeSeconds(bundle) - HOUR,
                    NOTIFICATION_BUNDLE_OFFER_ALMOST_OVER, NOTIFICATION_BUNDLE_OFFER_ALMOST_OVER_DESCRIPTION);
    }

    /// <summary>
    /// Measured against the server's clock, not the device's.
    /// </summary>
    private static int SecondsUntilStart(GameEvent gameEvent) =>
        ServerClock.SecondsUntil(TimeUtils.DateTimeToTimestampUtc(gameEvent.GetNextActivationTime()));
}
