namespace EmberAndOath.Client;

/// <summary>What every editor of a deck does alike, whichever deck it reads and writes.</summary>
public sealed class DeckEditing(Func<List<CardType>> read, Action<List<CardType>> write)
{
    private const float FULL_SECONDS = 2, FULL_WIDTH = 1500;

    /// <summary>The deck as it is shown: its cards, then its empty slots.</summary>
    public static List<CardType> Pad(List<CardType> deck) => [.. deck, .. Enumerable.Repeat(CardType.NONE, Card.DECK_SLOTS - deck.Count)];

    /// <summary>Every card that could join a deck.</summary>
    public static List<CardType> GetCardsOutside(List<CardType> deck) =>
        [.. Enum.GetValues<CardType>().Except(DeckUtils.UNSUPPORTED_CARDS).Except(deck)];

    /// <param name="addButton">Where to say that the deck is full.</param>
    /// <returns>False if the deck stays as it was.</returns>
    public bool Add(CardType card, Widget addButton, TooltipSide side)
    {
        List<CardType> deck = read();
        if (deck.Contains(card))
            return false;

        if (deck.Count >= Card.DECK_SLOTS)
        {
            UIBalloonHelpViewController.Instance.ShowHint(Localization.Say(LocKey.CARD_DECK_FULL), addButton, side, FULL_SECONDS, FULL_WIDTH);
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
