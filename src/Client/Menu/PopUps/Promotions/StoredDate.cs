using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>A time on the device's own clock, kept as the text of its binary form.</summary>
internal sealed class StoredDate(string key)
{
    /// <summary>What is missing or can't be read lies in the past.</summary>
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
