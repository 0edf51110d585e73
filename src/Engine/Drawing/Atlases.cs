namespace EmberAndOath.Engine;

/// <summary>The atlases that are loaded now. They come and go while the game runs.</summary>
public static class Atlases
{
    private static readonly Dictionary<string, Atlas> LOADED = [];

    /// <summary>Raised with the name of each atlas that is added.</summary>
    public static Signal<string> Loaded { get; set; } = new();

    public static void Add(Atlas atlas)
    {
        LOADED[atlas.Name] = atlas;
        Loaded.Invoke(atlas.Name);
    }

    public static void Remove(string name)
    {
        if (LOADED.Remove(name, out Atlas? atlas))
            atlas.Dispose();
    }

    public static IReadOnlyCollection<string> Names => LOADED.Keys;

    public static bool IsLoaded(string name) => LOADED.ContainsKey(name);

    public static bool Holds(string atlas, string sprite) => LOADED.TryGetValue(atlas, out Atlas? loaded) && loaded.Holds(sprite);

    /// <summary>A sprite by atlas and name. Null, and a warning in the log, when it can't be found.</summary>
    public static Sprite? Find(string atlas, string sprite)
    {
        if (!LOADED.TryGetValue(atlas, out Atlas? loaded))
        {
            Log.Warning($"Atlas {atlas} not loaded");
            return null;
        }

        Sprite? found = loaded.Find(sprite);
        if (found is null)
            Log.Warning($"Atlas \"{atlas}\" has no \"{sprite}\"");
        return found;
    }

    /// <summary>Begins to unpack all pictures of an atlas that every screen uses, so that none comes late.</summary>
    public static void Prepare(string atlas)
    {
        if (LOADED.TryGetValue(atlas, out Atlas? loaded))
            loaded.SpriteNames.ToList().ForEach(sprite => loaded.Find(sprite));
    }

    internal static void Reset()
    {
        foreach (Atlas atlas in LOADED.Values)
            atlas.Dispose();
        LOADED.Clear();
        Loaded = new();
    }
}
