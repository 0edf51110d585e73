using System.Globalization;
using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>
/// Every text that the player reads: found by its key in the player's language, and made ready for a label.
/// </summary>
public static class Localization
{
    private const string KEY_NOT_FOUND = "[{0}]";

    // A language is read when somebody first wants it. Nobody needs twelve of them at the start, when every moment counts.
    private static readonly Dictionary<Language, Dictionary<string, string>> strings = [];
    private static readonly Dictionary<Language, Dictionary<string, string>> countryNames = [];
    private static Language selectedLanguage;
    private static bool initialized;
    private static string? readFrom;

    static Localization() => SharedState.Register(Reset);

    /// <summary>Labels that are already shown keep their language; the caller builds the scene again.</summary>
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

    /// <summary>Numbers and their units are kept apart where letters are joined.</summary>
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

    /// <summary>The player's language from texts that the server sends in several, by the names of the languages.</summary>
    public static string GetLocalizedString(IReadOnlyDictionary<string, string> texts)
    {
        if (texts.GetValueOrDefault(SelectedLanguage.ToString()) is { Length: > 0 } text)
            return text;
        Log.Warning($"Could not find string for current language {selectedLanguage}");
        return texts.GetValueOrDefault(nameof(Language.EN)) ?? "";
    }

    /// <inheritdoc cref="GetStrings(string)"/>
    public static Dictionary<Language, string>? GetStrings(LocKey key) => GetStrings(key.ToString());

    /// <summary>One text in every language, in their order; none when English doesn't know it.</summary>
    public static Dictionary<Language, string>? GetStrings(string key) => GetLanguageStrings(Language.EN).ContainsKey(key)
        ? Enum.GetValues<Language>().ToDictionary(language => language, language => GetStringIn(language, key))
        : null;

    /// <summary>One text in one language, whichever the player has.</summary>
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

    /// <summary>A text with its values and their <see cref="Plurals"/>, not yet prepared: a piece of a longer text.</summary>
    public static string Fill(LocKey key, params ReadOnlySpan<object?> values) =>
        values.IsEmpty ? LocalizeKey(key) : Plurals.Format(SelectedLanguage, LocalizeKey(key), values);

    /// <summary>Every text goes through here once, complete and with its tags, on its way to a label.</summary>
    public static string Prepare(string text) =>
        SelectedLanguageDirection == LanguageDirection.RightToLeft ? RightToLeftText.Arrange(text) : text;

    /// <summary>Keeps a name together that stands in right-to-left text but isn't written so.</summary>
    public static string WrapInLtr(string text) =>
        SelectedLanguageDirection == LanguageDirection.RightToLeft && !text.Any(RightToLeftText.IsRightToLeft)
            ? $"<ltr>{text}</ltr>"
            : text;

    /// <summary>Forgets the choice of language and where it is kept.</summary>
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
            StoredLanguage.Write(selectedLanguage.ToString());   // only now: a store that can't be written says so in this language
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

        string suffix = language.ToString().ToLowerInvariant(), file = $"{folder}/{suffix}.json";
        if (!Resources.Exists(file))
            Log.Error($"Missing {what} file for language {language}");
        else if (Resources.ReadText(file) is { } json)
            table = Read(file, json, string.Format(place, suffix));
        return tables[language] = table ?? [];
    }

    // Word by word, which takes a third of the time that building a tree of objects does.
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
