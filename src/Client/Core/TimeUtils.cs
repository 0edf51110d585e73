namespace EmberAndOath.Client;

/// <summary>The program's clock, in milliseconds since 1970 UTC, and the days that the calendar of rewards counts.</summary>
public static class TimeUtils
{
    private static readonly long LAST_MILLISECOND = (DateTime.MaxValue - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    static TimeUtils() => SharedState.Register(static () => Offset = 0);

    /// <summary>Milliseconds by which a developer moved the clock.</summary>
    public static long Offset { get; set; }

    public static long GetTimestamp(bool withOffset) => WallClock.Milliseconds + (withOffset ? Offset : 0);

    public static long DateTimeToTimestampUtc(DateTime dateTime) =>
        (dateTime.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>What never ends may be given as any large number. It ends with the calendar here.</summary>
    public static DateTime TimestampToDateTimeInUtc(long milliseconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Min(milliseconds, LAST_MILLISECOND));

    public static DateTime StartOfDay(DateTime date) => date.Date;

    /// <summary>By the calendar: the day on which clocks change counts as one. Negative when the second date is the earlier one.</summary>
    public static int DaysBetween(DateTime date1, DateTime date2) => (StartOfDay(date2) - StartOfDay(date1)).Days;

    /// <summary>The server counts from 1 for Sunday to 7.</summary>
    public static int ToServerDayOfWeek(DayOfWeek day) => (int)day + 1;
}
