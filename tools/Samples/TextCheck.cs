using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>
/// Finds faults in a sample's texts: texts that are unfinished, mirrored, too small or without enough room, numbers without
/// separators, last lines with a single word, and right-to-left sentences that don't begin at the right edge of their box.
/// </summary>
public static partial class TextCheck
{
    private const float LEAST_SHARE = 0.75f, LEAST_PIXELS = 12, SHORT = 0.4f, SHORT_OF_ROOM = 0.9f;

    /// <summary>One line for each text.</summary>
    public static IReadOnlyList<string> Run(Sample sample, IEnumerable<Language> languages, int width = 1920, int height = 1080)
    {
        string[] tightInEnglish = [.. Look(sample, Language.EN, width, height, FindTight).Select(finding => finding.Text)];
        return
        [
            .. languages.SelectMany(language => Look(sample, language, width, height, FindFault)
                .Select(finding => $"{sample.Name} {language}: \"{finding.Text}\" {finding.Fault}, {finding.Path}"))
                .Concat(languages.Contains(Language.AR) ? FindBackwards(sample, width, height) : []).Distinct(),
        ];

        string? FindFault(Label label) =>
            FindTight(label, tightInEnglish) ?? FindUgly(label) ?? FindSmall(label) ?? FindAstray(label);
    }

    /// <summary>Finds numbers without separators, and last lines with a single word, on the screen as it is now.</summary>
    public static IReadOnlyList<string> FindUgly() =>
    [
        .. from label in AllLabels()
           where label.Text.Length > 0
           let fault = FindUgly(label)
           where fault is not null
           select $"\"{label.Text}\" {fault}, {label.SceneObject.Path}",
    ];

    /// <summary>
    /// Finds numbers and names that right-to-left labels draw mirrored, because they weren't passed through
    /// <see cref="Localization.Prepare"/>: they are the same as in English.
    /// </summary>
    private static List<string> FindBackwards(Sample sample, int width, int height)
    {
        HashSet<string> english;
        using (sample.Show(width, height, Language.EN))
            english = [.. AllLabels().Select(label => label.Text)];
        using TestStage stage = sample.Show(width, height, Language.AR);
        return
        [
            .. from label in AllLabels()
               where label.RightToLeft && english.Contains(label.Text) && !label.Text.Any(RightToLeftText.IsRightToLeft)
                   && !english.Contains(Localization.Prepare(label.Text))
               select $"{sample.Name} AR: \"{label.Text}\" reads backwards, {label.SceneObject.Path}",
        ];
    }

    private static IEnumerable<Label> AllLabels() => Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<Label>());

    private static List<(string Text, string Fault, string Path)> Look(
        Sample sample, Language language, int width, int height, Func<Label, string?> findFault)
    {
        using TestStage stage = sample.Show(width, height, language);
        return
        [
            .. from label in AllLabels()
               where label.Text.Length > 0
               let fault = findFault(label)
               where fault is not null
               select (label.Text, fault, label.SceneObject.Path),
        ];
    }

    // Leaves out texts that are as tight in English, which are mostly names and numbers.
    private static string? FindTight(Label label, string[] tightInEnglish) =>
        tightInEnglish.Any(text => Bare(label.Text) == Bare(text) || Bare(label.Text) == Bare(Localization.Prepare(text))) ? null : FindTight(label);

    // Only letters and digits, because each language has its own separators.
    private static string Bare(string text) => string.Concat(Tag().Replace(text, "").Where(char.IsLetterOrDigit));

    private static string? FindTight(Label label) =>
        Unfinished().IsMatch(label.Text) ? "is unfinished"
        : label.IsCutOff ? "is cut off"
        : label.FontSize / label.MaxFontSize is < LEAST_SHARE and var share ? $"has room for {share:P0} of its size"
        : null;

    private static string? FindUgly(Label label) =>
        !label.RightToLeft && LongNumber().IsMatch(Tag().Replace(label.Text, " ")) ? "has a number without separators"
        : LeavesWord([.. label.Lines]) ? "leaves a single word for its last line"
        : null;

    // On the map, the size depends on how near the camera is.
    private static string? FindSmall(Label label) =>
        label.SceneObject.GetInParents<Canvas>() is { IsInMap: false }
        && label.SmallestSize * label.Transform.WorldScale.Y is < LEAST_PIXELS and var pixels ? $"is {pixels:0.#} pixels small" : null;

    // A long word may stand alone in the last line. The line above ends in a space, unless the text has a line break there.
    private static bool LeavesWord(string[] lines) => lines is [.., var above, var last]
        && last.Length > 0 && !last.Contains(' ') && above.EndsWith(' ') && last.Length < SHORT * above.Length;

    private static string? FindAstray(Label label) =>
        label is Caption { RightToLeft: true, Alignment: TextAlignment.Left, LocalizesAlignment: false }
        && label.Text.EndsWith('.') && label.GetPreferredSize().X < SHORT_OF_ROOM * label.Width ? "is a sentence that begins in the middle" : null;

    // A key that has no text, or a place that nobody filled in.
    [GeneratedRegex(@"\[[A-Z0-9_]{3,}\]|\{\d\}")]
    private static partial Regex Unfinished();

    // "x20000" or "1350", but neither "June 2026" nor a part of a name.
    [GeneratedRegex(@"(?<![\w#.,])(x\d|(?!(19|20)\d\d\b)\d)\d{3,}(?!\.?\w)")]
    private static partial Regex LongNumber();

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tag();
}
