namespace EmberAndOath.Client;

/// <summary>What the local player has planned in this round.</summary>
public interface ITurnActionList
{
    bool IsOpen();

    void UpdateUI();

    void Hide();
}
