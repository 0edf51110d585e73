namespace EmberAndOath.Playthrough;

/// <summary>Finds the screens that no story opens. Each game writes what it shows into a folder that its environment names.</summary>
internal static class SeenScreens
{
    private const string VARIABLE = "EMBER_AND_OATH_SEEN_SCREENS";

    private static readonly string? FOLDER_OF_THIS_RUN = Environment.GetEnvironmentVariable(VARIABLE);
    private static readonly HashSet<Type> seen = [];

    /// <summary>In each frame of a game.</summary>
    public static void Look()
    {
        if (FOLDER_OF_THIS_RUN is null)
            return;

        foreach (View view in Eyes.All<View>().Where(view => seen.Add(view.GetType())))
            File.AppendAllLines(Path.Combine(FOLDER_OF_THIS_RUN, $"{Environment.ProcessId}.txt"), [view.GetType().Name]);
    }

    public static IReadOnlyList<string> FindUnseen(Action playStories)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("screens");
        Environment.SetEnvironmentVariable(VARIABLE, folder.FullName);
        playStories();
        string[] shown = [.. folder.EnumerateFiles().SelectMany(file => File.ReadLines(file.FullName))];
        folder.Delete(recursive: true);
        IEnumerable<Type> all = typeof(View).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(View)) && !type.IsAbstract);
        return [.. all.Select(type => type.Name).Except(shown).Order()];
    }
}
