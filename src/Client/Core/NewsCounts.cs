namespace EmberAndOath.Client;

/// <summary>
/// Counts what the player hasn't seen yet in one area, such as the shop, by keys. A sum is the count of all keys that begin
/// with its name and "_": "offers_daily" counts in "offers". Everything counts in <see cref="TOTAL"/>.
/// </summary>
/// <param name="sums">The names of the sums, without <see cref="TOTAL"/>.</param>
public sealed class NewsCounts(params string[] sums)
{
    public const string TOTAL = "total";

    /// <summary>Raised by the code that has changed counts, once after all changes.</summary>
    public readonly Signal OnChanged = new();

    private readonly Dictionary<string, int> counts = [];

    public int this[string key]
    {
        get => key == TOTAL || sums.Contains(key) ? KeysIn(key).Sum(part => counts[part]) : counts.GetValueOrDefault(key);
        set => counts[key] = value;
    }

    /// <summary>Sets all counts to 0 whose keys begin with this name and "_"; with <see cref="TOTAL"/>, all counts.</summary>
    /// <param name="except">A key whose count is kept.</param>
    /// <returns>Whether one of them was above 0.</returns>
    public bool Clear(string group, string? except = null)
    {
        List<string> unseen = [.. KeysIn(group).Where(key => key != except && counts[key] > 0)];
        unseen.ForEach(key => counts[key] = 0);
        return unseen.Count > 0;
    }

    private IEnumerable<string> KeysIn(string group) =>
        group == TOTAL ? counts.Keys : counts.Keys.Where(key => key.StartsWith(group + "_", StringComparison.Ordinal));
}
