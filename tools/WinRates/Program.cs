// Fights every plain attack many times and writes how often each takes its territory:
//   dotnet run -c Release --project tools/WinRates -- src/Rules/Match/win-rates.csv
// Clients compare their fights with this table, so a new one belongs to a new version of the game.
using System.Globalization;
using EmberAndOath.Rules;

const int MOST_TROOPS = 150;
const int FIRST_LOOK = 1_000;

// Small fights are the common ones, so they are measured best.
const int TROOPS_PER_PAIR = 8_000_000;

if (args is not [string path])
{
    Console.Error.WriteLine("usage: WinRates FILE");
    return 1;
}

var pairs =
    from attackers in Enumerable.Range(1, MOST_TROOPS)
    from defenders in Enumerable.Range(1, MOST_TROOPS)
    select (attackers, defenders);

File.WriteAllLines(path, pairs.AsParallel().AsOrdered().Select(pair =>
{
    double rate = MeasureWinRate(pair.attackers, pair.defenders);
    return string.Create(CultureInfo.InvariantCulture, $"{pair.attackers},{pair.defenders},{rate:0.####}");
}));
return 0;

static double MeasureWinRate(int attackers, int defenders)
{
    var random = new SeedRandom(attackers * 1_000L + defenders);
    int wins = CountWins(attackers, defenders, FIRST_LOOK, random);

    // Most fights are so one-sided that a thousand of them show the result.
    if (wins is 0 or FIRST_LOOK)
        return wins / FIRST_LOOK;

    int fights = TROOPS_PER_PAIR / (attackers + defenders);
    return (double)CountWins(attackers, defenders, fights, random) / fights;
}

static int CountWins(int attackers, int defenders, int fights, SeedRandom random)
{
    int wins = 0;
    var outcome = new AttackOutcome();
    for (int fight = 0; fight < fights; fight++)
    {
        Game.CalculateAttackOutcome(
            attackers, defenders, 0, Game.ATTACKING_KILL_RATE, Game.DEFENDING_KILL_RATE,
            false, 0, random, Game.DEFAULT_LUCK_MODIFIER, outcome);
        if (outcome.defensiveLosses == defenders)
            wins++;
    }

    return wins;
}
