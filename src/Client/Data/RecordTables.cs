namespace EmberAndOath.Client;

internal static class RecordTables
{
    /// <summary>The entry under a key, which is a new, empty one if there was none.</summary>
    public static TValue FindOrCreate<TKey, TValue>(this Dictionary<TKey, TValue> table, TKey key) where TKey : notnull where TValue : new() =>
        table.TryGetValue(key, out TValue? found) ? found : table[key] = new TValue();
}
