/*
 * Checks that a round can be repeated from text alone. Open has to copy the state and the actions
 * before the original plays the round, because PlayAndCompare plays it on the copy and then
 * compares both states as text. Afterwards it checks the original's territories and troops, which
 * two equal but wrong results would not reveal.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Plays a round a second time, as another machine would: from the state and the actions as text. The result must be the same.</summary>
public sealed class SecondTable
{
    private readonly Game game;
    private readonly List<PlayerAction> round;

    private SecondTable(Game game, List<PlayerAction> round)
    {
        this.game = game;
        this.round = round;
    }

    /// <summary>
    /// Only the state and the actions go through text. The map data is handed over as it is.
    /// </summary>
    public static SecondTable Open(Game game, List<PlayerAction> round, MapData map) =>
        new(Game.Read(game.Write(), map), RulesJson.Read<List<PlayerAction>>(RulesJson.Write(round)));

    public void PlayAndCompare(Game original)
    {
        RoundPlay.Play(game, round);
        string expected = original.Write();
        string actual = game.Write();
        if (expected != actual)
            throw new BrokenMatchException($"Round {original.RoundNumber} came out differently. {FirstDifference(expected, actual)}");

        if (original.Players.Find(player => !KnowsItsNations(original, player)) is { } lost)
            throw new BrokenMatchException($"{lost.Name} owns other territories than it knows of");
        if (original.Map.Nations.Find(nation => nation.Troops < 0 || nation.MilitiaTroops < 0) is { } nation)
            throw new BrokenMatchException($"Territory {nation.NationId} has fewer than no troops");
    }

    /// <summary>
    /// Both sides are sorted, so the order of the list doesn't matter, but a territory listed twice
    /// does: 3, 3 is not 3.
    /// </summary>
    private static bool KnowsItsNations(Game game, Player player) => player.NationsOwnedIds.Order().SequenceEqual(
        game.Map.Nations.Where(nation => nation.OwnerId == player.UserId).Select(nation => nation.NationId).Order());

    private static string FirstDifference(string expected, string actual)
    {
        // Counts the equal characters at the start. If one text merely continues the other, this
        // is the length of the shorter one.
        int at = expected.Zip(actual).TakeWhile(pair => pair.First == pair.Second).Count();
        int from = Math.Max(0, at - 80);
        return $"Expected …{Part(expected)}… but it was …{Part(actual)}…";

        // Shows up to 80 characters before the difference and 40 from it on: at 200 that is 120 to
        // 240, or less where the text ends.
        string Part(string text) => text[from..Math.Min(text.Length, at + 40)];
    }
}
