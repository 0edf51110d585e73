/*
 * Plays cards one at a time through game.Play and compares troops, energy and outcomes with
 * numbers worked out beforehand. Each test takes a fresh match from CardPlay.Start, bends the one
 * or two values it is about, deals the card to a player and plays the matching action. The
 * expected sums build on territories that begin with 3 troops, so a change to that start shifts
 * most of the figures here.
 */
namespace EmberAndOath.Rules.Tests;

public class TroopCardTests
{
    /// <summary>
    /// The second row shows the minimum: a quarter of 3 troops is 0.75, yet a whole troop is lost
    /// and 2 are placed.
    /// </summary>
    [Theory]
    [InlineData(1, 0f, 3)]
    [InlineData(1, 0.25f, 2)]
    [InlineData(6, 0.5f, 4)]
    public void Sabotage_also_cuts_reinforcements_by_at_least_one(int level, float sabotaged, int placed)
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Sabotaged = sabotaged;
        var action = game.Play(new ReinforcementsAction(anna.UserId, 2, anna.Deal(CardType.REINFORCEMENTS, level)));
        Assert.Equal((placed, 3 + placed), (action.PlacedTroops, game.Nation(2).Troops));
    }

    /// <summary>
    /// Nine fallen still bring back 2, so the card has an upper limit. With none fallen no entry is
    /// made for the territory, which covers the missing key as well.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(9, 2)]
    public void A_medic_revives_who_fell_there_in_the_last_round(int fallen, int revived)
    {
        var (game, anna, _) = CardPlay.Start();
        if (fallen > 0)
            anna.TroopsLostInTurn[2] = fallen;
        // The losses are entered before the round changes, because the medic looks at the round
        // that has just ended.
        game.StartRound();

        game.Play(new MedicAction(anna.UserId, 2, anna.Deal(CardType.MEDIC)));

        Assert.Equal(3 + revived, game.Nation(2).Troops);
    }

    /// <summary>
    /// Morale is played with an ATTACK_BONUS card. Having lost nothing still yields 1 troop.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 2)]
    [InlineData(5, 10)]
    [InlineData(9, 12)]
    public void Morale_grows_with_the_territories_lost(int lost, int troops)
    {
        var (game, anna, _) = CardPlay.Start();
        anna.PreviousLostTerritoriesByConquest = lost;
        game.Play(new MoraleBoostAction(anna.UserId, anna.Deal(CardType.ATTACK_BONUS, 6)));
        Assert.Equal(troops, anna.MoraleBoostTroops);
    }

    [Fact]
    public void A_factory_pays_for_three_rounds_the_first_included()
    {
        var (game, anna, _) = CardPlay.Start();
        game.AttackRoundNumber = 2;
        // Income is measured before the card is played, so that the subtraction below leaves the
        // factory's share alone.
        int income = anna.CalculateReinforcements();
        game.Play(new WarProductionAction(anna.UserId, anna.Deal(CardType.WAR_PRODUCTION, 5)));

        var extra = new List<int>();
        for (int round = 0; round < 4; round++)
        {
            // Reading comes before StartRound, so the first entry is the round in which the card
            // was played and the fourth shows that the payments have ended.
            extra.Add(anna.CalculateReinforcements() - income);
            game.StartRound();
        }

        Assert.Equal([3, 2, 2, 0], extra);
    }

    [Fact]
    public void A_skeleton_army_joins_who_holds_out_and_attacks_who_has_come()
    {
        var (game, anna, ben) = CardPlay.Start();
        game.Nation(5).Troops = 1;

        var army = game.Play(new SkeletonArmyAction(anna.UserId, [2, 5, 3], anna.Deal(CardType.SKELETON_ARMY, 3)));

        // Results stand in the order of the targets 2, 5, 3. Five troops are dealt out as 2, 2 and
        // 1: territories 2 and 3 are anna's and grow to 5 and 4, while 5 is ben's and is attacked,
        // so its transfer entry is null.
        Assert.Equal([2, 2, 1], army.TroopsInNations);
        Assert.Equal((5, 4), (game.Nation(2).Troops, game.Nation(3).Troops));
        Assert.Equal([true, false, true], army.TransferOutcomes.Select(outcome => outcome != null));
        Assert.Equal([false, true, false], army.AttackOutcomes.Select(outcome => outcome != null));
        Assert.Same(ben, army.AttackOutcomes[1]!.defender);
    }

    [Fact]
    public void Only_a_ready_flak_tower_uses_up_the_first_draw_of_the_paratroopers()
    {
        // The first number of seed 42 is 0.73: enough to pass a tower of the first level.
        Assert.Equal(FightAfter(draws: 0), Drop(flakCooldown: 1));
        // A ready tower takes one number from the same random source as the fight, which shifts
        // every later throw. Comparing with a fight that starts one draw later shows this without
        // a look inside the action.
        Assert.Equal(FightAfter(draws: 1), Drop(flakCooldown: 0));

        static int Drop(int flakCooldown)
        {
            var (game, anna, ben) = CardPlay.Start();
            game.GetCardWithId(ben.Deal(CardType.FLAK_TOWER))!.Cooldown = flakCooldown;
            game.Nation(5).Troops = 20;
            var drop = new ParatroopersAction(game, anna.UserId, 5, anna.Deal(CardType.PARATROOPERS, 4)) { seed = 42 };
            return game.Play(drop).AttackOutcome!.defensiveLosses;
        }

        static int FightAfter(int draws)
        {
            var random = new SeedRandom(42);
            for (int draw = 0; draw < draws; draw++)
                random.NextFloat();
            var outcome = new AttackOutcome();
            // These arguments must describe the same fight as Drop, with 5 paratroopers against
            // the 20 troops set there; otherwise the losses differ for reasons other than the
            // draws.
            Game.CalculateAttackOutcome(5, 20, 0, 0.6f, 0.7f, false, 0, random, 0.5f, outcome);
            return outcome.defensiveLosses;
        }
    }

    [Fact]
    public void Paratroopers_join_a_teammate_past_any_flak_tower()
    {
        var (game, anna, _) = CardPlay.Start(players: 3, teams: 2);
        Player carl = game.Players[2];
        carl.Deal(CardType.FLAK_TOWER, 6);
        game.Play(new ParatroopersAction(game, anna.UserId, 9, anna.Deal(CardType.PARATROOPERS, 4)));
        // The 5 paratroopers join the 3 troops already there, and carl stays the owner.
        Assert.Equal((8, carl), (game.Nation(9).Troops, game.Nation(9).Owner));
    }

    [Fact]
    public void An_air_transport_leaves_one_troop_behind()
    {
        var (game, anna, _) = CardPlay.Start();
        // Far more troops are asked for than exist: of the 3 in territory 1, 2 fly and make 5 in
        // territory 3.
        game.Play(new AirTransportAction(anna.UserId, 1, 3, 99, anna.Deal(CardType.AIR_TRANSPORT)));
        Assert.Equal((1, 5), (game.Nation(1).Troops, game.Nation(3).Troops));
    }

    [Fact]
    public void A_hacked_territory_marches_for_its_owner()
    {
        var (game, anna, ben) = CardPlay.Start();
        game.Nation(5).Troops = 9;

        var move = game.Play(new CommsHackAction(anna.UserId, 5, 6, anna.Deal(CardType.COMMS_HACK)));
        // Four of the 9 troops march, which lifts territory 6 from 3 to 7.
        Assert.Equal((5, 7), (game.Nation(5).Troops, game.Nation(6).Troops));
        Assert.Same(ben, move.TransferOutcome!.transferer);

        var attack = game.Play(new CommsHackAction(anna.UserId, 8, 9, anna.Deal(CardType.COMMS_HACK)));
        Assert.Same(ben, attack.AttackOutcome!.attacker);
        // The forced attack is not counted among ben's own moves.
        Assert.Equal(0, ben.AttackOrMoveCount);

        // A single troop cannot leave its territory, so nothing happens, but the 15 energy are
        // spent all the same.
        game.Nation(7).Troops = 1;
        int energy = anna.Energy;
        var nothing = game.Play(new CommsHackAction(anna.UserId, 7, 6, anna.Deal(CardType.COMMS_HACK)));
        Assert.Null(nothing.TransferOutcome);
        Assert.Equal(energy - 15, anna.Energy);
    }

    [Fact]
    public void Militia_energy_and_moves_are_there_at_once()
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Energy = 90;

        game.Play(new PowerplantAction(anna.UserId, anna.Deal(CardType.POWERPLANT, 6)));
        Assert.Equal(135, anna.Energy);
        game.Play(new BlitzkriegAction(anna.UserId, anna.Deal(CardType.BLITZKRIEG, 2)));
        Assert.Equal(5, anna.MaxAttackOrMoveCount);
        game.Play(new MilitiaSupportAction(anna.UserId, anna.Deal(CardType.DEFENSE_BONUS)));
        // Seven are asked for and 3 placed, which is the whole supply. Militia is counted apart,
        // so the territory's own troops stay at 3.
        Assert.Equal(3, game.Play(new PlaceMilitiaTroopAction(anna.UserId, 4, 7)).PlacedTroops);
        Assert.Equal((3, 3, 0), (game.Nation(4).Troops, game.Nation(4).MilitiaTroops, anna.MilitiaReinforcements));
    }
}
