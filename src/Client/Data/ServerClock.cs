namespace EmberAndOath.Client;

/// <summary>The server's current time. All dates are in milliseconds since 1970 (UTC).</summary>
public static class ServerClock
{
    public const long SECOND = 1000, MINUTE = 60 * SECOND, HOUR = 60 * MINUTE, DAY = 24 * HOUR;

    /// <summary>The device's time if there was no connection yet.</summary>
    public static long Now => InformationController.HasInstance && InformationController.Instance.GameData is { } gameData
        ? gameData.GetServerTimestamp()
        : TimeUtils.GetTimestamp(withOffset: true);

    /// <summary>Whether something that is due at this date should have happened. Null and 0 mean that there is no date.</summary>
    public static bool HasPassed(long? date) => date > 0 && date <= Now;

    public static int SecondsUntil(long date) => SecondsBetween(Now, date);

    /// <summary>In whole seconds. 0 if the date has passed.</summary>
    public static int SecondsBetween(long now, long date) => date <= now ? 0 : int.CreateSaturating((date - now) / SECOND);
}
