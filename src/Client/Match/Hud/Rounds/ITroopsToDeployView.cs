namespace EmberAndOath.Client;

/// <summary>How many troops are still to be placed.</summary>
public interface ITroopsToDeployView
{
    RectTransform Rect { get; }

    void UpdateUI(int remainingTroops, int totalTroops);

    void PulseTroops();
}
