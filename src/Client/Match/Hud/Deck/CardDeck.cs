/*
 * Takes a card from the tap to the plan. UseCard checks whether the player may act, then a forced
 * card, then the reasons in WhyNot; a card that passes is either played at once or handed to a
 * tool that asks for more. Derived decks supply the slots and draw cards and energy, while this
 * class remembers whose cards are shown and whether the gauge is held back. UpdateEnergyAndCards
 * sets that player, so it has to come before the methods that look him up.
 */
namespace EmberAndOath.Client;

/// <summary>What the decks of both layouts share: they check whether a card can be played, and start it.</summary>
public abstract class CardDeck : Component, ICardDeckView
{
    public required GameViewController gameViewController;

    /// <summary>Whose cards are shown; 0 for nobody's.</summary>
    protected long userId;

    /// <summary>
    /// NONE means no restriction; otherwise UseCard silently ignores cards of other types.
    /// </summary>
    private CardType forcedCardToUse;

    /// <summary>Whether the gauge still shows the energy without the round's income, which flies there later.</summary>
    protected bool IsAwaitingIncome { get; private set; }

    protected Game Game => gameViewController.Game;

    protected Player? Player => Game?.GetPlayerWithId(userId);

    protected List<PlayerAction> Planned => gameViewController.GetTurnActionsForPlayer(userId);

    /// <summary>All slots in their order, including unused ones, which are hidden.</summary>
    protected abstract IEnumerable<CardDeckItem> Slots { get; }

    public abstract void Show(bool immediate);

    public abstract void Hide(bool immediate);

    public abstract RectTransform GetEnergyLabelContainer();

    public abstract CardDeckItem GetCardDeckItem(int index);

    public CardDeckItem? GetCardDeckItemFor(CardType cardType) => Slots.FirstOrDefault(slot => slot.Card?.Type == cardType);

    public void SetForcedCardToUse(CardType cardType) => forcedCardToUse = cardType;

    public void UseCard(Card card)
    {
        if (card.Type == CardType.NONE || Player is not { } player || !gameViewController.CanMakeActions(player))
            return;
        if (forcedCardToUse != CardType.NONE && forcedCardToUse != card.Type)
            return;

        // Cleared before the checks, so the restriction ends with the first attempt, even if the
        // forced card is then refused for lack of energy.
        forcedCardToUse = CardType.NONE;
        if (WhyNot(card, player) is { } reason)
        {
            FindSlot(card)?.ShowHint(Localization.Say(reason));
            SoundController.Instance.PlayClip(SFX.ERROR);
        }
        else if (CreateActionWithoutTool(card) is { } action)
        {
            // This card needs no target, so a tool still active for another card is dropped before
            // the action enters the plan.
            gameViewController.Tools.Activate(null);
            gameViewController.PlayAction(action);
        }
        else if (card.Type.GetPlayerTool() is { } tool)
        {
            gameViewController.UseTool(tool, card);
        }
    }

    public void ViewCard(Card card)
    {
        if (card.Type != CardType.NONE && !gameViewController.IsPresentingModal())
            Screens.Get<InGameCardInfoViewController>().Show(card, gameViewController);
    }

    public void CancelCardUsage(Card card) => gameViewController.CancelCardUsage();

    public void ShowCancelCardButton(Card card) => FindSlot(card)?.ShowCancelCardButton();

    public void HideCancelCardButton(Card card) => FindSlot(card)?.HideCancelCardButton();

    public void ButtonClick_TransferTerritory()
    {
        if (Player is { } player && gameViewController.CanMakeActions(player) && PlayerUtils.HasTransferAvailable(Planned))
            gameViewController.UseTool(PlayerTools.TRANSFER_TERRITORY_TOOL, card: null);
    }

    /// <summary>
    /// Null only clears the owner: slots and gauge stay as they were last drawn.
    /// </summary>
    public void UpdateEnergyAndCards(Player? player)
    {
        userId = player?.UserId ?? 0;
        if (player is null)
            return;

        ShowSlots(player);
        // While income is awaited the cards are redrawn but the gauge keeps the amount from
        // SetEnergy.
        if (!IsAwaitingIncome)
            UpdateEnergy();
    }

    public void UpdateEnergy()
    {
        IsAwaitingIncome = false;
        if (Player is not null)
            ShowEnergy(PlayerUtils.GetEnergy(Game, Planned, userId));
    }

    /// <summary>
    /// Holds the gauge at this amount until UpdateEnergy runs and shows the energy worked out from
    /// the plan.
    /// </summary>
    public void SetEnergy(int energy)
    {
        IsAwaitingIncome = true;
        ShowEnergy(energy);
    }

    public virtual void PulseEnergy() => UpdateEnergy();

    protected abstract void ShowSlots(Player player);

    protected abstract void ShowEnergy(int energy);

    /// <summary>
    /// Compares ids, so two cards of the same type are told apart, unlike in GetCardDeckItemFor,
    /// which takes the first of the type.
    /// </summary>
    private CardDeckItem? FindSlot(Card card) => Slots.FirstOrDefault(slot => slot.Card?.Id == card.Id);

    /// <summary>
    /// Gives the first reason that applies, or null if the card can be played. The order decides
    /// the hint: a card that is both resting and too dear reports its cooldown. A reached use limit
    /// shares the cooldown's text.
    /// </summary>
    private LocKey? WhyNot(Card card, Player player) =>
        card.Type.IsPassive() ? LocKey.CARD_ERROR_PASSIVE
        : CardUtils.GetCooldown(Game, Planned, card.Id) > 0 ? LocKey.DECK_CARD_IN_COOLDOWN
        : !PlanCheck.CanPay(Game, Planned, userId, card.Type) ? LocKey.CARD_ERROR_NO_ENERGY
        : player.HasReachedCardUseLimit(card.Type) ? LocKey.DECK_CARD_IN_COOLDOWN
        : card.Type == CardType.ATTACK_BONUS && player.PreviousLostTerritoriesByConquest == 0 ? LocKey.ATTACK_BONUS_NO_LOST_TERRITORIES
        : null;

    /// <summary>
    /// Null sends UseCard on to the card's tool. A type listed here is played at once and its tool
    /// is not asked for.
    /// </summary>
    private PlayerAction? CreateActionWithoutTool(Card card) => card.Type switch
    {
        CardType.DEFENSE_BONUS => new MilitiaSupportAction(userId, card.Id),
        CardType.WAR_PRODUCTION => new WarProductionAction(userId, card.Id),
        CardType.POWERPLANT => new PowerplantAction(userId, card.Id),
        CardType.BLITZKRIEG => new BlitzkriegAction(userId, card.Id),
        _ => null,
    };
}
