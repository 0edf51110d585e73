namespace EmberAndOath.Client;

/// <summary>Names a channel of the chat. Two that name the same one are equal.</summary>
public sealed record ChatSource
{
    public const int NO_TEAM = -1;

    public ChatMessageSourceType type;
    public string? clanId;
    public long matchId;
    public int teamId = NO_TEAM;

    /// <summary>The other player of a private channel.</summary>
    public long userId;
}
