using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Leads the player to one of his cards as soon as he can use it. If <see cref="TutorialNode.allowTurnEnding"/> is set, he plays
/// freely until then.
/// </summary>
public sealed class TutorialSelectCardNode : TutorialNode
{
    public CardType cardType;
    public bool useCutout;

    private const float OPENING_SECONDS = 0.3f;

    private bool isLeading;

    public TutorialSelectCardNode() => widgetSpokenOf = match => match.CardDeckView.GetCardDeckItemFor(cardType)!.Rect;

    public override bool LeavesPlayerFree => allowTurnEnding && !isLeading;

    private bool IsPicked => Match.ActiveTool is CardTool && Match.ActiveTool == Match.GetPlayerTool(cardType.GetPlayerTool()!.Value);

    private bool CanInterruptPlayer => Match.ActiveTool is PlaceTroopTool or AttackOrTransferTool && Match.ActiveTool.LeavesRoomForCards
        && !Match.IsSimulating && !Match.Opening.IsRunning && !Match.IsPresentingModal() && !Match.MapInfoMode && Match.CanMakeActions(Player);

    protected override IEnumerator Run()
    {
        if (Player.GetCard(cardType) is not { } card)
            yield break;

        Match.UpdateUserInterface();   // activates the round's usual tool, because only some tools leave the deck open
        yield return Wait.Until(() => IsPlanned(card) || (CanInterruptPlayer && IsReady(card)));
        if (IsPlanned(card))
            yield break;

        isLeading = true;
        Match.HideAllBreakdowns();
        Match.ToolChanged.Invoke();
        Match.CardDeckView.Show(immediate: false);
        Match.CardDeckView.SetForcedCardToUse(cardType);
        CardDeckItem item = Match.CardDeckView.GetCardDeckItemFor(cardType)!;
        if (useCutout)
            Cutout.AnimateCutout(item.Rect, item.Rect.Size);
        yield return Wait.Seconds(OPENING_SECONDS);   // the general must not cover the card, and the deck is still sliding in
        LetGeneralSpeak();
        yield return Wait.While(General.IsVisible);

        while (!IsPicked)
        {
            yield return Wait.Until(() => IsPicked || !IsCovered(item));   // the player may read the card's page first
            Tutorial.SetAsOnlyClickableButton(item, childrenEnabled: true);
            yield return PointAt(item.UseCardButton.SceneObject, HandDirection.RIGHT_HORIZONTAL, until: () => IsPicked || IsCovered(item));
            Tutorial.SetAsOnlyClickableButton(null, childrenEnabled: true);
        }

        Match.CardDeckView.SetForcedCardToUse(CardType.NONE);
    }

    private bool IsReady(Card card) => PlayerUtils.GetCardsReadyToUse(Match.Game, Planned, Player.UserId).Contains(card);

    // The player may use the card by himself before this step explains it.
    private bool IsPlanned(Card card) => Planned.OfType<CardAction>().Any(action => action.GetCard(Match.Game) == card);

    // While a dialog is open or the deck is closed, the lock on the buttons must end. Keys can do that in spite of the lock.
    private bool IsCovered(CardDeckItem item) => Match.IsPresentingModal() || !item.SceneObject.ActiveInHierarchy;
}
