/*
 * Binds a reusable card face to one of a player's cards. Build wires the click once, while
 * Initialize refills the face each time the pool hands over a card, so the click handler reads
 * Card when it runs instead of capturing one.
 */
namespace EmberAndOath.Client;

/// <summary>A player's card: with its level if it can be chosen, otherwise grey.</summary>
public sealed class CardChooserPlayerCardItem : Component, IPoolObject<Card>
{
    public readonly HandCard cardImage = new() { Size = 190 };

    public required CardsChooserViewController Chooser { get; init; }

    public Card Card { get; private set; } = null!;

    public static CardChooserPlayerCardItem Build(CardsChooserViewController chooser, Action<Card> OnCardSelected)
    {
        var item = new CardChooserPlayerCardItem { Chooser = chooser };
        item.cardImage.onClick += () => OnCardSelected(item.Card);
        return item.cardImage.SceneObject.Add(item);
    }

    public void Initialize(Card card)
    {
        Card = card;
        cardImage.Type = card.Type;
        // Grey only shows the refusal; PlayerCardSelected asks CanTake again before it accepts the
        // card.
        cardImage.IsTooDear = !Chooser.CanTake(card);
        cardImage.Tag = cardImage.IsTooDear ? "" : Formats.Number(card.Level);
        cardImage.RoundsToWait = card.Cooldown;
    }
}
