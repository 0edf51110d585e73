using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>Finds what players of other languages would frown at on a sample: texts without enough room, and unfinished ones.</summary>
public static partial class TextCheck
{
    private const float LEAST_SHARE = 0.75f;

    /// <summary>One line for each text. What is as bad in English is left out: names and numbers have no language.</summary>
    public static IReadOnlyList<string> Run(Sample sample, IEnumerable<Language> languages, int width = 1920, int height = 1080)
    {
        string[] english = [.. FindFaulty(sample, Language.EN, width, height, []).Select(label => label.Text)];
        return [.. languages.SelectMany(language => FindFaulty(sample, language, width, height, english)
            .Select(label => $"{sample.Name} {language}: \"{label.Text}\" {Describe(label)}, {label.Path}")).Distinct()];
    }

    private static List<(string Text, string Path, float Share, bool IsCutOff)> FindFaulty(
        Sample sample, Language language, int width, int height, string[] known)
    {
        using TestStage stage = sample.Show(width, height, language);
        HashSet<string> shownAlike = [.. known, .. known.Select(Localization.Prepare)];
        return
        [
            .. from scene in Scenes.All
               from label in scene.Root.GetAllBelow<Label>()
               where label.Text.Length > 0 && !shownAlike.Contains(label.Text)
               let share = label.FontSize / label.MaxFontSize
               where label.IsCutOff || share < LEAST_SHARE || Unfinished().IsMatch(label.Text)
               select (label.Text, label.SceneObject.Path, share, label.IsCutOff),
        ];
    }

    private static string Describe((string Text, string Path, float Share, bool IsCutOff) label) =>
        Unfinished().IsMatch(label.Text) ? "is unfinished"
        : label.IsCutOff ? "is cut off"
        : $"has room for {label.Share:P0} of its size";

    // A key that has no text, or a place that nobody filled in.
    [GeneratedRegex(@"\[[A-Z0-9_]{3,}\]|\{\d\}")]
    private static partial Regex Unfinished();
}
