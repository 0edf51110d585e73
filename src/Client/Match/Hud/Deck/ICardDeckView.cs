namespace EmberAndOath.Client;

/// <summary>The player's cards and energy, in whichever layout.</summary>
public interface ICardDeckView
{
    /// <summary>Only this card can be started, until it has been tapped once; <see cref="CardType.NONE"/> frees the others.</summary>
    void SetForcedCardToUse(CardType cardType);

    void UseCard(Card card);

    void ViewCard(Card card);

    void CancelCardUsage(Card card);

    void Show(bool immediate);

    void Hide(bool immediate);

    void UpdateEnergyAndCards(Player? player);

    void HideCancelCardButton(Card card);

    void ShowCancelCardButton(Card card);

    /// <summary>Shows what is left after the planned cards.</summary>
    void UpdateEnergy();

    /// <summary>Shows another amount than the player has, until the energy is updated or pulses.</summary>
    void SetEnergy(int energy);

    /// <summary>Shows the energy that the player has now, and points it out.</summary>
    void PulseEnergy();

    RectTransform GetEnergyLabelContainer();

    CardDeckItem GetCardDeckItem(int index);

    CardDeckItem? GetCardDeckItemFor(CardType cardType);
}
