/*
 * Sums up a finished match in a few figures and a short hash of its written state, by which runs
 * can be compared.
 */
using System.Security.Cryptography;
using System.Text;
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

public sealed record MatchResult(string Map, string Winners, int Rounds, double Milliseconds, string Hash)
{
    public static MatchResult Of(Game game, TimeSpan time) => new(
        game.Map.Id ?? "",
        string.Join(" and ", game.Players.Where(player => player.Won).Select(player => player.Name)),
        game.RoundNumber,
        time.TotalMilliseconds,
        HashOf(game.Write()));

    /// <summary>
    /// Keeps the first 4 bytes, 8 hex digits: different hashes prove different texts, while equal
    /// ones only make equality very likely.
    /// </summary>
    public static string HashOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 4);

    public override string ToString() => $"{Map}: {Winners} won, {Rounds} rounds, {Milliseconds:F0} ms, hash {Hash}";
}
