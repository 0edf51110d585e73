using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A step that the player takes on the map, with a guided tool, which finishes it.</summary>
public abstract class TutorialToolNode<TTool, TNode> : TutorialNode
    where TTool : LocalPlayerTool, IGuidedTool<TNode> where TNode : TutorialToolNode<TTool, TNode>
{
    protected abstract PlayerTools Kind { get; }

    /// <summary>A step that the player couldn't take is left out.</summary>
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
            FollowWhatCoversTheMap();
            yield return null;
        }
    }

    protected virtual void Prepare() { }

    protected virtual void TakeUpTool() => Match.ActivatePlayerTool(Tool);

    protected bool CanPlay(CardType type) =>
        PlayerUtils.GetCardsReadyToUse(Match.Game, Planned, Player.UserId).Exists(card => card.Type == type);

    // The tool's hand and balloon would stand in front of a dialog, and a look at the mission takes every tool away.
    private void FollowWhatCoversTheMap()
    {
        bool isInHand = Match.ActiveTool == Tool && Tool.Step == this;
        bool isCovered = Match.IsPresentingModal() || Match.ObjectiveInfoMode;
        if (isInHand && isCovered)
        {
            Match.ActivatePlayerTool(null);
        }
        else if (!isInHand && !isCovered)
        {
            TakeUpTool();
            Tool.ConfigureForTutorialNode((TNode)this);
        }
    }
}
