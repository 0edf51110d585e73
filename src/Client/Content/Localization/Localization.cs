using System.Globalization;
using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>
/// Every text that the player reads: found by its key in the player's language, and made ready for a label.
/// </summary>
public static class Localization
{
    private const string KEY_NOT_FOUND = "[{0}]";

    // A language is read when it is first needed, because reading all twelve would delay the start.
    private static readonly Dictionary<Language, Dictionary<string, string>> strings = [];
    private static readonly Dictionary<Language, Dictionary<string, string>> countryNames = [];
    private static Language selectedLanguage;
    private static bool initialized;
    private static string? readFrom;

    static Localization() => SharedState.Register(Reset);

    /// <summary>Labels that are already shown keep their language, so the caller has to build the scene again.</summary>
    public static Language SelectedLanguage
    {
        get
        {
            InitializeIfNeeded();
            return selectedLanguage;
        }
        set
        {
            InitializeIfNeeded();
            selectedLanguage = value;
            StoredLanguage.Write(value.ToString());
        }
    }

    public static LanguageDirection SelectedLanguageDirection =>
        SelectedLanguage is Language.AR or Language.FA ? LanguageDirection.RightToLeft : LanguageDirection.LeftToRight;

    /// <summary>Whether the language joins its letters. Then a space has to separate a number from its unit.</summary>
    public static bool SelectedLanguageCursive => SelectedLanguageDirection == LanguageDirection.RightToLeft;

    /// <summary>Writes numbers and dates ("d", "f") as the player's language does.</summary>
    public static CultureInfo SelectedLanguageCulture => LanguageCultures.Of(SelectedLanguage);

    public static string LocalizeKey(LocKey key) => LocalizeString(key.ToString());

    public static string LocalizeString(string key)
    {
        if (!GetLanguageStrings(SelectedLanguage).TryGetValue(key, out string? text))
            return string.Format(KEY_NOT_FOUND, key);
        if (text.Length > 0)
            return text;
        Log.Warning($"Could not find key {key} for current language {selectedLanguage}");
        return GetLanguageStrings(Language.EN).GetValueOrDefault(key) ?? string.Format(KEY_NOT_FOUND, key);
    }

    /// <summary>Chooses the player's language from a text that the server sent in several. The keys are the languages' names.</summary>
    public static string GetLocalizedString(IReadOnlyDictionary<string, string> texts)
    {
        if (texts.GetValueOrDefault(SelectedLanguage.ToString()) is { Length: > 0 } text)
            return text;
        Log.Warning($"Could not find string for current language {selectedLanguage}");
        return texts.GetValueOrDefault(nameof(Language.EN)) ?? "";
    }

    /// <inheritdoc cref="GetStrings(string)"/>
    public static Dictionary<Language, string>? GetStrings(LocKey key) => GetStrings(key.ToString());

    /// <summary>One text in every language. Null when English doesn't have it.</summary>
    public static Dictionary<Language, string>? GetStrings(string key) => GetLanguageStrings(Language.EN).ContainsKey(key)
        ? Enum.GetValues<Language>().ToDictionary(language => language, language => GetStringIn(language, key))
        : null;

    /// <summary>One text in the given language, and not in the player's.</summary>
    public static string GetStringIn(Language language, string key)
    {
        if (GetLanguageStrings(language).TryGetValue(key, out string? text))
            return text;
        Log.Error($"Could not find key {key} for language {language}");
        return "";
    }

    public static IReadOnlyDictionary<string, string> GetLanguageStrings(Language language) =>
        Find(strings, language, "Localization", "localization", place: "");

    /// <summary>By its code ("FR") or a variant of it ("HK-alt-short").</summary>
    public static string GetCountryName(string country)
    {
        const string PLACE = "main.{0}.localeDisplayNames.territories";
        if (Find(countryNames, SelectedLanguage, "CountryNames", "country names", PLACE).TryGetValue(country, out string? name))
            return name;
        Log.Error($"Could not find country {country} for language {selectedLanguage}");
        return "";
    }

    /// <summary>A text of the game with its values, ready to be shown.</summary>
    public static string Say(LocKey key, params ReadOnlySpan<object?> values) => Prepare(Fill(key, values));

    /// <summary>A text with its values and their <see cref="Plurals"/>, as a piece of a longer text that is prepared later.</summary>
    public static string Fill(LocKey key, params ReadOnlySpan<object?> values) =>
        values.IsEmpty ? LocalizeKey(key) : Plurals.Format(SelectedLanguage, LocalizeKey(key), values);

    /// <summary>Makes a text ready for a label. Must be called once for each text, when it is complete and has its tags.</summary>
    public static string Prepare(string text) =>
        SelectedLanguageDirection == LanguageDirection.RightToLeft ? RightToLeftText.Arrange(text) : text;

    /// <summary>Keeps the words of a left-to-right name in their order inside right-to-left text.</summary>
    public static string WrapInLtr(string text) =>
        SelectedLanguageDirection == LanguageDirection.RightToLeft && !text.Any(RightToLeftText.IsRightToLeft)
            ? $"<ltr>{text}</ltr>"
            : text;

    /// <summary>Forgets the selected language, and resets where it is stored.</summary>
    public static void Reset()
    {
        initialized = false;
        StoredLanguage.Reset();
    }

    private static void InitializeIfNeeded()
    {
        if (initialized)
            return;
        selectedLanguage = StoredLanguage.Load(out bool isStored);
        initialized = true;
        if (!isStored)
            StoredLanguage.Write(selectedLanguage.ToString());   // not before, because an alert about an error needs the language
    }

    /// <param name="place">Where in the file the texts are; {0} is the language in small letters.</param>
    private static Dictionary<string, string> Find(
        Dictionary<Language, Dictionary<string, string>> tables, Language language, string folder, string what, string place)
    {
        if (readFrom != Resources.Folder)
        {
            strings.Clear();
            countryNames.Clear();
            readFrom = Resources.Folder;
        }
        if (tables.TryGetValue(language, out Dictionary<string, string>? table))
            return table;

        string suffix = language.ToString().ToLowerInvariant();
        string file = $"{folder}/{suffix}.json";
        if (!Resources.Exists(file))
            Log.Error($"Missing {what} file for language {language}");
        else if (Resources.ReadText(file) is { } json)
            table = Read(file, json, string.Format(place, suffix));

        table ??= [];
        tables[language] = table;
        return table;
    }

    // Reads token by token, which takes a third of the time of parsing the file into JObjects.
    private static Dictionary<string, string>? Read(string file, string json, string place)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(json));
            while (reader.Read() && (reader.TokenType != JsonToken.StartObject || reader.Path != place)) { }
            var table = new Dictionary<string, string>();
            while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
                table[(string)reader.Value!] = reader.ReadAsString() ?? "";
            return reader.TokenType == JsonToken.EndObject ? table : throw new JsonException($"\"{file}\" ends too early.");
        }
        catch (JsonException error)
        {
            Log.Error(file, error);
            return null;
        }
    }
}
