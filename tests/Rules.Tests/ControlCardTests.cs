/*
 * Plays the cards that restrict attacks, change owners or fortify land, and checks the board and
 * the refusals that follow. Each test takes its match from CardPlay.Start, gets cards from Deal
 * and runs them with Play, which first asserts that the move is allowed. WhyRefused gives the
 * logged reason or null for a valid move, so the texts compared here are parts of log messages.
 * Effects that last for a round are ended by calling StartRound directly.
 */
namespace EmberAndOath.Rules.Tests;

public class ControlCardTests
{
    [Fact]
    public void Rebels_take_a_weak_territory_and_with_the_last_one_the_match()
    {
        var (game, anna, ben) = CardPlay.Start();
        // With a single territory on his list, Ben is out as soon as the rebels take it.
        ben.NationsOwnedIds = [5];
        game.Nation(5).Troops = 2;
        game.Nation(5).MilitiaTroops = 4;

        var rebellion = game.Play(new InsurgenceAction(anna.UserId, 5, anna.Deal(CardType.INSURGENCE)));

        Assert.Equal((1, 0), (game.Nation(5).Troops, game.Nation(5).MilitiaTroops));
        Assert.Null(game.Nation(5).Owner);
        // The territory has no owner any more, so the action itself has to remember whom it hit.
        Assert.Same(ben, rebellion.Defender);
        Assert.True(ben.Lost);
    }

    [Fact]
    public void A_blockade_stops_attacks_both_ways_but_no_transfer_and_no_bombs()
    {
        var (game, anna, ben) = CardPlay.Start();
        game.Play(new BlockadeAction(anna.UserId, 4, anna.Deal(CardType.BLOCKADE)));

        // The blockade lies on Anna's own territory 4. Attacks into it and out of it are refused
        // by separate checks with separate messages.
        Assert.Contains("cannot attack toNation from ground", game.WhyRefused(new AttackOrTransferAction(game, ben.UserId, 5, 4, 1)));
        Assert.Contains("cannot use fromNation to attack", game.WhyRefused(new AttackOrTransferAction(game, anna.UserId, 4, 5, 1)));
        // Territory 3 is Anna's as well, which makes this move a transfer.
        Assert.Null(game.WhyRefused(new AttackOrTransferAction(game, anna.UserId, 4, 3, 1)));
        Assert.Null(game.WhyRefused(new AirRaidAction(game, ben.UserId, 4, ben.Deal(CardType.AIR_RAID))));
    }

    [Fact]
    public void A_forced_alliance_binds_both_sides_until_the_next_round()
    {
        var (game, anna, ben) = CardPlay.Start();
        game.Play(new ForcedAllianceAction(anna.UserId, ben.UserId, anna.Deal(CardType.FORCED_ALIANCE)));

        Assert.Contains("cannot attack", game.WhyRefused(new AttackOrTransferAction(game, ben.UserId, 5, 4, 1)));
        Assert.Contains("cannot attack", game.WhyRefused(new AttackOrTransferAction(game, anna.UserId, 4, 5, 1)));
        // The alliance covers cards aimed at the ally, not only attacks on the ground.
        Assert.Contains("cannot attack", game.WhyRefused(new SabotageAction(anna.UserId, ben.UserId, anna.Deal(CardType.SABOTAGE))));

        game.StartRound();
        Assert.Null(game.WhyRefused(new AttackOrTransferAction(game, ben.UserId, 5, 4, 1)));
    }

    [Fact]
    public void Sabotage_works_once_a_round()
    {
        var (game, anna, ben) = CardPlay.Start();
        // The second card is unused, so its refusal is due to Ben's state and not to a card that
        // was already played. Level 2 sets that state to 0.3.
        int first = anna.Deal(CardType.SABOTAGE, 2), second = anna.Deal(CardType.SABOTAGE);
        game.Play(new SabotageAction(anna.UserId, ben.UserId, first));
        Assert.Equal(0.3f, ben.Sabotaged);
        Assert.Contains("already sabotaged", game.WhyRefused(new SabotageAction(anna.UserId, ben.UserId, second)));
        game.StartRound();
        Assert.Null(game.WhyRefused(new SabotageAction(anna.UserId, ben.UserId, second)));
    }

    [Fact]
    public void A_stolen_card_rests_two_rounds_longer_if_the_thief_is_good_enough()
    {
        var (game, anna, ben) = CardPlay.Start();
        int bunker = ben.Deal(CardType.BUNKER);
        // A BUNKER is out of reach at level 2 and can be stolen at level 3, as the next play
        // shows.
        Assert.Contains("current level", game.WhyRefused(
            new StealCardAction(anna.UserId, ben.UserId, anna.Deal(CardType.STEAL_CARD, 2), bunker)));

        var theft = game.Play(new StealCardAction(anna.UserId, ben.UserId, anna.Deal(CardType.STEAL_CARD, 3), bunker));

        // Deal sets the cooldown to 0, so the 2 rounds on the bunker card come from the theft. The
        // thief's own card rests for 4.
        Assert.Equal((2, 4), (game.GetCardWithId(bunker)!.Cooldown, theft.GetCard(game)!.Cooldown));
        Assert.Contains("player cannot use card", game.WhyRefused(new BunkerAction(game, ben.UserId, 5, bunker)));
    }

    [Theory]
    [InlineData(2, 2, 2)]
    [InlineData(3, 3, 3)]
    public void A_bunker_and_its_card_depend_on_the_level(int level, int health, int cooldown)
    {
        var (game, anna, _) = CardPlay.Start();
        var action = game.Play(new BunkerAction(game, anna.UserId, 2, anna.Deal(CardType.BUNKER, level)));
        Assert.Equal((health, cooldown), (game.Nation(2).Bunker!.health, action.GetCard(game)!.Cooldown));
        // A fresh card rules out the cooldown as the reason: the territory can hold only one
        // bunker.
        Assert.Contains("already has bunker", game.WhyRefused(new BunkerAction(game, anna.UserId, 2, anna.Deal(CardType.BUNKER))));
    }
}
