namespace EmberAndOath.Client;

/// <summary>Stores the player's language. At the first start this is the language of the operating system.</summary>
internal static class StoredLanguage
{
    /// <summary>Gives the stored setting, or null at the first start.</summary>
    public static Func<string?> Read { get; set; } = null!;

    public static Action<string> Write { get; set; } = null!;

    /// <summary>Gives the language of the operating system in small letters ("fr").</summary>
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
        return language == Language.FA && !isStored ? Language.EN : language;   // Persian is only used when the player selects it
    }

    private static Language Parse(string name) =>
        Enum.GetValues<Language>().FirstOrDefault(language => language.ToString() == name, Language.EN);
}
