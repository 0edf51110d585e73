namespace EmberAndOath.Client;

/// <summary>The player's cards, and the decks as the server keeps them.</summary>
public sealed class DeckInfo : IClearable
{
    public Dictionary<CardType, CardInfo> cards = [];
    public List<List<CardType>> decks = [];
    public List<string> deckNames = [];
    public int selectedDeck;
    public long modificationTime;

    public void Clear()
    {
        decks.Clear();
        cards.Clear();
        deckNames.Clear();
    }

    /// <summary>Cards that the player hasn't looked at yet.</summary>
    public int GetNewCardCount() => cards.Keys.Count(card => PersistentData.GetBool(Variables.NEW_CARD + card, false));
}
