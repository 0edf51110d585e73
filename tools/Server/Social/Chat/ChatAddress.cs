namespace EmberAndOath.Server;

/// <summary>A chat channel, as one user addresses it. Without any value it is the world's.</summary>
public sealed record ChatAddress(
    long OtherUserId = 0, long MatchId = 0, int TeamId = ChatAddress.NO_TEAM, bool Spectator = false, string? ClanId = null)
{
    public const int NO_TEAM = -1;

    /// <summary>The channel's key, which is the same for all of its users.</summary>
    public string KeyFor(User user) => OtherUserId != 0 ? $"users {Math.Min(user.Id, OtherUserId)} {Math.Max(user.Id, OtherUserId)}"
        : MatchId != 0 ? $"match {MatchId} {(Spectator ? "spectators" : TeamId)}"
        : ClanId != null ? $"clan {ClanId}"
        : "world";
}
