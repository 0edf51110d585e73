/*
 * Shows one of three faces in a deck slot, chosen by the type of the record given to Initialize.
 * Build creates the faces, wires their clicks and tips and puts them into one box; after that
 * Initialize only switches and refills them. Card clicks pass through CardDeckItem to the deck,
 * while the rockets call the game view controller directly.
 */
namespace EmberAndOath.Client;

/// <summary>One slot of the hexagonal deck: a card, the transfer of a territory to a teammate, or the rockets that are ready to fire.</summary>
public sealed class ActionItem : Component, IPoolObject<ActionItem.Action>
{
    public readonly HandCard transferItem = BuildFace(CardType.TRANSFER_TERRITORY), fireRocketItem = BuildFace(CardType.ROCKETS);

    public required CardDeckItem CardDeckItem { get; init; }

    public static ActionItem Build(HexCardDeckView deck, Place place, float hintRise)
    {
        var item = new ActionItem
        {
            CardDeckItem = new CardDeckItem(deck.gameViewController, deck) { HintRise = hintRise, Place = Place.Fill() },
        };
        item.fireRocketItem.IsPicked = true;
        item.fireRocketItem.onClick += deck.gameViewController.ButtonClick_RocketAttack;
        item.transferItem.onClick += deck.ButtonClick_TransferTerritory;
        // A function rather than a card, because the slot's card changes; the tip asks for it when
        // the balloon is due.
        deck.tip.Explain(item.CardDeckItem.cardView, () => item.CardDeckItem.Card);
        deck.tip.Explain(item.transferItem);
        deck.tip.Explain(item.fireRocketItem);
        _ = new Box { Place = place, Behaviours = [item], Children = [item.CardDeckItem, item.transferItem, item.fireRocketItem] };
        return item;
    }

    public void Initialize(Action action)
    {
        CardDeckItem.Active = action is CardAction;
        // Other kinds of action give null here, which empties the card slot, so the deck's lookups
        // can't find a card it held before.
        CardDeckItem.Initialize((action as CardAction)?.card);
        transferItem.Active = action is TransferAction;
        // The 1 only marks the transfer as used for this round; anything else resets the face to
        // 0.
        transferItem.RoundsToWait = action is TransferAction { cooldown: true } ? 1 : 0;
        fireRocketItem.Active = action is FireRocketAction;
        if (action is FireRocketAction launchers)
            fireRocketItem.Tag = Formats.Number(launchers.rockets);
    }

    private static HandCard BuildFace(CardType picture) => new() { Type = picture, Size = HexDeckLayout.CARD, Place = Place.At(Spot.CENTRE) };

    public abstract record Action;

    public sealed record CardAction(Card? card) : Action;

    /// <param name="cooldown">Whether the player has already planned a transfer for this round.</param>
    public sealed record TransferAction(bool cooldown) : Action;

    public sealed record FireRocketAction(int rockets) : Action;
}
