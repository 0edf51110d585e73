namespace EmberAndOath.Client;

/// <summary>How keys are spelt in the stored settings and on the screen: "Tab", "C", "PageUp", "Ö".</summary>
public static class KeyNames
{
    public static string Of(Key key) => key > Key.CHARACTER
        ? $"{char.ToUpperInvariant((char)(key - Key.CHARACTER))}"
        : string.Concat(key.ToString().Split('_').Select(word => word[0] + word[1..].ToLowerInvariant()));

    /// <summary><see cref="Key.NONE"/> for a name that no key has.</summary>
    public static Key Find(string name) => Array.Find(Enum.GetValues<Key>(), key => Of(key) == name) is var key and not Key.NONE ? key
        : name.Length == 1 ? Key.CHARACTER + char.ToLowerInvariant(name[0])
        : Key.NONE;
}
