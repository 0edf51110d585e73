namespace EmberAndOath.Client;

/// <summary>
/// Limits how often a player can send emotes or pings: a short pause after each message, and a long pause after several in a row. Both
/// are measured from the last message that was sent.
/// </summary>
public sealed class SpamFilter(float shortLimitSeconds, float longLimitSeconds, int longLimitMaxMessageCount)
{
    private int longLimitMessageCount;
    private float lastEventTime = float.NegativeInfinity;

    // Not by the device's clock: if it were set back, no message could be sent until it has caught up.
    private float SecondsSinceLastEvent => GameTime.RealNow - lastEventTime;
    private bool HasRested => SecondsSinceLastEvent >= longLimitSeconds;

    public bool IsUnderSpamThreshold() =>
        SecondsSinceLastEvent >= shortLimitSeconds && (longLimitMessageCount < longLimitMaxMessageCount || HasRested);

    /// <summary>Returns whether a message may be sent now, and counts it if so.</summary>
    public bool RegisterEvent()
    {
        if (!IsUnderSpamThreshold())
            return false;

        longLimitMessageCount = HasRested ? 1 : longLimitMessageCount + 1;
        lastEventTime = GameTime.RealNow;
        return true;
    }
}
