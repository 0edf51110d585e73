/*
 * Checks how the game picks and stores its language, and how texts, dates and country names follow
 * from it. The state is static and shared: the constructor diverts the log and starts in English,
 * and Dispose puts the log and the resource folder back. Start replaces the stored language by a
 * variable, and Ship moves the resources to a temporary folder holding only the files a test
 * writes. A test that ships files does so before Start, which resets Localization.
 */
using System.Text.RegularExpressions;

namespace EmberAndOath.Client.Tests;

public sealed class LocalizationTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this and the log writer are
    /// remembered before the test replaces anything.
    /// </summary>
    private readonly string shipped = Resources.Folder;
    private readonly string own = Directory.CreateTempSubdirectory().FullName;
    private readonly Action<LogLevel, string> write = Log.Write;
    private readonly List<string> log = [];

    public LocalizationTests()
    {
        Log.Write = (_, line) => log.Add(line);
        Start(stored: "EN");
    }

    public void Dispose()
    {
        Log.Write = write;
        Resources.Folder = shipped;
        Localization.Reset();
        Directory.Delete(own, recursive: true);
    }

    /// <summary>
    /// With nothing stored, the system's language is taken if it is offered, otherwise English, and
    /// the choice is stored. A stored name must match exactly: "ko" and "3" lead to English, not to
    /// the system's French, and stay stored as they were.
    /// </summary>
    [Theory]
    [InlineData(null, "fr", Language.FR, "FR")]
    [InlineData(null, "sv", Language.EN, "EN")]
    [InlineData(null, "fa", Language.EN, "EN")]   // Persian is only ever chosen by hand
    [InlineData("FA", "fr", Language.FA, "FA")]
    [InlineData("ko", "fr", Language.EN, "ko")]
    [InlineData("3", "fr", Language.EN, "3")]
    public void The_first_language_is_the_stored_one_or_the_systems(string? stored, string system, Language chosen, string kept)
    {
        Start(stored, system);
        Assert.Equal(chosen, Localization.SelectedLanguage);
        Assert.Equal(kept, StoredLanguage.Read());
    }

    [Fact]
    public void Choosing_a_language_stores_it()
    {
        Localization.SelectedLanguage = Language.TR;
        Assert.Equal("TR", StoredLanguage.Read());
        Assert.Equal("Türkiye", Localization.GetCountryName("TR"));
    }

    [Fact]
    public void Texts_are_found_in_the_players_language()
    {
        // In Spanish PLAY is empty and JOIN is missing, and the other languages have no file at
        // all.
        Ship("en", """{ "OK": "OK", "PLAY": "Play", "JOIN": "Join" }""");
        Ship("es", """{ "OK": "Vale", "PLAY": "" }""");
        Start("ES");

        Assert.Equal("Vale", Localization.LocalizeKey(LocKey.OK));
        // An empty text is replaced by the English one and logged. A key missing from the Spanish
        // file gives its name in brackets instead, although English has JOIN.
        Assert.Equal("Play", Localization.LocalizeKey(LocKey.PLAY));
        Assert.Equal("Could not find key PLAY for current language ES", log[^1]);
        Assert.Equal("[JOIN]", Localization.LocalizeKey(LocKey.JOIN));
        Assert.Null(Localization.GetStrings("NOWHERE"));
        // English and Spanish come first; a language without a file gives an empty text, not a
        // gap.
        Assert.Equal(["OK", "Vale", ""], Localization.GetStrings(LocKey.OK)!.Values.Take(3));
        Assert.Contains("Could not find key OK for language KO", log);
        Assert.Contains("Missing localization file for language KO", log);
        Assert.Equal("", Localization.GetCountryName("FR"));
        Assert.Contains("Missing country names file for language ES", log);
    }

    [Fact]
    public void A_damaged_file_leaves_the_others_readable()
    {
        Ship("en", """{ "OK": "OK" }""");
        // The JSON breaks off in the middle, so Spanish has no texts and shows the key in
        // brackets, while English can still be chosen and read.
        Ship("es", """{ "OK": """);
        Start("ES");
        Assert.Equal("[OK]", Localization.LocalizeKey(LocKey.OK));
        Localization.SelectedLanguage = Language.EN;
        Assert.Equal("OK", Localization.LocalizeKey(LocKey.OK));
    }

    [Fact]
    public void What_the_server_sends_falls_back_to_English()
    {
        Localization.SelectedLanguage = Language.ES;
        Assert.Equal("Hola", Localization.GetLocalizedString(new Dictionary<string, string> { ["EN"] = "Hello", ["ES"] = "Hola" }));
        // An empty text counts as missing, so English steps in. With no texts at all the result is
        // empty, not null.
        Assert.Equal("Hello", Localization.GetLocalizedString(new Dictionary<string, string> { ["EN"] = "Hello", ["ES"] = "" }));
        Assert.Equal("", Localization.GetLocalizedString(new Dictionary<string, string>()));
    }

    [Fact]
    public void Only_right_to_left_languages_rearrange_a_text()
    {
        Assert.Equal("123", Localization.Prepare("123"));
        Assert.Equal("abc", Localization.WrapInLtr("abc"));
        Localization.SelectedLanguage = Language.AR;
        // The label draws the first character rightmost, so a number has to be turned round to
        // read 123 on the screen.
        Assert.Equal("321", Localization.Prepare("123"));
        Assert.Equal("<ltr>abc</ltr>", Localization.WrapInLtr("abc"));
        // A text that is itself written from the right needs no tags, even in Arabic.
        Assert.Equal("سلام", Localization.WrapInLtr("سلام"));
    }

    /// <summary>
    /// The ninth of March, so that a day and month in the wrong order would show.
    /// </summary>
    [Theory]
    [InlineData(Language.EN, "3/9/2027")]
    [InlineData(Language.AR, "3/9/2027")]
    [InlineData(Language.FR, "09/03/2027")]
    [InlineData(Language.DE, "09.03.2027")]
    [InlineData(Language.TR, "9.03.2027")]
    [InlineData(Language.KO, "2027. 3. 9.")]
    public void Dates_are_written_as_the_player_writes_them(Language language, string date)
    {
        Localization.SelectedLanguage = language;
        Assert.Equal(date, new DateTime(2027, 3, 9).ToString("d", Localization.SelectedLanguageCulture));
    }

    [Theory]
    [InlineData(Language.EN, "Tuesday, March 9, 2027")]
    [InlineData(Language.AR, "الثلاثاء, مارس 9, 2027")]
    [InlineData(Language.FA, "سه\u200Cشنبه, مارس 9, 2027")]
    [InlineData(Language.DE, "Dienstag, 9. März 2027")]
    public void Days_and_months_have_their_names_in_the_players_language(Language language, string date)
    {
        Localization.SelectedLanguage = language;
        Assert.Equal(date, new DateTime(2027, 3, 9).ToString("D", Localization.SelectedLanguageCulture));
    }

    [Fact]
    public void The_number_of_a_cup_comes_last()
    {
        Localization.SelectedLanguage = Language.AR;
        // The serie counts from zero, so 3 is cup 4, and "#4" stands reversed in the arranged
        // text.
        string title = Localization.Prepare(EventTexts.Title(GameEventType.ELIMINATION_2V2, serie: 3));
        Assert.EndsWith("2v2 4#", Regex.Replace(title, "<[^>]+>", ""));   // each of the two is drawn from its last character on
    }

    [Fact]
    public void Every_country_has_a_name_in_every_language()
    {
        foreach (Language language in Enum.GetValues<Language>())
        {
            Localization.SelectedLanguage = language;
            // Only names of two letters are taken as country codes. The two alternative short
            // names are no enum members, so they are added by hand.
            foreach (string code in Enum.GetNames<Country>().Where(name => name.Length == 2).Append("HK-alt-short").Append("PS-alt-short"))
                Assert.NotEqual("", Localization.GetCountryName(code));
        }
    }

    [Fact]
    public void A_crash_is_explained_in_the_players_language_or_else_in_English()
    {
        Localization.SelectedLanguage = Language.DE;
        Assert.Equal("Das Spiel kann nicht weitergehen. Bitte starte es neu.\n\nNo window", CrashNotice.Describe(new IOException("No window")));
        // The folder is empty, so even with German selected the notice has to do without a
        // language file.
        Resources.Folder = own;
        Assert.StartsWith("The game can’t go on.", CrashNotice.Describe(new FileNotFoundException()));
    }

    private static void Start(string? stored, string system = "en")
    {
        Localization.Reset();
        // Both functions capture this variable, so a test reads back what the game has stored.
        // Null stands for a player who has never chosen.
        string? kept = stored;
        StoredLanguage.Read = () => kept;
        StoredLanguage.Write = name => kept = name;
        StoredLanguage.System = () => system;
    }

    /// <summary>
    /// Calls add up in the same folder, so a test can ship several languages one after the other.
    /// </summary>
    private void Ship(string language, string json)
    {
        Resources.Folder = own;
        Directory.CreateDirectory(Path.Combine(own, "Localization"));
        File.WriteAllText(Path.Combine(own, "Localization", $"{language}.json"), json);
    }
}
