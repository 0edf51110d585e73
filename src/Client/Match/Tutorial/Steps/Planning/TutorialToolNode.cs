using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A step that the player performs on the map. A guided tool shows him how, and finishes the step.</summary>
public abstract class TutorialToolNode<TTool, TNode> : TutorialNode
    where TTool : LocalPlayerTool, IGuidedTool<TNode> where TNode : TutorialToolNode<TTool, TNode>
{
    protected abstract PlayerTools Kind { get; }

    /// <summary>Whether the player can perform the step. Otherwise it is skipped.</summary>
    protected virtual bool IsPossible => true;

    protected TTool Tool => (TTool)Match.GetPlayerTool(Kind)!;

    protected override IEnumerator Run()
    {
        yield return UntilRoundIsOpen();
        if (!IsPossible)
            yield break;

        Prepare();
        while (IsStarted)
        {
            ActivateUnlessMapIsCovered();
            yield return null;
        }
    }

    protected virtual void Prepare() { }

    protected virtual void ActivateTool() => Match.Tools.Activate(Tool);

    protected bool CanPlay(CardType type) =>
        PlayerUtils.GetCardsReadyToUse(Match.Game, Planned, Player.UserId).Exists(card => card.Type == type);

    // The tool is disabled while a dialog is open, because its hand and balloon would stand in front of that. Viewing the objective
    // disables every tool, so this one has to be activated again afterwards.
    private void ActivateUnlessMapIsCovered()
    {
        bool isActive = Match.ActiveTool == Tool && Tool.Step == this;
        bool isCovered = Match.IsPresentingModal() || Match.ObjectiveInfoMode;
        if (isActive && isCovered)
        {
            Match.Tools.Activate(null);
        }
        else if (!isActive && !isCovered)
        {
            ActivateTool();
            Tool.ConfigureForTutorialNode((TNode)this);
        }
    }
}
