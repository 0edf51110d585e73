namespace EmberAndOath.Engine;

/// <summary>Random numbers that have no effect on the game: where a spark flies, which of three sounds is played.</summary>
public static class Chance
{
    /// <summary>For the main thread. Tests seed it, so that their pictures are the same every time.</summary>
    public static Random ForLooks { get; set; } = Random.Shared;
}
