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
            // Again and again, because a look at the mission takes every tool out of the player's hand.
            if (!Match.ObjectiveInfoMode && (Match.ActiveTool != Tool || Tool.Step != this))
            {
                TakeUpTool();
                Tool.ConfigureForTutorialNode((TNode)this);
            }

            yield return null;
        }
    }

    protected virtual void Prepare() { }

    protected virtual void TakeUpTool() => Match.ActivatePlayerTool(Tool);

    protected bool CanPlay(CardType type) =>
        PlayerUtils.GetCardsReadyToUse(Match.Game, Planned, Player.UserId).Exists(card => card.Type == type);
}
