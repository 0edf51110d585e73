/*
 * Answers requests that change a user's decks and cards. Upgrade and two of the debug requests get
 * the card through FindGrowing, which refuses a card that isn't owned or has reached its highest
 * level. The debug requests are for admins and cost nothing.
 */
namespace EmberAndOath.Server;

/// <summary>A player's decks, and the upgrades of their cards.</summary>
public sealed class Decks : Area
{
    [Handles("/api/deck/changeDeck")]
    private void Change(User user, int selectedDeck, List<List<CardType>> decks, List<string> deckNames)
    {
        // An empty list of decks is refused too, since no index fits it.
        Require(selectedDeck >= 0 && selectedDeck < decks.Count);
        // Empty slots, given as NONE, count towards the size of a deck.
        Require(decks.TrueForAll(deck => deck.Count <= Card.DECK_SLOTS
            && deck.TrueForAll(card => card == CardType.NONE || user.Cards.ContainsKey(card))));
        DeckInfo kept = user.info.newDeckInfo;
        kept.selectedDeck = selectedDeck;
        kept.deckNames = deckNames;
        kept.modificationTime = Now;
        // Empty slots are dropped, so the cards behind them move up: A, NONE, B is kept as A, B.
        kept.decks = decks.ConvertAll(deck => deck.FindAll(card => card != CardType.NONE));
    }

    [Handles("/api/deck/upgradeCard")]
    private void Upgrade(User user, CardType cardType)
    {
        (CardInfo card, CardStat stat) = FindGrowing(user, cardType);
        // The tables start with the step from level 1 to 2, so a card of level 3 uses index 2. The
        // level picks both prices and must rise last.
        Require(card.quantity >= stat.upgradeCards[card.level - 1], Result.INSUFFICIENT_CARDS);
        user.Pay(coins: stat.upgradeSoftCosts[card.level - 1]);
        card.quantity -= stat.upgradeCards[card.level - 1];
        card.level++;
    }

    [Handles("/api/deck/debugGetCard")]
    private static void DebugGet(User user, CardType cardType)
    {
        Require(user.Account.admin);
        // A card the user already has is replaced by a new one and loses its level and quantity.
        user.Cards[cardType] = new();
    }

    [Handles("/api/deck/debugUpgradeCard")]
    private void DebugUpgrade(User user, CardType cardType)
    {
        Require(user.Account.admin);
        FindGrowing(user, cardType).Card.level++;
    }

    [Handles("/api/deck/debugFillCard")]
    private void DebugFill(User user, CardType cardType)
    {
        Require(user.Account.admin);
        (CardInfo card, CardStat stat) = FindGrowing(user, cardType);
        // Sets exactly what the next upgrade takes, even when the user had more.
        card.quantity = stat.upgradeCards[card.level - 1];
    }

    private (CardInfo Card, CardStat Stat) FindGrowing(User user, CardType cardType)
    {
        Require(user.Cards.TryGetValue(cardType, out CardInfo? card));
        Require(card.level < GameData.Get(cardType).MaxLevel, Result.CARD_ALREADY_MAXED);
        return (card, GameData.Get(cardType));
    }
}
