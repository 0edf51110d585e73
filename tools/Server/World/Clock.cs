namespace EmberAndOath.Server;

/// <summary>The world's time: the real one, shifted or stopped as a test wants it.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class Clock
{
    private long shift;
    private long? stoppedAt;

    public static long RealNow => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    public long Now => stoppedAt ?? RealNow + shift;

    public bool Runs => stoppedAt == null;

    public void Set(long time, bool runs)
    {
        shift = time - RealNow;
        stoppedAt = runs ? null : time;
    }
}
