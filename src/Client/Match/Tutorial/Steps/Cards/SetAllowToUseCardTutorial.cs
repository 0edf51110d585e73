namespace EmberAndOath.Client;

/// <summary>Does nothing. <see cref="TutorialSelectCardNode"/> is the step that restricts the player to one card.</summary>
public sealed class SetAllowToUseCardTutorial : TutorialNode
{
    public CardType cardType;
    public bool AllowedToUse;
}
