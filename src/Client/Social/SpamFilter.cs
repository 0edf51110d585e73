namespace EmberAndOath.Client;

/// <summary>
/// Keeps a player from flooding others: a short rest after every message, a long one after a few in a row. Both are counted
/// from the last message that went through.
/// </summary>
public sealed class SpamFilter(float shortLimitSeconds, float longLimitSeconds, int longLimitMaxMessageCount)
{
    private int longLimitMessageCount;
    private long lastEventTime;

    private long SinceLastEvent => TimeUtils.GetTimestamp(withOffset: true) - lastEventTime;

    public bool IsUnderSpamThreshold() =>
        SinceLastEvent >= shortLimitSeconds * 1000 && (longLimitMessageCount < longLimitMaxMessageCount || HasRested);

    /// <summary>Whether the message may be sent; if so, it counts.</summary>
    public bool RegisterEvent()
    {
        if (!IsUnderSpamThreshold())
            return false;
        longLimitMessageCount = HasRested ? 1 : longLimitMessageCount + 1;
        lastEventTime = TimeUtils.GetTimestamp(withOffset: true);
        return true;
    }

    private bool HasRested => SinceLastEvent >= longLimitSeconds * 1000;
}
