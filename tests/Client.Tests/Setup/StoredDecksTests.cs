/*
 * Checks how DeckUtils keeps five battle decks, the practice deck and the time of the last change.
 * The tests go through its static methods and read the result back from the same place. Two things
 * are swapped or repeated to make that telling: PersistentData is initialised again to read the
 * decks from storage, and WallClock gets a fixed time.
 */
namespace EmberAndOath.Client.Tests;

public sealed class StoredDecksTests : ClientTest
{
    /// <summary>
    /// Except also drops repeated values, so these are eight different cards, enough to fill one
    /// deck exactly.
    /// </summary>
    private static readonly List<CardType> EIGHT = [.. Enum.GetValues<CardType>().Except(DeckUtils.UNSUPPORTED_CARDS).Take(8)];

    [Fact]
    public void A_new_player_has_five_empty_decks_with_numbers_for_names()
    {
        Assert.Equal(0, DeckUtils.GetSelectedDeck());
        Assert.Empty(DeckUtils.GetBattleDeckCards());
        Assert.Equal(["1", "2", "3", "4", "5"], DeckUtils.GetBattleDeckNames());
        Assert.Equal(Card.DECK_SLOTS, DeckUtils.GetOfflineDeck().Distinct().Count());
        Assert.Equal(0, DeckUtils.GetModificationTime());
    }

    [Fact]
    public void A_deck_takes_eight_different_cards()
    {
        DeckUtils.SetSelectedDeck(2);
        Assert.All(EIGHT, card => Assert.True(DeckUtils.TryAddCardToDeck(card)));
        Assert.False(DeckUtils.TryAddCardToDeck(Enum.GetValues<CardType>()[^1]));
        PersistentData.Initialize();
        Assert.Equal(EIGHT, DeckUtils.GetBattleDeckCards());

        DeckUtils.SetBattleDeckCards([EIGHT[0]]);
        // Seven slots are free here, so the refusal is due to the card being in the deck already.
        Assert.False(DeckUtils.TryAddCardToDeck(EIGHT[0]));
        Assert.Equal([EIGHT[0], .. Enumerable.Repeat(CardType.NONE, 7)], DeckUtils.GetAllBattleDecksCards()[2]);
    }

    [Fact]
    public void Cards_and_selection_date_the_decks_and_names_do_not()
    {
        WallClock.Source = () => 1000;
        DeckUtils.SetBattleDeckCards(EIGHT);
        WallClock.Source = () => 2000;
        DeckUtils.SetBattleDeckName(0, "Vanguard");
        DeckUtils.SetOfflineDeck([EIGHT[1]]);
        // The name and the practice deck were set at 2000, so the time stays at 1000 until another
        // deck is selected.
        Assert.Equal(1000, DeckUtils.GetModificationTime());
        Assert.Equal("Vanguard", DeckUtils.GetBattleDeckName(0));
        DeckUtils.SetSelectedDeck(1);
        Assert.Equal(2000, DeckUtils.GetModificationTime());
    }

    [Fact]
    public void Practice_begins_with_the_battle_deck_and_then_goes_its_own_way()
    {
        DeckUtils.SetBattleDeckCards(EIGHT);
        Assert.Equal(EIGHT, DeckUtils.GetOfflineDeck());
        // Emptying the battle deck must leave practice alone, which shows that it holds its own
        // copy.
        DeckUtils.SetBattleDeckCards([]);
        Assert.Equal(EIGHT, DeckUtils.GetOfflineDeck());

        // A card that only a newer version knows is skipped, but the deck doesn't count as empty.
        DeckUtils.SetOfflineDeck([CardType.UNSUPPORTED]);
        DeckUtils.SetBattleDeckCards(EIGHT);
        Assert.Empty(DeckUtils.GetOfflineDeck());
    }
}
