namespace EmberAndOath.Server;

/// <summary>The world's time: the real one, which tests can shift or stop.</summary>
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
