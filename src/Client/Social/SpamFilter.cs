namespace EmberAndOath.Client;

/// <summary>
/// Limits how often a player can send emotes or pings: a short pause after each message, and a long pause after several in a row. Both
/// are measured from the last message that was sent.
/// </summary>
public sealed class SpamFilter(float shortLimitSeconds, float longLimitSeconds, int longLimitMaxMessageCount)
{
    private int longLimitMessageCount;
    private long lastEventTime;

    private long SinceLastEvent => TimeUtils.GetTimestamp(withOffset: true) - lastEventTime;
    private bool HasRested => SinceLastEvent >= longLimitSeconds * 1000;

    public bool IsUnderSpamThreshold() =>
        SinceLastEvent >= shortLimitSeconds * 1000 && (longLimitMessageCount < longLimitMaxMessageCount || HasRested);

    /// <summary>Returns whether a message may be sent now, and counts it if so.</summary>
    public bool RegisterEvent()
    {
        if (!IsUnderSpamThreshold())
            return false;

        longLimitMessageCount = HasRested ? 1 : longLimitMessageCount + 1;
        lastEventTime = TimeUtils.GetTimestamp(withOffset: true);
        return true;
    }
}
