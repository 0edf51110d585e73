/*
 * Checks the fixed data behind each computer persona: its deck at each difficulty, its looks and
 * its name.
 */
namespace EmberAndOath.Rules.Tests;

public class AIPlayerTests
{
    [Fact]
    public void An_easier_opponent_gets_fewer_cards_of_the_same_deck()
    {
        Assert.Equal([CardType.REINFORCEMENTS, CardType.KILL_THE_GENERAL], AIPlayer.KESHIN.GetCardDeck(AIDifficulty.VERY_EASY));
        Assert.Equal(CardType.MEDIC, AIPlayer.KARVEN.GetCardDeck(AIDifficulty.MEDIUM)[^1]);
        foreach (var persona in Enum.GetValues<AIPlayer>())
        {
            var deck = persona.GetCardDeck(AIDifficulty.HARD);
            // The hardest level fills each slot with a different card, and the easy deck is its
            // first five in the same order, so reordering a deck changes the easier ones too.
            Assert.Equal(Card.DECK_SLOTS, deck.Distinct().Count());
            Assert.Equal(deck.Take(5), persona.GetCardDeck(AIDifficulty.EASY));
        }
    }

    [Fact]
    public void Nobody_looks_like_another()
    {
        var personas = Enum.GetValues<AIPlayer>();
        Assert.Equal(personas.Length, personas.Select(persona => (persona.GetAvatar(), persona.GetNameKey())).Distinct().Count());
        // Values outside the enum must throw and name the parameter.
        Assert.Throws<ArgumentOutOfRangeException>("type", () => ((AIPlayer)9).GetSkin());
        Assert.Throws<ArgumentOutOfRangeException>("type", () => AIPlayer.LOTHEN.GetCardDeck((AIDifficulty)4));
    }
}
