namespace EmberAndOath.Client;

/// <summary>The moves of the round that is being played, phase by phase.</summary>
public interface IRoundSimulationView
{
    bool IsOpen();

    void Show(int round, int maxAttackRounds, List<List<ActionViewController>> groups);

    void Hide();
}
