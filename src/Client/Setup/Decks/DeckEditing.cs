namespace EmberAndOath.Client;

/// <summary>Adds cards to a deck and removes them, for both editors of decks.</summary>
public sealed class DeckEditing(Func<List<CardType>> read, Action<List<CardType>> write)
{
    /// <summary>Fills the empty slots of a deck with NONE.</summary>
    public static List<CardType> Pad(List<CardType> deck) => [.. deck, .. Enumerable.Repeat(CardType.NONE, Card.DECK_SLOTS - deck.Count)];

    /// <summary>All supported cards that aren't in the deck.</summary>
    public static List<CardType> GetCardsOutside(List<CardType> deck) =>
        [.. Enum.GetValues<CardType>().Except(DeckUtils.UNSUPPORTED_CARDS).Except(deck)];

    /// <param name="addButton">The widget beside which a balloon appears if the deck is full.</param>
    /// <returns>False if the card wasn't added.</returns>
    public bool Add(CardType card, Widget addButton, TooltipSide side)
    {
        List<CardType> deck = read();
        if (deck.Contains(card))
            return false;

        if (deck.Count >= Card.DECK_SLOTS)
        {
            LockHint.Show(LocKey.CARD_DECK_FULL, addButton, side);
            return false;
        }

        write([.. deck, card]);
        SoundController.Instance.PlayClip(SFX.CARD_DECK_ADD);
        return true;
    }

    public void Remove(CardType card)
    {
        write(read().FindAll(other => other != card));
        SoundController.Instance.PlayClip(SFX.CARD_DECK_REMOVE);
    }
}
