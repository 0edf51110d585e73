using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Finds the screens that no story opens, and those that are slow to open. Each game writes what it shows into a folder that
/// its environment names.
/// </summary>
internal static class SeenScreens
{
    private const string VARIABLE = "EMBER_AND_OATH_SEEN_SCREENS";
    private const int SLOW_MILLISECONDS = 50;

    private static readonly string? FOLDER_OF_THIS_RUN = Environment.GetEnvironmentVariable(VARIABLE);
    private static HashSet<Type> shown = [];
    private static bool wasLoading = true;
    private static TimeSpan lastUpdate;

    /// <summary>To be called after each frame of a game. Draws a frame that opens a screen, so that this is measured, too.</summary>
    public static void Look(TimeSpan updateTook)
    {
        if (FOLDER_OF_THIS_RUN is null)
            return;

        // A screen that fades in was built in the frame before the one that shows it, so both count.
        TimeSpan bothUpdates = lastUpdate + updateTook;
        lastUpdate = updateTook;
        HashSet<Type> before = shown;
        shown = [.. Eyes.All<View>().Select(view => view.GetType())];
        bool isLoading = ChangeSceneController.Instance?.MainScene is null || Scenes.FindFirst<Doors>() is not null;
        bool hasArrived = wasLoading && !isLoading;
        wasLoading = isLoading;
        if (isLoading || hasArrived)
            lastUpdate = default;
        if (shown.IsSubsetOf(before) && !hasArrived)
            return;

        // A new scene doesn't count: a visible game draws it for the first time while the doors still hide it.
        TimeSpan took = default;
        long start = Stopwatch.GetTimestamp();
        if (!isLoading && !Screen.IsDrawnByProcessor)
            Desktop.Draw(_ => took = hasArrived ? default : bothUpdates + Stopwatch.GetElapsedTime(start));
        File.AppendAllLines(Path.Combine(FOLDER_OF_THIS_RUN, $"{Environment.ProcessId}.txt"),
            shown.Except(before).Select(view => $"{view.Name} {(int)took.TotalMilliseconds}"));
    }

    public static IEnumerable<string> Report(Action playStories)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("screens");
        Environment.SetEnvironmentVariable(VARIABLE, folder.FullName);
        playStories();
        ILookup<string, int> openings = folder.EnumerateFiles().SelectMany(file => File.ReadLines(file.FullName))
            .Select(line => line.Split(' ')).ToLookup(words => words[0], words => int.Parse(words[1]));
        folder.Delete(recursive: true);

        IEnumerable<string> slow =
            from view in openings
            where view.Max() > SLOW_MILLISECONDS
            orderby view.Max() descending
            select $"slow to open: {view.Key}, {view.Count(time => time > SLOW_MILLISECONDS)} of {view.Count()} times, up to {view.Max()} ms";
        IEnumerable<string> unseen =
            from type in typeof(View).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(View)) && !type.IsAbstract && !openings.Contains(type.Name)
            orderby type.Name
            select $"never opened: {type.Name}";
        return slow.Concat(unseen);
    }
}
