using System.Diagnostics;
using EmberAndOath.Rules;
using EmberAndOath.Tools.Match;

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

RulesHost.Random = new Random(options.Seed);
RulesHost.Log = (level, message) =>
{
    if (level == RulesLogLevel.ERROR)
        Console.Error.WriteLine(message);
};

long start = Stopwatch.GetTimestamp();
var results = new List<MatchResult>();
try
{
    if (options.ForgedLists > 0)
    {
        Console.WriteLine(TamperedMatches.Play(maker, options.ForgedLists));
        return 0;
    }

    for (int number = 1; number <= options.Matches; number++)
    {
        results.Add(new MatchRun(maker.NextMatch(), options.Random ? new RandomPlanner() : new ComputerPlanner(), options.Check).Play());
        Console.WriteLine($"{number,4}  {results[^1]}");
    }
}
catch (BrokenMatchException broken)
{
    Console.Error.WriteLine($"{results.Count + 1,4}  {broken.Message}");
    return 1;
}

string hash = MatchResult.HashOf(string.Concat(results.Select(result => result.Hash)));
double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
Console.WriteLine($"{results.Count} matches, {results.Sum(result => result.Rounds)} rounds, hash {hash}, {time:F0} ms");
return 0;
