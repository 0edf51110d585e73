namespace EmberAndOath.Client;

/// <summary>How long the server will still wait for a player, and whether that player's game answers at all.</summary>
public sealed class MatchPingState
{
    /// <summary>Seconds.</summary>
    public int timer;
    public bool pingAnswered;
}
