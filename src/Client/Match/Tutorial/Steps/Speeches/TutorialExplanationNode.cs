using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The general says something and waits for a tap. He stays where another explanation follows.</summary>
public sealed class TutorialExplanationNode : TutorialNode
{
    /// <summary>Seconds.</summary>
    public float delay;

    protected override IEnumerator Run()
    {
        Match.ActivatePlayerTool(null);
        yield return Wait.Seconds(delay);
        General.ShowStages(Text!, blackboardStage, hideOnClick: !IsFollowedBy<TutorialExplanationNode>(), Subjects);
        yield return UntilTapped(General.GeneralClicked);
    }
}
