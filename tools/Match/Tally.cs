/*
 * Adds up results over many matches. Each round goes to the tally of its map, while seats and wins
 * by difficulty are only counted once the match is finished. Print writes the maps first and then
 * compares the difficulties.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Counts over many matches who wins, and what decides it.</summary>
public sealed class Tally
{
    private readonly SortedDictionary<AIDifficulty, (int Seats, int Wins)> difficulties = [];
    private readonly SortedDictionary<string, MapTally> maps = [];

    /// <summary>To be shown every match after each of its rounds.</summary>
    public void Watch(MatchSetup setup, Game game)
    {
        string name = setup.Map.id;
        if (!maps.TryGetValue(name, out var map))
            maps[name] = map = new MapTally(setup.Map);
        map.Watch(game);

        // The finished state must be shown only once per match, or its seats and wins count twice.
        if (!game.Finished)
            return;
        foreach (var player in game.Players)
        {
            (int seats, int wins) = difficulties.GetValueOrDefault(setup.Difficulties[player.UserId]);
            // A difficulty not met before starts from 0 and 0. A loss turns 3 seats and 1 win into
            // 4 and 1.
            difficulties[setup.Difficulties[player.UserId]] = (seats + 1, wins + (player.Won ? 1 : 0));
        }
    }

    public void Print(TextWriter output)
    {
        foreach (var map in maps.Values)
            map.Print(output);
        // One difficulty alone has nothing to be compared with.
        if (difficulties.Count < 2)
            return;

        output.WriteLine();
        output.WriteLine("difficulty   seats   wins  of seats");
        foreach ((var difficulty, (int seats, int wins)) in difficulties)
            output.WriteLine($"{difficulty,-10}{seats,8}{wins,7}{(double)wins / seats,10:P0}");
    }
}
