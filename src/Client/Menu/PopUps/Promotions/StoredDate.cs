using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>A date by the device's clock. It is stored as the text of <see cref="DateTime.ToBinary"/>.</summary>
internal sealed class StoredDate(string key)
{
    /// <summary>False if the date is missing or can't be read.</summary>
    public bool IsAhead => long.TryParse(PersistentData.GetString(key, null), out long binary) && Read(binary) > Now;

    private static DateTime Now => TimeUtils.TimestampToDateTimeInUtc(TimeUtils.GetTimestamp(withOffset: false)).ToLocalTime();

    public void SetToNowIfMissing()
    {
        if (!PersistentData.HasKey(key))
            SetFromNow(TimeSpan.Zero);
    }

    public void SetFromNow(TimeSpan delay)
    {
        PersistentData.SetString(key, (Now + delay).ToBinary().ToString(CultureInfo.InvariantCulture));
        PersistentData.Save();
    }

    private static DateTime Read(long binary)
    {
        try
        {
            return DateTime.FromBinary(binary);
        }
        catch (ArgumentException)
        {
            return DateTime.MinValue;
        }
    }
}
