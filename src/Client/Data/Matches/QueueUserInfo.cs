namespace EmberAndOath.Client;

/// <summary>A player who waits in the same queue.</summary>
public sealed class QueueUserInfo
{
    public long userId;
    public string alias = "";
    public string? clanId;
}
