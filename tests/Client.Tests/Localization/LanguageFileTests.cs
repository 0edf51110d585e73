/*
 * Checks each shipped language file against the keys of LocKey, the English file, the plural rules
 * and the fonts. Languages makes one case of each JSON file, so a new language is tested without a
 * change here. The tests load the file through Read, and most compare an empty list with the
 * offending keys or characters, so a failure names them.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed partial class LanguageFileTests
{
    /// <summary>
    /// Shared by the cases of all languages: a style's fonts are opened when its first character is
    /// checked, then kept under the name of the style.
    /// </summary>
    private static readonly ConcurrentDictionary<string, SKFont[]> fonts = [];

    public static TheoryData<string> Languages =>
        new(Directory.GetFiles(Resources.PathOf("Localization"), "*.json").Select(path => Path.GetFileNameWithoutExtension(path)));

    [Theory, MemberData(nameof(Languages))]
    public void Every_text_is_there(string language)
    {
        Dictionary<string, string> texts = Read(language);
        // A missing key gives null, so it is reported just like a blank text.
        Assert.Equal([], Enum.GetNames<LocKey>().Where(key => string.IsNullOrWhiteSpace(texts.GetValueOrDefault(key))));
    }

    [Theory, MemberData(nameof(Languages))]
    public void No_text_is_left_over(string language) =>
        Assert.Equal([], Read(language).Keys.Except(Enum.GetNames<LocKey>()));

    /// <summary>
    /// Guards the number behind a key: if a new key pushed this one to 2045, the test would fail.
    /// </summary>
    [Fact]
    public void New_texts_leave_the_numbers_of_the_others_as_they_are() => Assert.Equal(2044, (int)LocKey.WORKERS_DISTRICT);

    [Theory, MemberData(nameof(Languages))]
    public void Tags_are_those_of_English(string language)
    {
        Dictionary<string, string> english = Read("en");
        // Tags sorts what it finds, so a translation may move a tag but not drop, add or change
        // one. A key that English lacks makes the lookup throw.
        Assert.Equal([], Read(language).Where(text => Tags(text.Value) != Tags(english[text.Key])).Select(text => text.Key));
    }

    [Theory, MemberData(nameof(Languages))]
    public void Every_text_can_be_filled_in(string language)
    {
        // A brace or bar that is still there after filling belongs to a placeholder that was not
        // understood.
        foreach (string text in Read(language).Values)
            Assert.DoesNotMatch("[{}|]", Plurals.Format(Named(language), text, 1, 2, 3, 4));
    }

    [Theory, MemberData(nameof(Languages))]
    public void Every_choice_by_a_number_has_all_forms_of_its_language(string language)
    {
        int forms = Plurals.FormsOf(Named(language)).Length;
        Assert.Equal([], Read(language).Where(text => Placeholder().Matches(text.Value).Any(IsIncomplete)).Select(text => text.Key));

        // A plain {0} has no forms and passes. With three forms in the language, "a|b" is
        // incomplete; in a language with a single form, any choice is reported.
        bool IsIncomplete(Match placeholder) =>
            placeholder.Groups["forms"] is { Success: true } given && (forms == 1 || given.Value.Split('|').Length != forms);
    }

    // A form may spell its number out ("one troop"), but no form that stands for many numbers.
    [Theory, MemberData(nameof(Languages))]
    public void Every_text_shows_the_numbers_that_English_shows(string language)
    {
        Dictionary<string, string> english = Read("en");
        // The last digits decide the form: in Russian 121 takes one, 122 few and 111 many, while
        // in Arabic 103 takes few and 200 other.
        foreach (int number in (int[])[103, 111, 121, 122, 200])
        {
            Assert.Equal([], Read(language)
                .Where(text => Shown(Named(language), text.Value, number) != Shown(Language.EN, english[text.Key], number))
                .Select(text => text.Key));
        }

        static string Shown(Language language, string text, int number)
        {
            // Adding thousands keeps the last three digits, so the four values call for the same
            // form and still differ: 103 gives 7103, 14103, 21103 and 28103.
            object[] values = [.. Enumerable.Range(1, 4).Select(place => 7000 * place + number)];
            string filled = Plurals.Format(language, text, values);
            return string.Join(' ', values.Where(value => filled.Contains($"{value}")));
        }
    }

    [Theory, MemberData(nameof(Languages))]
    public void Every_character_has_a_shape_in_the_fonts_for_titles_and_for_text(string language)
    {
        string texts = Tag().Replace(string.Concat(Read(language).Values), "");
        // These languages are drawn with the joined shapes of their letters, so the fonts must
        // have those and not just the characters in the file.
        if (language is "ar" or "fa")
            texts = RightToLeftText.Arrange(texts);
        Assert.Equal([], texts.Distinct().Where(character => !CanDraw("display 800", character)));
        Assert.Equal([], texts.Distinct().Where(character => !CanDraw("body 600", character)));
    }

    // Leaves out the fonts of last resort, which are only for what players write.
    private static bool CanDraw(string style, char character) =>
        fonts.GetOrAdd(style, Open).Any(font => font.ContainsGlyph(character));

    /// <summary>
    /// Reads the one line "style: file, file" of the list. Single throws if the style is absent or
    /// listed twice.
    /// </summary>
    private static SKFont[] Open(string style) =>
    [
        .. Resources.ReadText("Fonts/fonts.txt")!.Split('\n').Single(line => line.StartsWith($"{style}:"))[(style.Length + 1)..]
            .Split(',', StringSplitOptions.TrimEntries)
            .Select(file => new SKFont(SKTypeface.FromFile(Resources.PathOf($"Fonts/{file}")))),
    ];

    // Leaves out the tags for the direction of a name, which differ between languages.
    private static string Tags(string text) =>
        string.Join(' ', Tag().Matches(text).Select(match => match.Value).Where(tag => !tag.Contains("ltr")).Order(StringComparer.Ordinal));

    /// <summary>
    /// The files have lower-case names and the enum upper-case ones, so "en" has to find EN.
    /// </summary>
    private static Language Named(string language) => Enum.Parse<Language>(language, ignoreCase: true);

    private static Dictionary<string, string> Read(string language) =>
        JsonConvert.DeserializeObject<Dictionary<string, string>>(Resources.ReadText($"Localization/{language}.json")!)!;

    [GeneratedRegex(@"\{\d(:(?<forms>[^}]*))?\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Tag();
}
