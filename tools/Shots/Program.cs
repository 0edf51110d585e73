using EmberAndOath.Client;
using EmberAndOath.Engine;

namespace EmberAndOath.Shots;

/// <summary>Draws screens to pictures without a display, from the samples that stand beside them.</summary>
public static class Program
{
    private const string USAGE = """
        list                               names all samples
        <name or all> <folder> [options]   draws them; the start of a name is enough: "Atlas" for all pictures
            --size 1920x1080
            --language DE
        check <name or all> [options]      finds texts that are cut off, tiny or unfinished, in all languages or one
        bench <name> [--frames 300]        measures its frames
        """;

    public static int Main(string[] args)
    {
        if (args is ["list"])
        {
            foreach (Sample sample in FindSamples())
                Console.WriteLine(sample.Name);
            return 0;
        }

        if (args is ["bench", var measured, .. var rest])
            return Measure(measured, rest);

        if (args.Length < 2 || Options.Read(args[2..]) is not { } options)
        {
            Console.Error.WriteLine(USAGE);
            return 1;
        }

        // What samples store is none of the player's business.
        DirectoryInfo settings = Directory.CreateTempSubdirectory("shots");
        try
        {
            return args[0] == "check" ? Check(args[1], settings.FullName, options) : Draw(args[0], args[1], settings.FullName, options);
        }
        finally
        {
            settings.Delete(recursive: true);
        }
    }

    private static IEnumerable<Sample> FindSamples() => Sample.FindAll().Concat(AtlasSheets.FindAll());

    private static int Measure(string name, string[] args)
    {
        int frames = 300;
        if (args is not [] && !(args is ["--frames", var number] && int.TryParse(number, out frames) && frames > 0))
        {
            Console.Error.WriteLine(USAGE);
            return 1;
        }

        if (FindSamples().FirstOrDefault(sample => sample.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase)) is not { } chosen)
        {
            Console.Error.WriteLine($"There is no sample \"{name}\"; \"list\" names them.");
            return 1;
        }

        Bench.Run(chosen, name, frames);
        return 0;
    }

    private static Sample[] Choose(IEnumerable<Sample> samples, string name)
    {
        Sample[] chosen = [.. samples.Where(sample => name == "all" || sample.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase))];
        if (chosen.Length == 0)
            Console.Error.WriteLine($"There is no sample \"{name}\"; \"list\" names them.");
        return chosen;
    }

    private static int Check(string name, string settings, Options options)
    {
        Folders.Persistent = settings;
        Language[] languages = options.Language is { } language ? [language] : Enum.GetValues<Language>();
        Sample[] chosen = Choose(Sample.FindAll(), name);
        bool areSound = chosen.Length > 0;
        foreach (string fault in chosen.SelectMany(sample => TextCheck.Run(sample, languages, options.Width, options.Height)))
        {
            Console.WriteLine(fault);
            areSound = false;
        }

        return areSound ? 0 : 1;
    }

    private static int Draw(string name, string folder, string settings, Options options)
    {
        Sample[] chosen = Choose(FindSamples(), name);
        bool areSound = chosen.Length > 0;
        foreach (Sample sample in chosen)
        {
            Folders.Persistent = Path.Combine(settings, sample.Name);   // each finds the game as new
            areSound &= Draw(sample, Path.Combine(folder, sample.Name + ".png"), options);
        }

        return areSound ? 0 : 1;
    }

    // What is wrong with a sample is told, but it is drawn all the same: looking at it says more.
    private static bool Draw(Sample sample, string file, Options options)
    {
        using var stage = new TestStage(options.Width, options.Height);
        if (options.Language is { } language)
            Localization.SelectedLanguage = language;
        sample.Build(stage);
        if (Scenes.FindFirst<ScreenResolutionAdapter>() is null)
            stage.Root.Add(new ScreenResolutionAdapter());   // as in the game, where narrow windows show everything smaller
        stage.StepSeconds(1);
        using Picture picture = stage.Draw();
        picture.Save(file);

        IReadOnlyList<string> cutOff = stage.TextsCutOff();
        Console.WriteLine(file);
        foreach (string text in cutOff)
            Console.WriteLine($"  cut off: {text}");
        return cutOff.Count == 0 && stage.Errors.Count == 0;
    }
}
