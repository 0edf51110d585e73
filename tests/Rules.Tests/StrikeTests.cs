/*
 * Checks the cards and weapons that strike a nation without an attack on the ground, and what
 * stops them. The tests play each action at once on a small match, where nation 4 belongs to Anna
 * and nation 5 to Ben and each starts with 3 troops. Where chance decides, the test sets the
 * random number of the action itself.
 */
namespace EmberAndOath.Rules.Tests;

public class StrikeTests
{
    /// <summary>
    /// The tower stops the raid below 0.5, and exactly 0.5 gets through. It rests only if it has
    /// fired.
    /// </summary>
    [Theory]
    [InlineData(0.49f, FailReason.FLAK_TOWER, 3, 3)]
    [InlineData(0.5f, FailReason.NONE, 0, 1)]
    public void A_ready_flak_tower_may_stop_an_air_raid_and_then_rests(float random, FailReason result, int cooldown, int troopsLeft)
    {
        var (game, anna, ben) = CardPlay.Start();
        Card tower = game.GetCardWithId(ben.Deal(CardType.FLAK_TOWER))!;
        game.Nation(5).Rockets = new Rockets { ammo = 2, level = 1 };
        var raid = new AirRaidAction(game, anna.UserId, 5, anna.Deal(CardType.AIR_RAID, 2)) { random = random };

        game.Play(raid);

        Assert.Equal((result, cooldown, troopsLeft), (raid.FailReason, tower.Cooldown, game.Nation(5).Troops));
        Assert.Equal(result == FailReason.NONE, game.Nation(5).Rockets == null);
        // The raid is paid for and its card rests in both cases, whether it hits or not.
        Assert.Equal((80, 3), (anna.Energy, raid.GetCard(game)!.Cooldown));
    }

    [Fact]
    public void A_bunker_stops_bombs_rockets_and_kamikaze_but_neither_gas_nor_a_nuclear_strike()
    {
        var (game, anna, _) = CardPlay.Start();
        Nation target = game.Nation(5);
        target.Bunker = new Bunker { health = 2, level = 1 };
        game.Nation(1).Rockets = new Rockets { ammo = 1, level = 1 };

        Assert.Equal(FailReason.BUNKER, game.Play(new AirRaidAction(game, anna.UserId, 5, anna.Deal(CardType.AIR_RAID))).FailReason);
        Assert.True(game.Play(new KamikazeAction(game, anna.UserId, 4, 5, anna.Deal(CardType.KAMIKAZE))).Failed);
        Assert.True(game.Play(new RocketAttackAction(game, anna.UserId, 1, 5)).Failed);
        // Nothing has changed: the bunker keeps its health, and the failed kamikaze costs nation 4
        // no troops.
        Assert.Equal((3, 3, 2), (target.Troops, game.Nation(4).Troops, target.Bunker.health));
        // The stopped rocket was the last one, and it is used up all the same.
        Assert.Null(game.Nation(1).Rockets);

        // The raid and the kamikaze have been paid for, so the energy is filled up for the two
        // cards that follow.
        anna.Energy = 100;
        game.Play(new ChemicalWarfareAction(anna.UserId, 5, anna.Deal(CardType.CHEMICAL_WARFARE)));
        Assert.Equal(2, target.Troops);
        game.Play(new NuclearAction(game, anna.UserId, 5, anna.Deal(CardType.NUCLEAR_BOMB)));
        Assert.Equal(0, target.Troops);
    }

    [Fact]
    public void A_nuclear_strike_also_hits_the_neighbours_even_the_bombers_own()
    {
        var (game, anna, _) = CardPlay.Start();
        game.Nation(5).Troops = 5;
        game.Nation(5).ArtilleryAmmo = 9;

        var strike = game.Play(new NuclearAction(game, anna.UserId, 5, anna.Deal(CardType.NUCLEAR_BOMB, 2)));

        // The target falls from 5 to 1, its neighbours 4 and 6 lose 1 each, and nation 7, two
        // steps away, loses nothing.
        Assert.Equal([2, 1, 2, 3], new[] { 4, 5, 6, 7 }.Select(id => game.Nation(id).Troops));
        Assert.Equal(2, strike.IndirectOutcomes.Count);
        Assert.Equal(0, game.Nation(5).ArtilleryAmmo);
    }

