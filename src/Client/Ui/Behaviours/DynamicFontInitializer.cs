using System.Diagnostics;

namespace EmberAndOath.Client;

/// <summary>
/// Loads the letters of Russian or Arabic at the start, if that is the language, so that the first screen isn't delayed.
/// </summary>
public sealed class DynamicFontInitializer : Component
{
    private const string RUSSIAN = "АаБбВвГгДдЕеЁёЖжЗзИиЙйКкЛлМмНнОоПпРрСсТтУуФфХхЦцЧчШшЩщЪъЫыЬьЭэЮюЯя";

    public required TextFormat fontAsset;

    protected override void Start()
    {
        long start = Stopwatch.GetTimestamp();
        string letters = Localization.SelectedLanguage switch
        {
            Language.RU => RUSSIAN,
            Language.AR => $" {Letters('\u0622', '\u063A')}{Letters('\u0640', '\u064A')}",
            _ => "",
        };
        if (letters.Length > 0)
            TextLayout.Create(letters, fontAsset, float.PositiveInfinity, float.PositiveInfinity).Dispose();
        Log.Info($"Initialized dynamic fonts in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.###}s");
    }

    private static string Letters(char first, char last) => string.Concat(Enumerable.Range(first, last - first + 1).Select(code => (char)code));
}
