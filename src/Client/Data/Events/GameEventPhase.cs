namespace EmberAndOath.Client;

public sealed class GameEventPhase
{
    public int durationInMinutes;

    /// <summary>The break after the phase.</summary>
    public int breakDurationInMinutes;
    public int groupSize;
    public int qualifyingCount;
}
