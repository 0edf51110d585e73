/*
 * Checks the card tables: the mapping between cards and actions in both directions, cooldowns by
 * type and level, and the level a thief needs.
 */
namespace EmberAndOath.Rules.Tests;

public class CardCatalogTests
{
    [Fact]
    public void Every_card_is_played_by_its_own_action()
    {
        // Going to the action and back fails if two cards share one action.
        foreach (CardType card in Enum.GetValues<CardType>().Where(card => card.IsSelectable() && !card.IsPassive()))
            Assert.Equal(card, card.GetActionType().GetCardType());
        // The two directions differ at the edges: an action without a card gives NONE, while
        // FLAK_TOWER throws.
        Assert.Equal(CardType.NONE, PlayerActionType.GIFT_NATION_ACTION.GetCardType());
        Assert.Throws<ArgumentOutOfRangeException>(() => CardType.FLAK_TOWER.GetActionType());
        Assert.Throws<ArgumentOutOfRangeException>(() => ((PlayerActionType)41).GetOrder());
    }

    [Fact]
    public void Only_three_kinds_of_card_need_time_before_or_after()
    {
        Assert.Equal(2, new Card(1, CardType.STEAL_CARD, 1).Cooldown);
        Assert.Equal(2, new Card(1, CardType.POWERPLANT, 1).Cooldown);
        Assert.Equal(0, new Card(1, CardType.BUNKER, 1).Cooldown);
        // The wait after a play at level 2; the new cards above show the wait before the first
        // one.
        Assert.Equal([4, 10, 2, 3], new[] { CardType.STEAL_CARD, CardType.POWERPLANT, CardType.BUNKER, CardType.MEDIC }
            .Select(card => card.GetCooldown(2)));
    }

    /// <summary>
    /// The pairs sit on both sides of a limit: ROCKETS need level 7, TRANSFER_TERRITORY level 8.
    /// </summary>
    [Theory]
    [InlineData(CardType.AIR_RAID, 1, true)]
    [InlineData(CardType.ROCKETS, 6, false)]
    [InlineData(CardType.ROCKETS, 7, true)]
    [InlineData(CardType.TRANSFER_TERRITORY, 7, false)]
    [InlineData(CardType.TRANSFER_TERRITORY, 8, true)]
    public void Better_thieves_reach_better_cards(CardType card, int level, bool reached) =>
        Assert.Equal(reached, Card.CanSteal(card, level));
}
