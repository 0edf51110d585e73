namespace EmberAndOath.Client;

/// <summary>The player's cards and energy, as the match sees them in both layouts.</summary>
public interface ICardDeckView
{
    /// <summary>Until the player has pressed this card, no other card can be used. <see cref="CardType.NONE"/> allows all again.</summary>
    void SetForcedCardToUse(CardType cardType);

    void UseCard(Card card);

    void ViewCard(Card card);

    void CancelCardUsage(Card card);

    void Show(bool immediate);

    void Hide(bool immediate);

    void UpdateEnergyAndCards(Player? player);

    void HideCancelCardButton(Card card);

    void ShowCancelCardButton(Card card);

    /// <summary>Shows the energy that the planned cards leave.</summary>
    void UpdateEnergy();

    /// <summary>Shows this amount, whatever the player has, until <see cref="UpdateEnergy"/> or <see cref="PulseEnergy"/> is called.</summary>
    void SetEnergy(int energy);

    /// <summary>Updates the energy and highlights it for a moment.</summary>
    void PulseEnergy();

    RectTransform GetEnergyLabelContainer();

    CardDeckItem GetCardDeckItem(int index);

    CardDeckItem? GetCardDeckItemFor(CardType cardType);
}
