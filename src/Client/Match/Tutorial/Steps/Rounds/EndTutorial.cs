namespace EmberAndOath.Client;

/// <summary>From here on it is an ordinary match.</summary>
public sealed class EndTutorial : TutorialNode
{
    protected override void Act() => Match.UpdateUserInterface();
}
