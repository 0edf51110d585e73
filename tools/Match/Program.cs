/*
 * Runs either a combat experiment or a series of matches, as the arguments say. For matches, the
 * options and maps are read first, then the random generator is seeded, and each match is set up,
 * played and tallied before the next. The exit code is 0 for success, 1 for a broken match and 2
 * for wrong arguments.
 */
using System.Diagnostics;
using EmberAndOath.Rules;
using EmberAndOath.Tools.Match;

// Experiments leave here, before the seed and the log are set. Without a name, Run gets null and
// lists them.
if (args is ["experiment", ..])
    return Experiments.Run(args.ElementAtOrDefault(1));

MatchOptions options;
MatchMaker maker;
try
{
    options = MatchOptions.Read(args);
    maker = new MatchMaker(options);
}
catch (ArgumentException problem)
{
    Console.Error.WriteLine(problem.Message);
    Console.Error.WriteLine(MatchOptions.USAGE);
    return 2;
}

// Must come before the first NextMatch, which already draws from it.
RulesHost.Random = new Random(options.Seed);
RulesHost.Log = (level, message) =>
{
    if (level == RulesLogLevel.ERROR)
        Console.Error.WriteLine(message);
};

long start = Stopwatch.GetTimestamp();
var results = new List<MatchResult>();
var tally = new Tally();
try
{
    // Forged lists replace the normal series, so no tally or total hash is printed.
    if (options.ForgedLists > 0)
    {
        Console.WriteLine(TamperedMatches.Play(maker, options.ForgedLists));
        return 0;
    }

    for (int number = 1; number <= options.Matches; number++)
    {
        var match = maker.NextMatch();
        IPlanner planner = options.Random ? new RandomPlanner() : new ComputerPlanner(match.Difficulties);
        results.Add(new MatchRun(match, planner, options.Check) { RoundPlayed = game => tally.Watch(match, game) }.Play());
        Console.WriteLine($"{number,4}  {results[^1]}");
    }
}
catch (BrokenMatchException broken)
{
    // The broken match never reached the results, so its number is one more than their count.
    Console.Error.WriteLine($"{results.Count + 1,4}  {broken.Message}");
    return 1;
}

tally.Print(Console.Out);
// Hashes the hashes in playing order, so one differing match changes the total.
string hash = MatchResult.HashOf(string.Concat(results.Select(result => result.Hash)));
double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
// For an even number this is the upper of the middle two: the third of four. There is at least one
// match, so the index exists.
double median = results.Select(result => result.Milliseconds).Order().ElementAt(results.Count / 2);
Console.WriteLine($"{results.Count} matches, {results.Sum(result => result.Rounds)} rounds, hash {hash}, {time:F0} ms; "
    + $"a match takes {median:F1} ms of one core");
return 0;
