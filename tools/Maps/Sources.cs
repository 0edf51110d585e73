using System.Collections.Concurrent;

namespace EmberAndOath.Maps;

/// <summary>The packages beside this tool (`npm ci`). Only making maps needs them; the game doesn't.</summary>
public sealed class Sources(string folder)
{
    private readonly ConcurrentDictionary<(string, double), Lazy<Atlas>> atlases = [];

    public Lettering Lettering { get; } =
        new(Path.Combine(folder, "@expo-google-fonts/piazzolla/800ExtraBold/Piazzolla_800ExtraBold.ttf"));

    public Atlas Atlas(Recipe recipe) => atlases.GetOrAdd((recipe.Atlas, recipe.Seam), key => new(() =>
        new Atlas(Path.Combine(folder, $"world-atlas/{key.Item1}.json"), key.Item2))).Value;
}
