/*
 * Runs the game's combat calculations many times and reports on them in three ways: printed odds
 * for one pairing, a check against the table of win rates, and a file of single outcomes. The
 * check and the file use FightFairly, which hands the win rates to the rules; the printed odds
 * come from the calculation without them. The check and the odds take new seeds from Die, while
 * the file counts up from a fixed one. HasFailed turns true at the first failed check and stays so
 * for the caller to read.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Simulates very many battles and prints the odds, to check the rules of combat.</summary>
public sealed class RandomTests(TextWriter log)
{
    private const int SIMULATIONS = 10_000, MOST_TROOPS = 10;
    /// <summary>
    /// An absolute difference between rates from 0 to 1: for a table value of 0.6, about 0.55 to
    /// 0.65 passes.
    /// </summary>
    private const float TOLERANCE = 0.05f;
    private const long FIRST_SEED = 3157492172421;

    private static readonly (float Attacking, float Defending)[] killRatePairs = [(Game.ATTACKING_KILL_RATE, Game.DEFENDING_KILL_RATE)];
    private static readonly float[] luckModifiers = [0, 0.5f, 1];

    /// <summary>True if an experiment has found a fault in the rules.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>
    /// The defenders change fastest: 1vs1, 1vs2 up to 1vs10, then 2vs1, 100 pairs in all.
    /// GenerateOutcomes hands out its seeds in this order, so another order or size would change
    /// its file.
    /// </summary>
    private static IEnumerable<(int Attackers, int Defenders)> AllPairs =>
        from attackers in Enumerable.Range(1, MOST_TROOPS) from defenders in Enumerable.Range(1, MOST_TROOPS) select (attackers, defenders);

    public void TestAttackOrTransferAll(int attackers, int defenders)
    {
        foreach (float luck in luckModifiers)
        {
            log.WriteLine("===========================================");
            foreach ((float attacking, float defending) in killRatePairs)
                TestAttackOrTransfer(attackers, defenders, attacking, defending, luck);
        }
    }

    /// <summary>Checks battles against the table of win rates: sure wins and losses exactly, others within a tolerance.</summary>
    public void TestAttackOrTransferGuaranteed()
    {
        foreach ((int attackers, int defenders) in AllPairs)
        {
            // A pair that the table doesn't hold is passed over, without output and without
            // counting as a failure.
            if (!RulesHost.WinRates.TryGetWinRate(attackers, defenders, out float winRate))
                continue;
            // A battle counts as a conquest only if all defenders are lost, however many attackers
            // remain.
            int conquests = Enumerable.Range(0, SIMULATIONS)
                .Count(_ => FightFairly(attackers, defenders, Die.NewSeed()).defensiveLosses == defenders);
            // 6,200 conquests give a rate of 0.62. Sure results are judged by the whole count
            // instead, so a single battle that goes the other way in 10,000 fails them.
            float fairWinRate = (float)conquests / SIMULATIONS, difference = Math.Abs(fairWinRate - winRate);
            (bool isRight, string right, string wrong) =
                WinRates.IsSureLoss(winRate) ? (conquests == 0, "guaranteed loss OK", $"guaranteed loss FAIL with {fairWinRate} win rate")
                : WinRates.IsSureWin(winRate) ? (conquests == SIMULATIONS, "guaranteed win OK", $"guaranteed win FAIL with {fairWinRate} win rate")
                : (difference <= TOLERANCE, "win rate diff OK", $"win rate diff={difference} fairWinRate={fairWinRate} winRate={winRate}");
            (isRight ? log : Console.Error).WriteLine($"{attackers}vs{defenders}: {(isRight ? right : wrong)}");
            // Keeps an earlier failure when later pairs pass, and the loop goes on so that all
            // wrong pairs are reported.
            HasFailed |= !isRight;
        }
    }

    /// <summary>The same file in every run, to be compared with another program's.</summary>
    public static void GenerateOutcomes()
    {
        using StreamWriter file = File.CreateText("outcomes.txt");
        // The seed runs on from pair to pair: 1vs1 takes the first 10,000, and 1vs2 starts at
        // FIRST_SEED + 10,000. The file thus holds 1,000,000 lines, each with a seed of its own.
        long seed = FIRST_SEED;
        foreach ((int attackers, int defenders) in AllPairs)
        {
            for (int simulation = 0; simulation < SIMULATIONS; simulation++)
            {
                AttackOutcome outcome = FightFairly(attackers, defenders, new SeedRandom(seed));
                seed++;
                file.Write($"attackingTroops={attackers}, defendingTroops={defenders}, ");
                // The line ends with \n and not with the platform's own line break, so that the
                // files can be compared across systems.
                file.Write($"attackingLosses={outcome.attackingLosses}, defensiveLosses={outcome.defensiveLosses}\n");
            }
        }
    }

    private static AttackOutcome FightFairly(int attackers, int defenders, SeedRandom random)
    {
        // The calculation reports its losses through this object, so each battle gets a new one.
        var outcome = new AttackOutcome();
        Game.CalculateFairAttackOutcome(attackers, defenders, bunkerHealth: 0, Game.ATTACKING_KILL_RATE, Game.DEFENDING_KILL_RATE,
            hasMinefield: false, minefieldLevel: 0, random, Game.DEFAULT_LUCK_MODIFIER, RulesHost.WinRates, outcome);
        return outcome;
    }

    private void TestAttackOrTransfer(int attackers, int defenders, float attackingKillRate, float defendingKillRate, float luckModifier)
    {
        List<(int Attacking, int Defending)> losses = [];
        // Ten times the usual number, 100,000 battles for each luck modifier.
        while (losses.Count < 10 * SIMULATIONS)
        {
            var outcome = new AttackOutcome();
            Game.CalculateAttackOutcome(attackers, defenders, bunkerHealth: 0, attackingKillRate, defendingKillRate,
                hasMinefield: false, minefieldLevel: 0, Die.NewSeed(), luckModifier, outcome);
            losses.Add((outcome.attackingLosses, outcome.defensiveLosses));
        }

        // 75,000 conquests in 100,000 battles print as 75% for the attacker. The defender gets all
        // the rest, so a battle in which defenders survive is theirs.
        decimal conquests = losses.Count(lost => lost.Defending == defenders) * 100m / losses.Count;
        log.WriteLine($"{attackers}vs{defenders} attackingKillRate: {attackingKillRate} defendingKillRate: {defendingKillRate} luck: {luckModifier}");
        log.WriteLine($"attacker win rate: {conquests}% defender win rate: {100 - conquests}%");
        log.WriteLine($"average attacking losses: {losses.Average(lost => lost.Attacking)} "
            + $"average defending losses: {losses.Average(lost => lost.Defending)}");
        // Tuples compare by value, so equal pairs of losses fall into one group; the most frequent
        // outcome comes first.
        foreach (((int attacking, int defending), int count) in losses.CountBy(lost => lost).OrderByDescending(pair => pair.Value))
            log.WriteLine($"outcome attacking losses: {attacking} defending losses: {defending} frequency: {count * 100m / losses.Count}% ({count})");
    }
}
