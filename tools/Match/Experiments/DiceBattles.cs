/*
 * Simulates battles many times over and prints how often each number of survivors came out. One
 * way of fighting takes its losses from the game's kill rates, the other from sorted dice, and
 * both engage at most three attackers at a time. Each public test hands its fight to Simulate and
 * the survivors to PrintSurvivors, so the tables have the same form and can be laid side by side.
 * Dice and seeds come from Die.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Simulates battles with dice, where at most three attackers fight at a time, to compare the game's own combat with them.</summary>
public sealed class DiceBattles(TextWriter log)
{
    private const int SIMULATIONS = 10_000, ROLLS = 2_000_000, MOST_ATTACKING_DICE = 3;

    public void CountDiceValues()
    {
        // The decimal factor keeps the fraction that an integer division would drop: 333,000 of
        // 2,000,000 rolls print as 16.65.
        foreach ((int face, int count) in Enumerable.Range(0, ROLLS).CountBy(_ => Die.GetDiceValue(lucky: false)).OrderBy(pair => pair.Key))
            log.WriteLine($"{face}: {count} {count * 100m / ROLLS}");
    }

    /// <summary>Battles with the same number of troops at a time, but decided by the game's kill rates.</summary>
    public void TestAttackPooled(int attackers, int defenders, int maxDefendingDice) =>
        PrintSurvivors("attacker", attackers, Simulate(() => FightPooled(attackers, defenders, maxDefendingDice)));

    public void TestAttack(int attackers, int defenders, int maxDefendingDice)
    {
        // Both tables must come from the same battles, so the pairs are kept and split afterwards.
        List<(int Attackers, int Defenders)> left = Simulate(() => FightWithDice(attackers, defenders, maxDefendingDice));
        PrintSurvivors("attacker", attackers, left.ConvertAll(end => end.Attackers));
        log.WriteLine("--------------------");
        PrintSurvivors("defender", defenders, left.ConvertAll(end => end.Defenders));
    }

    private static int FightPooled(int attackers, int defenders, int maxDefendingDice)
    {
        SeedRandom random = Die.NewSeed();
        while (attackers > 0 && defenders > 0)
        {
            // The troops engaged are counted anew in each step, and both losses below are worked
            // out from these numbers, so the attackers lost first don't weaken the attack of the
            // same step. With no defending dice allowed nobody could defend, so callers pass at
            // least 1.
            int attacking = Math.Min(attackers, MOST_ATTACKING_DICE), defending = Math.Min(defenders, maxDefendingDice);
            attackers -= Game.CalculateAttackingLosses(attacking, defending, Game.DEFENDING_KILL_RATE, random, Game.DEFAULT_LUCK_MODIFIER);
            defenders -= Game.CalculateDefendingLosses(attacking, defending, Game.ATTACKING_KILL_RATE, random, Game.DEFAULT_LUCK_MODIFIER);
        }
        return attackers;
    }

    // Each side keeps the number of dice that it began with. The defender wins a tie.
    private static (int Attackers, int Defenders) FightWithDice(int attackers, int defenders, int maxDefendingDice)
    {
        int attackingDice = Math.Min(attackers, MOST_ATTACKING_DICE), defendingDice = Math.Min(defenders, maxDefendingDice);
        while (attackers > 0 && defenders > 0)
        {
            // Zip pairs the highest dice and ignores the surplus: 6, 3, 1 against 5, 3 costs the
            // defender one troop for 6 over 5 and the attacker one for the tie at 3. Take is fixed
            // before the first pair, so neither side can fall below zero.
            foreach ((int attack, int defence) in Roll(attackingDice).Zip(Roll(defendingDice)).Take(Math.Min(attackers, defenders)))
            {
                if (defence >= attack)
                    attackers--;
                else
                    defenders--;
            }
        }
        return (attackers, defenders);
    }

    /// <summary>
    /// Lazy: the dice are rolled when the sequence is read, and a second reading would roll others.
    /// </summary>
    private static IEnumerable<int> Roll(int dice) => Enumerable.Range(0, dice).Select(_ => Die.GetDiceValue(lucky: false)).OrderDescending();

    /// <summary>
    /// The list is filled at once, because a lazy sequence would fight new battles each time it is
    /// counted.
    /// </summary>
    private static List<T> Simulate<T>(Func<T> fight) => [.. Enumerable.Range(0, SIMULATIONS).Select(_ => fight())];

    private void PrintSurvivors(string side, int troops, List<int> survivors)
    {
        // Runs through zero and the full number too, so results that never occurred appear with a
        // count of 0.
        for (int left = 0; left <= troops; left++)
        {
            int count = survivors.Count(survived => survived == left);
            log.WriteLine($"simulations where {left} {side}(s) survive: {count} {count * 100m / SIMULATIONS}");
        }
    }
}
