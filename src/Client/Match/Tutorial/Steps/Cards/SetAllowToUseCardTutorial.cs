namespace EmberAndOath.Client;

/// <summary>Passes at once and changes nothing: it is <see cref="TutorialSelectCardNode"/> that holds the player to a card.</summary>
public sealed class SetAllowToUseCardTutorial : TutorialNode
{
    public CardType cardType;
    public bool AllowedToUse;
}
