/*
 * Checks ground combat, the win rates behind it and direct damage. Some tests call the
 * calculations alone with a seeded SeedRandom and an AttackOutcome that the call fills in. Others
 * run DoAttack or DoDamage on a small match and follow the losses into troops, owners and the
 * counters of the players. CountWins repeats the fair calculation to turn single fights into a
 * rate.
 */
namespace EmberAndOath.Rules.Tests;

public class CombatTests
{
    // Clients must agree on the number of draws as much as on the losses.
    [Theory]
    [InlineData(5, 3, 0, 0.5f, /* losses: */ 3, 3, 0, /* draws: */ 10)]
    [InlineData(4, 4, 2, 0.5f, 4, 0, 2, 17)]
    [InlineData(3, 2, 0, 0f, 1, 2, 0, 5)]
    [InlineData(1, 1, 0, 0f, 1, 0, 0, 2)]
    public void A_seed_always_leads_to_the_same_losses(
        int attackers, int defenders, int bunkerHealth, float luck, int attackingLosses, int defensiveLosses, int bunkerLosses, int draws)
    {
        var random = new SeedRandom(42);
        var outcome = new AttackOutcome();
        Game.CalculateAttackOutcome(attackers, defenders, bunkerHealth, 0.6f, 0.7f, false, 0, random, luck, outcome);

        Assert.Equal(
            (attackingLosses, defensiveLosses, bunkerLosses),
            (outcome.attackingLosses, outcome.defensiveLosses, outcome.bunkerLosses));

        // A second generator with the same seed is moved on by the expected number of draws. If
        // both then give the same next value, the calculation used that many: after 5 against 3,
        // both stand behind the tenth draw.
        var same = new SeedRandom(42);
        for (int draw = 0; draw < draws; draw++)
            same.NextFloat();
        Assert.Equal(same.NextInt(), random.NextInt());
    }

    [Fact]
    public void What_is_practically_certain_happens()
    {
        // Two against one win 97 of 100 fights, one against two win 1: chance must not decide either.
        Assert.Equal(1000, CountWins(2, 1, luck: 0.5f));
        Assert.Equal(0, CountWins(1, 2, luck: 0.5f));
        // Slightly off a luck of 0.5 the outcome is no longer forced, so at least one of the 1000
        // fights must be lost.
        Assert.InRange(CountWins(2, 1, luck: 0.51f), 900, 999);
        Assert.InRange(CountWins(2, 2, luck: 0.5f), 200, 400);
    }

    [Theory]
    [InlineData("0.955", 0.955f)]
    [InlineData("0.96", 1f)]
    [InlineData("0.04", 0f)]
    public void Chances_near_certainty_are_shown_as_certain(string rate, float shown)
    {
        var winRates = new WinRates();
        // The pair 7,3 appears twice, with a blank line and both kinds of line ending between and
        // after. The later rate replaces the 0.5.
        winRates.Read(new StringReader($"7,3,0.5\r\n\r\n7,3,{rate}\n"));

        Assert.True(winRates.TryGetCappedWinRate(7, 3, out float winRate));
        Assert.Equal(shown, winRate);
        // The pair is ordered: a rate for 7,3 says nothing about 3,7.
        Assert.False(winRates.TryGetCappedWinRate(3, 7, out _));
    }

    [Fact]
    public void A_conquered_territory_holds_exactly_the_survivors()
    {
        Game game = TestMatch.WithNations(TestMatch.Settings(2), 4, 4);
        (Player anna, Player ben) = (game.Players[0], game.Players[1]);
        (Nation from, Nation to) = (game.Map.GetNationWithId(4), game.Map.GetNationWithId(5));
        // One more than the 20 that attack, because one troop stays behind in the territory.
        from.Troops = 21;

        AttackOutcome outcome = game.DoAttack(anna, from, to, 20, new SeedRandom(1));

        Assert.True(outcome.conquest);
        Assert.Equal(20 - outcome.attackingLosses, to.Troops);
        Assert.Equal(1, from.Troops);
        Assert.Same(anna, to.Owner);
        Assert.Equal([1, 2, 3, 4, 5], anna.NationsOwnedIds);
        Assert.Equal([6, 7, 8], ben.NationsOwnedIds);
        Assert.Equal((1, 1), (anna.NumberOfConqueredNationsInTurn, ben.LostTerritoriesByConquest));
        // Both players count their losses under the territory that was attacked, so Anna's are
        // found under 5 and not under 4.
        Assert.Equal((3, outcome.attackingLosses), (ben.TroopsLostInTurn[5], anna.TroopsLostInTurn[5]));
    }

    [Fact]
    public void A_failed_attack_costs_only_those_who_fell()
    {
        Game game = TestMatch.WithNations(TestMatch.Settings(2), 4, 4);
        (Nation from, Nation to) = (game.Map.GetNationWithId(4), game.Map.GetNationWithId(5));
        to.HasMinefield = true;
        to.MinefieldLevel = 6;

        AttackOutcome outcome = game.DoAttack(game.Players[0], from, to, 2, new SeedRandom(1));

        // The mines kill both attackers before anyone fights, so the defenders keep their 3
        // troops. Of the 3 troops in territory 4 one is left, and the minefield is used up.
        Assert.Equal((2, 0), (outcome.attackersKilledByMinefield, outcome.defensiveLosses));
        Assert.Equal((1, 3), (from.Troops, to.Troops));
        Assert.False(to.HasMinefield);
    }

    [Fact]
    public void Damage_hits_the_militia_first_and_the_last_territory_decides()
    {
        // Ben gets only territory 5, so losing it puts him out.
        Game game = TestMatch.WithNations(TestMatch.Settings(3), 4, 1, 4);
        Player ben = game.Players[1];
        Nation target = game.Map.GetNationWithId(5);
        target.MilitiaTroops = 2;

        // Of 3 damage the 2 militia take the first two and the regular troops the third, which
        // leaves 2 of 3.
        Assert.Equal(2, game.DoDamage(game.Players[0], target, 3).militiaLosses);
        Assert.Equal((0, 2), (target.MilitiaTroops, target.Troops));
        Assert.False(ben.Lost);

        // Losses stop at the 2 troops present although the damage is 5. The territory becomes
        // neutral instead of passing to Anna.
        DamageOutcome outcome = game.DoDamage(game.Players[0], target, 5);
        Assert.Equal((2, true), (outcome.losses, outcome.conquest));
        Assert.Null(target.Owner);
        Assert.Equal((true, LostReason.LOST_REASON_KILLED), (ben.Lost, ben.LostReason));
    }

    private static int CountWins(int attackers, int defenders, float luck)
    {
        // One generator runs on through all fights; starting it anew with the same seed would
        // repeat a single fight 1000 times.
        var random = new SeedRandom(7);
        // The object is reused, so each calculation must overwrite defensiveLosses and not add to
        // it, or the comparison below would miss wins.
        var outcome = new AttackOutcome();
        int wins = 0;
        for (int fight = 0; fight < 1000; fight++)
        {
            Game.CalculateFairAttackOutcome(
                attackers, defenders, 0, 0.6f, 0.7f, false, 0, random, luck, RulesHost.WinRates, outcome);
            if (outcome.defensiveLosses == defenders)
                wins++;
        }

        return wins;
    }
}
