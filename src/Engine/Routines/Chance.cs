namespace EmberAndOath.Engine;

/// <summary>Chance that decides nothing: where a spark flies, which of three sounds is heard.</summary>
public static class Chance
{
    /// <summary>For the main thread. A stage seeds it, so that a picture is the same every time.</summary>
    public static Random ForLooks { get; set; } = Random.Shared;
}
