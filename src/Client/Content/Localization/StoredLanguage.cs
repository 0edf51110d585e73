namespace EmberAndOath.Client;

/// <summary>The player's choice of language. Before there is one, the system's language is taken and kept.</summary>
internal static class StoredLanguage
{
    /// <summary>The setting as it was stored; none before the first start.</summary>
    public static Func<string?> Read { get; set; } = null!;

    public static Action<string> Write { get; set; } = null!;

    /// <summary>The system's language in small letters ("fr").</summary>
    public static Func<string> System { get; set; } = null!;

    static StoredLanguage() => Reset();

    public static void Reset()
    {
        Read = static () => PersistentData.GetString(Variables.LANGUAGE, null);
        Write = static name =>
        {
            PersistentData.SetString(Variables.LANGUAGE, name);
            PersistentData.Save();
        };
        System = static () => SystemLanguage.Code;
    }

    public static Language Load(out bool isStored)
    {
        string? stored = Read();
        isStored = stored != null;
        Language language = Parse(stored ?? System().ToUpperInvariant());
        return language == Language.FA && !isStored ? Language.EN : language;   // Persian is chosen by hand only
    }

    private static Language Parse(string name) =>
        Enum.GetValues<Language>().FirstOrDefault(language => language.ToString() == name, Language.EN);
}
