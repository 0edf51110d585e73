namespace EmberAndOath.Engine;

/// <summary>
/// The fonts that texts name by family and weight. Each is a chain of files: a character comes from the first one
/// that has it. The built-in ones are known from the start; files are opened when a text first needs them.
/// </summary>
public static class Fonts
{
    private const string LIST = "Fonts/fonts.txt";

    private static readonly Dictionary<string, FontFace> faces = [];
    private static readonly Dictionary<string, SortedList<int, string[]>> families = [];
    private static readonly Dictionary<(string, int), FontChain> chains = [];
    private static readonly HashSet<string> missingFamilies = [];
    private static string[] lastResort = [];
    private static bool builtInKnown;

    /// <summary>Held while fonts are used.</summary>
    internal static Lock Gate { get; } = new();

    public static void Register(string family, int weight, params string[] files)
    {
        lock (Gate)
        {
            KnowBuiltIn();
            if (!families.TryGetValue(family, out SortedList<int, string[]>? weights))
            {
                weights = [];
                families[family] = weights;
            }

            weights[weight] = files;
            chains.Clear();
        }
    }

    /// <summary>Fonts for what no registered chain can show.</summary>
    public static void RegisterLastResort(params string[] files)
    {
        lock (Gate)
        {
            KnowBuiltIn();
            lastResort = files;
            chains.Clear();
        }
    }

    internal static FontChain Chain(string family, int weight)
    {
        lock (Gate)
        {
            KnowBuiltIn();
            if (!chains.TryGetValue((family, weight), out FontChain? chain))
            {
                chain = new FontChain([.. FilesOf(family, weight).Concat(lastResort).Select(Face)]);
                chains[(family, weight)] = chain;
            }
            return chain;
        }
    }

    // The list is plain text, because the first picture waits for it.
    private static void KnowBuiltIn()
    {
        if (builtInKnown)
            return;
        builtInKnown = true;
        foreach (string line in Resources.ReadText(LIST)?.Split('\n') ?? [])
        {
            if (line.StartsWith('#') || line.Split(':') is not [string name, string list])
                continue;
            string[] files = [.. list.Split(',').Select(file => Resources.PathOf("Fonts/" + file.Trim()))];
            int space = name.LastIndexOf(' ');
            if (int.TryParse(name[(space + 1)..], out int weight))
                Register(name[..space], weight, files);
            else
                RegisterLastResort(files);
        }
    }

    private static string[] FilesOf(string family, int weight)
    {
        if (families.TryGetValue(family, out SortedList<int, string[]>? weights))
            return weights.MinBy(entry => int.Abs(entry.Key - weight)).Value;
        if (missingFamilies.Add(family))
            Log.Error($"There is no font family \"{family}\"; the last resort stands in");
        return [];
    }

    private static FontFace Face(string file)
    {
        if (!faces.TryGetValue(file, out FontFace? face))
        {
            face = new FontFace(file);
            faces[file] = face;
        }

        return face;
    }
}
