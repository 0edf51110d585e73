namespace EmberAndOath.Client;

internal static class RecordTables
{
    /// <summary>Adds a new, empty entry if the key has none.</summary>
    public static TValue FindOrCreate<TKey, TValue>(this Dictionary<TKey, TValue> table, TKey key) where TKey : notnull where TValue : new()
    {
        if (table.TryGetValue(key, out TValue? found))
            return found;

        var created = new TValue();
        table.Add(key, created);
        return created;
    }
}
