using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Leads the player to one card of his hand, as soon as he can afford it. Until then he plays on by himself.</summary>
public sealed class TutorialSelectCardNode : TutorialNode
{
    public CardType cardType;
    public bool useCutout;

    private const float OPENING_SECONDS = 0.3f;

    private bool isLeading;

    public TutorialSelectCardNode() => widgetSpokenOf = match => match.CardDeckView.GetCardDeckItemFor(cardType)!.Rect;

    public override bool LeavesPlayerFree => allowTurnEnding && !isLeading;

    private bool IsPicked => Match.ActiveTool is CardTool && Match.ActiveTool == Match.GetPlayerTool(cardType.GetPlayerTool()!.Value);

    private bool IsPlayerAtEase => Match.ActiveTool is PlaceTroopTool or AttackOrTransferTool && Match.ActiveTool.LeavesRoomForCards
        && !Match.IsSimulating && !Match.RoundStartAnimating && !Match.IsPresentingModal() && Match.CanMakeActions(Player);

    protected override IEnumerator Run()
    {
        if (Player.GetCard(cardType) is not { } card)
            yield break;

        Match.UpdateUserInterface();   // the hand lies open only beside the tool of the round
        yield return Wait.Until(() => WasFound(card) || (IsPlayerAtEase && IsReady(card)));
        if (WasFound(card))
            yield break;

        isLeading = true;
        Match.HideAllBreakdowns();
        Match.ToolChanged.Invoke();
        Match.CardDeckView.Show(immediate: false);
        Match.CardDeckView.SetForcedCardToUse(cardType);
        CardDeckItem item = Match.CardDeckView.GetCardDeckItemFor(cardType)!;
        if (useCutout)
            Cutout.AnimateCutout(item.Rect, item.Rect.Size);
        yield return Wait.Seconds(OPENING_SECONDS);   // the hand is still sliding in, and he speaks of what is in it
        LetGeneralSpeak();
        yield return Wait.While(General.IsVisible);

        Tutorial.SetAsOnlyClickableButton(item.UseCardButton, childrenEnabled: false);
        yield return PointAt(item.UseCardButton.SceneObject, HandDirection.RIGHT_HORIZONTAL, until: () => IsPicked || IsCovered(item));
        Tutorial.SetAsOnlyClickableButton(null, childrenEnabled: true);
        Match.CardDeckView.SetForcedCardToUse(CardType.NONE);
    }

    private bool IsReady(Card card) => PlayerUtils.GetCardsReadyToUse(Match.Game, Planned, Player.UserId).Contains(card);

    // He has played it before anybody showed it to him.
    private bool WasFound(Card card) => Planned.OfType<CardAction>().Any(action => action.GetCard(Match.Game) == card);

    // Keys get past the lock, and what they open must not stay locked.
    private bool IsCovered(CardDeckItem item) => Match.IsPresentingModal() || !item.SceneObject.ActiveInHierarchy;
}
