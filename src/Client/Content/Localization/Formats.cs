using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>Numbers and dates as the player's language writes them, for a <see cref="Label"/> or as values in a sentence.</summary>
public static class Formats
{
    private static CultureInfo Culture => Localization.SelectedLanguageCulture;

    /// <summary>"12,450".</summary>
    public static string Number(long value) => value.ToString("#,##0", Culture);

    /// <summary>With its sign: "+1,250", "−30" or "0".</summary>
    public static string Change(long value) => value.ToString("+#,##0;−#,##0;0", Culture);

    /// <summary>A text that consists only of numbers and signs: <c>Write($"{won} / {played}")</c>.</summary>
    public static string Write(FormattableString text) => Plurals.Format(Localization.SelectedLanguage, text.Format, text.GetArguments());

    /// <summary>"$0.99".</summary>
    public static string Dollars(double price) => "$" + price.ToString("#,##0.00", Culture);

    /// <summary>With one decimal at most: "45.6".</summary>
    public static string Decimal(double value) => value.ToString("0.#", Culture);

    /// <summary>The local day of a time stamp: "3/9/2027".</summary>
    public static string Date(long timestamp) => Local(timestamp).ToString("d", Culture);

    /// <summary>"Tuesday, March 9, 2027 6:30 PM".</summary>
    public static string DateAndTime(long timestamp) => Local(timestamp).ToString("f", Culture);

    private static DateTime Local(long timestamp) => TimeUtils.TimestampToDateTimeInUtc(timestamp).ToLocalTime();
}
