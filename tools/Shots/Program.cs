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
        check <name or all> [options]      finds texts that are cut off, tiny, unfinished or badly set, in all languages or one
        bench <name or all> [--frames 300] measures their frames
        film <card or all> <folder> [near] draws a card from its beginning, a picture every 0.3 seconds: "film NUCLEAR"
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

        if (args is ["film", var card, var folder, .. var near])
            return WithOwnSettings(() => DrawFilms(card, folder, zoom: near is ["near"] ? 0.7f : 0));

        if (args.Length < 2 || Options.Read(args[2..]) is not { } options)
        {
            Console.Error.WriteLine(USAGE);
            return 1;
        }

        bool isCheck = args[0] == "check";
        Sample[] chosen = isCheck ? Choose(Sample.FindAll(), args[1]) : Choose(FindSamples(), args[0]);
        bool succeeded = options.Share is null && Share.Among(chosen.Length) is { Length: > 1 } shares
            ? Share.RunAll(shares, args)
            : WithOwnSettings(() => ShowAll(options.Share?.Of(chosen) ?? chosen));
        if (isCheck && succeeded && options.Share is null)
            Console.WriteLine($"No faults. Samples checked: {chosen.Length}");
        return succeeded ? 0 : 1;

        bool ShowAll(IEnumerable<Sample> samples)
        {
            bool isFaultless = chosen.Length > 0;
            foreach (Sample sample in samples)
                isFaultless &= isCheck ? Check(sample, options) : Draw(sample, Path.Combine(args[1], sample.Name + ".png"), options);
            return isFaultless;
        }
    }

    private static T WithOwnSettings<T>(Func<T> work)
    {
        Pictures.Unpacked = new();
        DirectoryInfo settings = Directory.CreateTempSubdirectory("shots");   // samples mustn't change the player's settings
        try
        {
            SharedState.Register(() =>
                Folders.Persistent = Path.Combine(settings.FullName, Path.GetRandomFileName()));   // each sample starts without any
            return work();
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

        Sample[] chosen = Choose(Sample.FindAll(), name);
        return WithOwnSettings(() =>
        {
            Bench.Run(chosen, frames);
            return chosen.Length > 0 ? 0 : 1;
        });
    }

    private static int DrawFilms(string name, string folder, float zoom)
    {
        CardShow[] chosen = [.. CardShow.ALL.Where(show => name == "all" || show.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase))];
        foreach (CardShow show in chosen)
            Film.Draw(show, Path.Combine(folder, show.Name + ".png"), zoom);
        return chosen.Length > 0 ? 0 : 1;
    }

    private static Sample[] Choose(IEnumerable<Sample> samples, string name)
    {
        Sample[] chosen = [.. samples.Where(sample => name == "all" || sample.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase))];
        if (chosen.Length == 0)
            Console.Error.WriteLine($"There is no sample \"{name}\"; \"list\" names them.");
        return chosen;
    }

    private static bool Check(Sample sample, Options options)
    {
        Language[] languages = options.Language is { } language ? [language] : Enum.GetValues<Language>();
        IReadOnlyList<string> faults = TextCheck.Run(sample, languages, options.Width, options.Height);
        foreach (string fault in faults)
            Console.WriteLine(fault);
        return faults.Count == 0;
    }

    // A sample with faults is drawn as well, because the picture helps to find them.
    private static bool Draw(Sample sample, string file, Options options)
    {
        using TestStage stage = sample.Show(options.Width, options.Height, options.Language);
        using Picture picture = stage.Draw();
        picture.Save(file);

        IReadOnlyList<string> cutOff = stage.TextsCutOff();
        Console.WriteLine(file);
        foreach (string text in cutOff)
            Console.WriteLine($"  cut off in {sample.Name}: {text}");
        return cutOff.Count == 0 && stage.Errors.Count == 0;
    }
}
