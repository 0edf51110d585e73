/*
 * Turns the command line into a list of stories and an exit code, 0 for success. Arguments that
 * Sitting understands run one story in this process, and are looked at before all others. The rest
 * list the stories or choose some for Play, where several workers empty a shared queue and each
 * story runs as a Performance.
 */
using System.Collections.Concurrent;

namespace EmberAndOath.Playthrough;

/// <summary>Starts the real game without a visible window, plays stories in it by mouse and keyboard, and reports which of them passed.</summary>
public static class Program
{
    private const string USAGE = """
        list                         names all stories
        [names] [--pictures DIR]     plays them, or all; the start of a name is enough
        screens [names]              plays them, and names the screens that none opens or that take more than 50 ms to open
        monkey [--as NAME] [--steps 2000] [--seed 1] [--mischief]     clicks at random; NAME is an account or newcomer
        """;

    public static int Main(string[] args)
    {
        SystemLanguage.Code = "en";   // the stories read English, whatever this machine speaks
        IReadOnlyList<Story> all = Story.FindAll();
        // Needs the exact name: Single throws if no story or more than one has it.
        if (Sitting.Read(args) is { } sitting)
            return sitting.Run(all.Single(story => story.Name == sitting.Story)) ? 0 : 1;

        if (args is ["list"])
        {
            foreach (Story story in all)
                Console.WriteLine($"{story.Name,-24}{story.Title}");
            return 0;
        }

        // Options that can't be read give null. The words are then taken for story names further
        // down, which ends in the usage text unless each of them fits a story.
        if (args is ["monkey", .. var wishes] && MonkeyOptions.Read(wishes) is { } options)
            return Play([new MonkeyStory { Options = options }], pictures: "");

        if (args is ["screens", .. var played])
        {
            Story[] stories = [.. played is [] ? all.Where(story => story is not MonkeyStory && !story.IsPlayedByName) : played.SelectMany(name => Choose(all, name))];
            foreach (string line in SeenScreens.Report(() => Play(stories, pictures: "")))
                Console.WriteLine(line);
            return 0;
        }

        (string[] names, string pictures) = args is [.. var rest, "--pictures", var folder] ? (rest, Path.GetFullPath(folder)) : (args, "");
        if (names.FirstOrDefault(name => !Choose(all, name).Any()) is { } unknown)
        {
            Console.Error.WriteLine($"There is no story \"{unknown}\".\n{USAGE}");
            return 1;
        }

        // Two beginnings can fit the same story, so Distinct keeps it from being played twice.
        return Play(names is [] ? [.. all.Where(story => !story.IsPlayedByName)] : [.. names.SelectMany(name => Choose(all, name)).Distinct()], pictures);
    }

    /// <summary>
    /// A full name wins over beginnings. With stories Duel and DuelLate, "Duel" plays the first
    /// alone, while "Du" plays both.
    /// </summary>
    private static IEnumerable<Story> Choose(IReadOnlyList<Story> all, string name) =>
        all.FirstOrDefault(story => story.Name == name) is { } named ? [named] : all.Where(story => story.Name.StartsWith(name));

    private static int Play(IReadOnlyList<Story> stories, string pictures)
    {
        var waiting = new ConcurrentQueue<Story>(stories);
        int passed = 0;
        // Each worker blocks for whole stories, hence LongRunning. All have ended before the count
        // is read below.
        Task.WaitAll(Enumerable.Range(0, OwnProgram.AtOnce).Select(_ => Task.Factory.StartNew(PlayOn, TaskCreationOptions.LongRunning)));
        Console.WriteLine($"{passed} passed, {stories.Count - passed} failed");
        return passed == stories.Count ? 0 : 1;

        void PlayOn()
        {
            while (waiting.TryDequeue(out Story? story))
            {
                // Several stories run at the same time, so the output of each is printed in one piece at its end.
                var output = new StringWriter();
                // A single story prints directly as it goes, which leaves the buffer empty. The
                // workers share the count, so it is raised atomically.
                if (new Performance(story, pictures, stories.Count == 1 ? Console.WriteLine : output.WriteLine).Run())
                    Interlocked.Increment(ref passed);
                Console.Write(output);
            }
        }
    }
}
