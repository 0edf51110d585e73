using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The general says something and waits for a tap. He stays if the next step is another explanation.</summary>
public sealed class TutorialExplanationNode : TutorialNode
{
    /// <summary>The seconds before the general speaks.</summary>
    public float delay;

    protected override IEnumerator Run()
    {
        Match.Tools.Activate(null);
        yield return Wait.Seconds(delay);
        General.ShowStages(Text!, blackboardStage, hideOnClick: !IsFollowedBy<TutorialExplanationNode>(), Subjects);
        yield return UntilTapped(General.GeneralClicked);
    }
}