    /// <summary>
    /// Level 1 kills half, rounded down: 4 of 9. Half of a single defender would be none, so the
    /// minimum of one applies.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(1, 9, 5)]
    [InlineData(6, 9, 3)]
    public void Gas_kills_a_share_of_the_defenders_and_at_least_one(int level, int defenders, int left)
    {
        var (game, anna, _) = CardPlay.Start();
        game.Nation(5).Troops = defenders;
        game.Play(new ChemicalWarfareAction(anna.UserId, 5, anna.Deal(CardType.CHEMICAL_WARFARE, level)));
        Assert.Equal(left, game.Nation(5).Troops);
    }

    [Fact]
    public void Without_its_general_a_territory_neither_attacks_nor_transfers_nor_fires()
    {
        var (game, anna, ben) = CardPlay.Start();
        game.Nation(5).ArtilleryAmmo = 6;
        game.Nation(5).Rockets = new Rockets { ammo = 2, level = 1 };

        game.Play(new KillTheGeneralAction(anna.UserId, 5, anna.Deal(CardType.KILL_THE_GENERAL)));

        Assert.Equal(2, game.Nation(5).Troops);
        Assert.Contains("cannot use fromNation to attack", game.WhyRefused(new AttackOrTransferAction(game, ben.UserId, 5, 4, 1)));
        Assert.Contains("cannot use fromNation to transer", game.WhyRefused(new AttackOrTransferAction(game, ben.UserId, 5, 6, 1)));
        Assert.Contains("general killed", game.WhyRefused(new ArtilleryAttackAction(game, ben.UserId, 5)));
        Assert.Contains("general killed", game.WhyRefused(new RocketAttackAction(game, ben.UserId, 5, 4)));

        // The loss of the general lasts until the next round starts, and then the same attack is
        // allowed.
        game.StartRound();
        Assert.Null(game.WhyRefused(new AttackOrTransferAction(game, ben.UserId, 5, 4, 1)));
    }

    [Fact]
    public void Artillery_fires_at_the_best_defended_neighbours_and_wastes_shots_on_bunkers()
    {
        var (game, anna, _) = CardPlay.Start();
        Nation gun = game.Nation(4);
        // Replaces the neighbours from the ring, so that the gun has four targets to choose from.
        gun.ConnectingNations = game.Map.GetNations([5, 6, 7, 8]);
        game.Nation(5).Troops = 3;
        game.Nation(6).Troops = 5;
        game.Nation(7).Troops = 0;
        game.Nation(8).Troops = 5;
        game.Nation(8).Bunker = new Bunker { health = 2, level = 1 };
        game.Play(new ArtilleryAction(game, anna.UserId, 4, anna.Deal(CardType.ARTILLERY, 3)));
        // Set after the card is played, so that the test and not the card decides how much
        // ammunition is left.
        gun.ArtilleryAmmo = 2;

        var attack = game.Play(new ArtilleryAttackAction(game, anna.UserId, 4));

        // The nations 6 and 8 are the best defended with 5 troops each. The bunker swallows what
        // is fired at 8, so only 6 has an outcome and falls to 3, while 5 is spared.
        Assert.Equal([6], attack.Outcomes.Keys);
        Assert.Equal([3, 3, 0, 5], new[] { 5, 6, 7, 8 }.Select(id => game.Nation(id).Troops));
        Assert.Contains("out of ammo", game.WhyRefused(new ArtilleryAttackAction(game, anna.UserId, 4)));
    }

    [Fact]
    public void Rockets_fly_three_steps_and_a_launcher_is_gone_after_the_last()
    {
        var (game, anna, _) = CardPlay.Start();
        game.Play(new RocketsAction(game, anna.UserId, 4, anna.Deal(CardType.ROCKETS)));
        game.Play(new RocketAttackAction(game, anna.UserId, 4, 7));
        // A level 1 launcher starts with two rockets, and each takes 2 troops.
        Assert.Equal((1, 1), (game.Nation(7).Troops, game.Nation(4).Rockets!.ammo));

        var lastRocket = new RocketAttackAction(game, anna.UserId, 4, 8);
        // Nation 8 is four steps away, one too many, whereas 7 is just in reach.
        Assert.False(lastRocket.IsAttackedNationValid(game));
        Assert.True(new RocketAttackAction(game, anna.UserId, 4, 7).IsAttackedNationValid(game));
        // Even a rocket without a valid target is spent, and the empty launcher disappears with
        // it.
        game.Play(lastRocket);
        Assert.Null(game.Nation(4).Rockets);
    }
}
