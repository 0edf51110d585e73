using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>What many matches say about one map: how long it keeps players busy, and which continents decide it.</summary>
public sealed class MapTally(Map map)
{
    private readonly List<int> rounds = [];
    private readonly List<int> continents = map.Continents.ConvertAll(continent => continent.ContinentId);

    /// <summary>By continent id: how often it was the first that anybody held whole, and how often its holder then won.</summary>
    private readonly Dictionary<int, (int First, int Won)> firsts = [];

    /// <summary>By place in the order of the first round.</summary>
    private readonly int[] wins = new int[Game.MAX_PLAYERS];

    private readonly Dictionary<int, Player> leaders = [];
    private int early;

    public void Watch(Game game)
    {
        if (leaders.Count == 0)
            foreach (var continent in game.Map.Continents)
                if (continent.Nations[0].Owner is { } owner && continent.IsOwnedBy(owner))
                    leaders[continent.ContinentId] = owner;
        if (game.Finished)
            Finish(game);
    }

    public override string ToString()
    {
        int matches = rounds.Count;
        var order = wins.Select(count => $"{100 * count / matches,3}");
        var continentTexts = continents.Select(id =>
        {
            (int first, int won) = firsts.GetValueOrDefault(id);
            return $"{id}: {100 * first / matches}/{(first == 0 ? 0 : 100 * won / first)}";
        });
        return $"{matches,5} matches, {rounds.Order().ElementAt(matches / 2),3} rounds, {100 * early / matches,3} % early, "
            + $"wins by order {string.Join(' ', order)}, first continent/its holder wins {string.Join("  ", continentTexts)}";
    }

    private void Finish(Game game)
    {
        rounds.Add(game.AttackRoundNumber);
        if (game.AttackRoundNumber < game.gameSettings.maxAttackRounds)
            early++;
        for (int place = 0; place < game.Players.Count; place++)
            wins[place] += game.Players[place].Won ? 1 : 0;
        foreach ((int id, var leader) in leaders)
        {
            (int first, int won) = firsts.GetValueOrDefault(id);
            firsts[id] = (first + 1, won + (leader.Won ? 1 : 0));
        }

        leaders.Clear();
    }
}
