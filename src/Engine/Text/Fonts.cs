using Newtonsoft.Json;

namespace EmberAndOath.Engine;

/// <summary>
/// The fonts that texts name by family and weight. Each is a chain of files: a character comes from the first one
/// that has it. Files are opened when a text first needs them.
/// </summary>
public static class Fonts
{
    /// <summary>Held while fonts are used.</summary>
    internal static readonly Lock Gate = new();
    private static readonly Dictionary<string, FontFace> faces = [];
    private static readonly Dictionary<string, SortedList<int, string[]>> families = [];
    private static readonly Dictionary<(string, int), FontChain> chains = [];
    private static readonly HashSet<string> missingFamilies = [];
    private static string[] lastResort = [];

    public static void Register(string family, int weight, params string[] files)
    {
        lock (Gate)
        {
            if (!families.TryGetValue(family, out SortedList<int, string[]>? weights))
                families[family] = weights = [];
            weights[weight] = files;
            chains.Clear();
        }
    }

    /// <summary>Fonts for what no registered chain can show.</summary>
    public static void RegisterLastResort(params string[] files)
    {
        lock (Gate)
        {
            lastResort = files;
            chains.Clear();
        }
    }

    /// <summary>Registers what the folder's fonts.json lists: family → weight → files, and the last resort.</summary>
    public static void Load(string folder)
    {
        string list = Path.Combine(folder, "fonts.json");
        if (!File.Exists(list))
        {
            Log.Error($"There is no list of fonts at {list}; texts use the default typeface");
            return;
        }
        string[] InFolder(string[] files) => [.. files.Select(file => Path.Combine(folder, file))];

        var content = JsonConvert.DeserializeObject<FontList>(File.ReadAllText(list))!;
        foreach ((string family, Dictionary<int, string[]> weights) in content.Families)
            foreach ((int weight, string[] files) in weights)
                Register(family, weight, InFolder(files));
        RegisterLastResort(InFolder(content.LastResort));
    }

    internal static FontChain Chain(string family, int weight)
    {
        lock (Gate)
        {
            if (!chains.TryGetValue((family, weight), out FontChain? chain))
                chains[(family, weight)] = chain = new FontChain([.. FilesOf(family, weight).Concat(lastResort).Select(Face)]);
            return chain;
        }
    }

    private static string[] FilesOf(string family, int weight)
    {
        if (families.TryGetValue(family, out SortedList<int, string[]>? weights))
            return weights.MinBy(entry => int.Abs(entry.Key - weight)).Value;
        if (missingFamilies.Add(family))
            Log.Error($"There is no font family \"{family}\"; the default typeface stands in");
        return [];
    }

    private static FontFace Face(string file)
    {
        if (!faces.TryGetValue(file, out FontFace? face))
            faces[file] = face = new FontFace(file);
        return face;
    }

    private sealed record FontList(Dictionary<string, Dictionary<int, string[]>> Families, string[] LastResort);
}
