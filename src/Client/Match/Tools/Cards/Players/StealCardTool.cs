/*
 * Lets the player choose one card of an enemy, checks the choice against alliances and the level
 * of the card in use, then plans the action.
 */
namespace EmberAndOath.Client;

/// <summary>Plans the card "Obstruction", which keeps an enemy's card out of play for some more rounds.</summary>
public sealed class StealCardTool : ChooserTool
{
    protected override CardsChooserViewController Chooser => gameViewController.cardsChooserViewController;

    protected override LocKey Question => LocKey.SELECT_CARD_TO_DISABLE;

    public void SelectPlayerCard(Player player, Card selectedCard)
    {
        // The first failing test gives the reason, so an alliance is reported before a level that
        // is too low.
        LocKey? refusal = LocalPlayer.HasAllianceWith(player) ? LocKey.PLAYER_HAS_FORCED_ALLIANCE
            : !Card.CanSteal(selectedCard.Type, card!.Level) ? LocKey.NEED_HIGHER_LEVEL_TO_DISABLE_CARD
            : null;
        if (Accept(refusal))
        {
            Plan(() => new StealCardAction(UserId, player.UserId, CardId, selectedCard.Id),
                action =>
                {
                    action.targetPlayerId = player.UserId;
                    action.cardToStealId = selectedCard.Id;
                });
        }
    }

    /// <summary>
    /// An enemy who holds nothing but TRANSFER_TERRITORY cards is left out.
    /// </summary>
    protected override bool IsOffered(Player enemy) => enemy.Cards.Exists(held => held.Type != CardType.TRANSFER_TERRITORY);

    protected override void OnEnable()
    {
        // The level and listener must be in place before the base call opens the chooser.
        Chooser.StealCardLevel = card!.Level;
        Chooser.OnPlayerCardSelected.SetListener(SelectPlayerCard);
        base.OnEnable();
    }
}
