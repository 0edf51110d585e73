/*
 * Saves the player's decks and upgrades cards through JSON posts whose replies carry nothing but a
 * result. Each method passes its callback straight to the Post overload that wraps it in an
 * Answer, so new card counts or levels have to come from elsewhere.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum DeckServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    INSUFFICIENT_SOFT_CURRENCY = 2,
    INSUFFICIENT_CARDS = 3,
    CARD_ALREADY_MAXED = 4,
    /// <summary>
    /// An upgrade may have gone through all the same, since this only says that no usable answer
    /// came back.
    /// </summary>
    CONNECTION_FAILED = 5,
    UNKNOWN_ERROR = 6,
}

/// <summary>The player's decks and cards.</summary>
public static class DeckService
{
    /// <summary>
    /// Sends all given decks and names along with the selected index, not just a difference. The
    /// callback may be left out, as Post accepts null.
    /// </summary>
    public static void ChangeDeck(
        int selectedDeck, IEnumerable<IEnumerable<CardType>> decks, IEnumerable<string> deckNames,
        Action<DeckServiceResult>? callback = null) =>
        Post("/api/deck/changeDeck", new { selectedDeck, decks, deckNames }, callback);

    public static void UpgradeCard(CardType cardType, Action<DeckServiceResult> callback) =>
        Post("/api/deck/upgradeCard", new AboutCard(cardType), callback);

    public static void DebugGetCard(CardType cardType, Action<DeckServiceResult> callback) =>
        Post("/api/deck/debugGetCard", new { cardType }, callback);

    public static void DebugUpgradeCard(CardType cardType, Action<DeckServiceResult> callback) =>
        Post("/api/deck/debugUpgradeCard", new { cardType }, callback);

    public static void DebugFillCard(CardType cardType, Action<DeckServiceResult> callback) =>
        Post("/api/deck/debugFillCard", new { cardType }, callback);

    public static LocKey GetLocKey(this DeckServiceResult result) => ResultTexts.Of(result);
}
