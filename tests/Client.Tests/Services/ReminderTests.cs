/*
 * Checks which local notifications are scheduled when the game is paused, and how many hours
 * ahead. The test fixes the clock at noon, sets up events, a wheel and offers around that time,
 * and lets HoursAfterPause trigger the pause and read the schedule.
 */
using static EmberAndOath.Client.LocalNotificationType;

namespace EmberAndOath.Client.Tests;

public sealed class ReminderTests : ServiceTest
{
    [Fact]
    public void Putting_the_game_away_leaves_one_set_of_reminders_for_what_lies_ahead()
    {
        UserInfo user = Stage.SignIn();
        GameData gameData = InformationController.Instance.GameData;
        // Dividing and multiplying by a day cuts the time back to midnight UTC; twelve hours more
        // make it noon. The event at 20 is then 8 hours ahead, and the one at 8 is over.
        Stage.SetClock(WallClock.Milliseconds / ServerClock.DAY * ServerClock.DAY + 12 * ServerClock.HOUR);
        gameData.SetServerTime(WallClock.Milliseconds);
        InformationController.Instance.SetGameEvents(
            [Today(GameEventType.TOURNAMENT, hour: 20), Today(GameEventType.FOG_OF_WAR, hour: 8), Today(GameEventType.TOURNAMENT_PRO, hour: 20)]);
        user.accountInfo.spinWheel = FeatureFlag.ENABLED;
        user.userWheel = new UserWheel { spins = 1, nextRefreshDate = ServerClock.Now + 5 * ServerClock.HOUR };
        user.statsInfo = new StatsInfo();
        user.economyInfo = new EconomyInfo();
        // The reminder comes an hour before the end, so 3 hours left give 2. The other offer has
        // just one hour left and gets none.
        Offer(StoreProductType.BUNDLE_STARTER, hoursLeft: 3);
        Offer(StoreProductType.BUNDLE_BASIC, hoursLeft: 1);
        Assert.Equal(
            [
                (COME_BACK_2, 48), (COME_BACK_5, 120), (COME_BACK_10, 240), (COME_BACK_30, 720), (FREE_CHEST_AVAILABLE, 5),
                (GAME_EVENT_TOURNAMENT, 8), (IN_TRAINING_1, 24), (IN_TRAINING_2, 48), (IN_TRAINING_3, 72), (STARTER_BUNDLE_1_ALMOST_OVER, 2),
            ],
            HoursAfterPause());

        user.userWheel.spins = 0;
        user.statsInfo.trainingPositions = [2];
        // Without a spin the chest reminder goes, and with training under way the three training
        // ones go: 10 - 1 - 3 = 6. Reminders left over from the first pause would make it more.
        Assert.Equal(6, HoursAfterPause().Count);

        void Offer(StoreProductType bundle, int hoursLeft)
        {
            gameData.storeProductsMap[bundle].availableTimeInSeconds = hoursLeft * 3600;
            PersistentData.SetLong(Variables.BUNDLE_ACTIVATION_TIME + bundle, WallClock.Milliseconds);
        }
    }

    private static DateTime Now => TimeUtils.TimestampToDateTimeInUtc(WallClock.Milliseconds);

    private static GameEvent Today(GameEventType type, int hour) => new()
    {
        type = type, available = true, remainingSeries = -1,
        activations = [new() { dayOfWeek = TimeUtils.ToServerDayOfWeek(Now.DayOfWeek), timeInMinutes = hour * 60 }],
    };

    /// <summary>
    /// Sorted by type to match the expected list. FireTime is local, so the current time is
    /// converted before subtracting, and the cast drops fractions of an hour.
    /// </summary>
    private static List<(LocalNotificationType, int)> HoursAfterPause()
    {
        GameLoop.Paused.Invoke(true);
        return [.. Pretend.Get<RecordedNotifications>().Scheduled.OrderBy(pair => pair.Key)
            .Select(pair => (pair.Key, (int)(pair.Value.FireTime - Now.ToLocalTime()).TotalHours))];
    }
}
