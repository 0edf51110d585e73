namespace EmberAndOath.Client;

/// <summary>The time in milliseconds since 1970 UTC, and calculations with days.</summary>
public static class TimeUtils
{
    private static readonly long LAST_MILLISECOND = (DateTime.MaxValue - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    static TimeUtils() => SharedState.Register(static () => Offset = 0);

    /// <summary>Milliseconds by which a developer shifted the clock, for tests.</summary>
    public static long Offset { get; set; }

    public static long GetTimestamp(bool withOffset) => WallClock.Milliseconds + (withOffset ? Offset : 0);

    public static long DateTimeToTimestampUtc(DateTime dateTime) =>
        (dateTime.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Timestamps beyond the range of <see cref="DateTime"/>, which stand for "never", give its last millisecond.</summary>
    public static DateTime TimestampToDateTimeInUtc(long milliseconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Min(milliseconds, LAST_MILLISECOND));

    public static DateTime StartOfDay(DateTime date) => date.Date;

    /// <summary>The number of midnights between two dates; negative if the second one is earlier.</summary>
    public static int DaysBetween(DateTime date1, DateTime date2) => (StartOfDay(date2) - StartOfDay(date1)).Days;

    /// <summary>1 for Sunday to 7 for Saturday.</summary>
    public static int ToServerDayOfWeek(DayOfWeek day) => (int)day + 1;
}
