/*
 * Fetches the value under a key, and makes and stores it first only if the key is missing; a
 * stored null counts as present.
 */
namespace EmberAndOath.Server;

public static class DictionaryExtensions
{
    public static TValue GetOrAdd<TKey, TValue>(this Dictionary<TKey, TValue> table, TKey key, Func<TValue> make) where TKey : notnull =>
        table.TryGetValue(key, out TValue? value) ? value : table[key] = make();

    public static TValue GetOrAdd<TKey, TValue>(this Dictionary<TKey, TValue> table, TKey key) where TKey : notnull where TValue : new() =>
        table.GetOrAdd(key, () => new TValue());
}
