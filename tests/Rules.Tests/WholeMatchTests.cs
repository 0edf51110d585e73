/*
 * Plays seeded matches from start to end with random plans. PlayMatches seeds the shared random
 * source, lets one MatchMaker produce the matches in turn and returns their hashes, which the
 * tests compare between runs; a callback reports which actions were executed.
 */
using EmberAndOath.Tools.Match;

namespace EmberAndOath.Rules.Tests;

public sealed class WholeMatchTests : IDisposable
{
    private static readonly PlayerActionType[] neverPlanned =
    [
        PlayerActionType.WIN_GAME_ACTION, PlayerActionType.LOSE_GAME_ACTION,
        PlayerActionType.SELECT_OBJECTIVE_ACTION, PlayerActionType.SET_PLAYER_PHASE_ACTION,
    ];

    public void Dispose() => RulesHost.Reset();

    [Fact]
    public void Whole_matches_come_out_alike_on_two_machines_whatever_is_played()
    {
        var played = new HashSet<PlayerActionType>();
        PlayMatches(seed: 1, matches: 80, check: true, (action, executed) =>
        {
            if (executed)
                played.Add(action.Type);
        });

        // Equality works in both directions: an action type that the 80 matches miss fails the
        // test, and so does a listed one that gets executed.
        Assert.Equal(neverPlanned.Order(), Enum.GetValues<PlayerActionType>().Except(played).Order());
    }

    [Fact]
    public void The_same_seed_gives_the_same_matches()
    {
        var first = PlayMatches(seed: 7, matches: 10, check: false);

        Assert.Equal(first, PlayMatches(seed: 7, matches: 10, check: false));
        Assert.NotEqual(first, PlayMatches(seed: 8, matches: 10, check: false));
    }

    private static List<string> PlayMatches(int seed, int matches, bool check, Action<PlayerAction, bool>? played = null)
    {
        // Seed before the maker is used: the matches draw on one sequence, so each depends on
        // those before it.
        RulesHost.Random = new Random(seed);
        var maker = new MatchMaker(new MatchOptions());
        return [.. Enumerable.Range(0, matches).Select(_ =>
            new MatchRun(maker.NextMatch(), new RandomPlanner(), check) { Played = played }.Play().Hash)];
    }
}
