namespace EmberAndOath.Client;

/// <summary>The time against which the server's dates count down, in milliseconds since 1970 UTC.</summary>
public static class ServerClock
{
    public const long SECOND = 1000, MINUTE = 60 * SECOND, HOUR = 60 * MINUTE, DAY = 24 * HOUR;

    /// <summary>The device's clock as long as no server has told its own.</summary>
    public static long Now => InformationController.HasInstance && InformationController.Instance.GameData is { } gameData
        ? gameData.GetServerTimestamp()
        : TimeUtils.GetTimestamp(withOffset: true);

    public static int SecondsUntil(long date) => SecondsBetween(Now, date);

    /// <summary>For the few dates that count against the device's clock.</summary>
    public static int SecondsOnDeviceUntil(long date) => SecondsBetween(TimeUtils.GetTimestamp(withOffset: true), date);

    /// <summary>Whole seconds, and 0 once the date has passed.</summary>
    public static int SecondsBetween(long now, long date) => date <= now ? 0 : int.CreateSaturating((date - now) / SECOND);
}
