namespace EmberAndOath.Client;

/// <summary>The player's cards and energy.</summary>
public interface ICardDeckView
{
    void Show(bool immediate);

    void Hide(bool immediate);

    void UpdateEnergyAndCards(Player player);

    /// <summary>Shows another amount than the player has, until it pulses.</summary>
    void SetEnergy(int energy);

    /// <summary>Shows the energy that the player has now, and points it out.</summary>
    void PulseEnergy();

    RectTransform GetEnergyLabelContainer();
}
