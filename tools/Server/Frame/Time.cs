/*
 * Converts larger units down to whole milliseconds, each through the next smaller one.
 */
namespace EmberAndOath.Server;

/// <summary>Spans and dates in milliseconds, as all records have them.</summary>
public static class Time
{
    public static long Seconds(double count) => (long)Math.Round(count * 1000);

    public static long Minutes(double count) => Seconds(count * 60);

    public static long Hours(double count) => Minutes(count * 60);

    public static long Days(double count) => Hours(count * 24);

    /// <summary>
    /// Midnight in UTC, and strictly later: a time of exactly midnight gives the next day's.
    /// </summary>
    public static long NextMidnight(long time) => time - time % Days(1) + Days(1);

    public static DateTimeOffset ToDate(long time) => DateTimeOffset.FromUnixTimeMilliseconds(time);
}
