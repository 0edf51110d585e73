/*
 * Holds a player's decks, their names and the cards collected, with a level and a quantity by card
 * type.
 */
namespace EmberAndOath.Server;

public sealed class DeckInfo
{
    public int selectedDeck;
    public List<List<CardType>> decks = [];
    public Dictionary<CardType, CardInfo> cards = [];
    public List<string> deckNames = [];
    public long modificationTime;
}

public sealed class CardInfo
{
    /// <summary>
    /// Levels start at 1, so the price of leaving level n is element n - 1 of the arrays in
    /// CardStat.
    /// </summary>
    public int level = 1, quantity = 1;
}
