using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>
/// Statistics of many matches on one map: how long they last, whether the order of the players matters, and which continents decide.
/// </summary>
public sealed class MapTally(MapData map)
{
    private sealed class ContinentTally
    {
        public int First;
        public int Won;
    }

    private readonly List<int> rounds = [];
    private readonly Dictionary<int, ContinentTally> continents = map.regions.ToDictionary(region => region.id, _ => new ContinentTally());

    /// <summary>By place in the order of the first round.</summary>
    private readonly int[] wins = new int[Game.MAX_PLAYERS];

    /// <summary>The continents that were the first to be conquered completely in the running match, and their owners at that time.</summary>
    private readonly Dictionary<int, Player> firstHolders = [];
    private int early;

    public void Watch(Game game)
    {
        if (firstHolders.Count == 0)
            foreach (var continent in game.Map.Continents)
                if (continent.Nations[0].Owner is { } owner && continent.IsOwnedBy(owner))
                    firstHolders[continent.ContinentId] = owner;
        if (game.Finished)
            Finish(game);
    }

    public void Print(TextWriter output)
    {
        output.WriteLine($"{map.id}: {rounds.Count} matches, half of them over after {rounds.Order().ElementAt(rounds.Count / 2)} rounds, "
            + $"{Share(early, rounds.Count)} before the limit; "
            + $"wins by place in the order {string.Join(' ', wins.Select(count => Share(count, rounds.Count)))}");
        foreach (var region in map.regions)
        {
            var tally = continents[region.id];
            output.WriteLine($"    {region.nameLocKey ?? region.name,-28}{region.territoryIds.Count,3} territories for {region.bonus,2}: "
                + $"the first to be held in {Share(tally.First, rounds.Count),4} of the matches, whose holder won {Share(tally.Won, tally.First),4}");
        }
    }

    private void Finish(Game game)
    {
        rounds.Add(game.AttackRoundNumber);
        early += game.AttackRoundNumber == game.gameSettings.maxAttackRounds ? 0 : 1;
        foreach ((int place, var player) in game.Players.Index())
            wins[place] += player.Won ? 1 : 0;
        foreach ((int id, var holder) in firstHolders)
        {
            continents[id].First++;
            continents[id].Won += holder.Won ? 1 : 0;
        }

        firstHolders.Clear();
    }

    private static string Share(int part, int whole) => whole == 0 ? "-" : $"{100.0 * part / whole:F0}%";
}
