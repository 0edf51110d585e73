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
            .Select(label => $"{sample.Name} {language}: \"{label.Text}\" {Describe(label)}, {label.Path}"))
            .Concat(languages.Contains(Language.AR) ? FindBackwards(sample, width, height) : []).Distinct()];
    }

    /// <summary>A number or a name that reaches a right-to-left label as it does in English wasn't prepared, and is drawn mirrored.</summary>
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
