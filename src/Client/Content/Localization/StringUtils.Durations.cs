namespace EmberAndOath.Client;

/// <summary>How long something takes, as players read it: "2 d 4 h". Its spaces never break, so that it stays on one line.</summary>
public static class DurationTexts
{
    private const string SPACE = "\u00A0";

    private static readonly LocKey[] SHORT = [LocKey.TIMER_DAYS, LocKey.TIMER_HOURS, LocKey.TIMER_MINUTES, LocKey.TIMER_SECONDS];

    private static readonly LocKey[] FULL =
        [LocKey.TIMER_DAYS_FULL, LocKey.TIMER_HOURS_FULL, LocKey.TIMER_MINUTES_FULL, LocKey.TIMER_SECONDS_FULL];

    extension(StringUtils)
    {
        /// <summary>The two largest units; the smaller one only when it isn't zero, unless zeros are wanted.</summary>
        public static string GetTimeString(TimeSpan duration, bool showZeros, bool spaces)
        {
            int[] amounts = Split(duration);
            int largest = Largest(amounts);
            string text = Format(amounts[largest], SHORT[largest], spaces);
            return largest + 1 < amounts.Length && (showZeros || amounts[largest + 1] > 0)
                ? $"{text}{SPACE}{Format(amounts[largest + 1], SHORT[largest + 1], spaces)}"
                : text;
        }

        /// <inheritdoc cref="GetTimeString(TimeSpan, bool, bool)"/>
        public static string GetTimeString(long seconds, bool showZeros, bool spaces) =>
            StringUtils.GetTimeString(TimeSpan.FromSeconds(seconds), showZeros, spaces);

        /// <summary>Only the largest unit.</summary>
        public static string GetShortTimeString(TimeSpan duration, bool spaces) => FormatLargest(duration, SHORT, spaces);

        /// <inheritdoc cref="GetShortTimeString(TimeSpan, bool)"/>
        public static string GetShortTimeString(long seconds, bool spaces) =>
            StringUtils.GetShortTimeString(TimeSpan.FromSeconds(seconds), spaces);

        /// <summary>Only the largest unit, as a whole word.</summary>
        public static string GetShortTimeStringFull(TimeSpan duration) => FormatLargest(duration, FULL, spaces: true);

        /// <inheritdoc cref="GetShortTimeStringFull(TimeSpan)"/>
        public static string GetShortTimeStringFull(long seconds) =>
            StringUtils.GetShortTimeStringFull(TimeSpan.FromSeconds(seconds));
    }

    private static int[] Split(TimeSpan duration) => [duration.Days, duration.Hours, duration.Minutes, duration.Seconds];

    private static int Largest(int[] amounts)
    {
        int largest = Array.FindIndex(amounts, amount => amount > 0);
        return largest >= 0 ? largest : amounts.Length - 1;
    }

    private static string FormatLargest(TimeSpan duration, LocKey[] units, bool spaces)
    {
        int[] amounts = Split(duration);
        int largest = Largest(amounts);
        return Format(amounts[largest], units[largest], spaces);
    }

    private static string Format(int amount, LocKey unit, bool spaces) =>
        Formats.Write($"{amount}{(spaces ? SPACE : "")}{Localization.Fill(unit, amount)}");
}
