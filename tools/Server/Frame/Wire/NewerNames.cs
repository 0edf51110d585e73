using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace EmberAndOath.Server;

/// <summary>
/// Replaces names in everything that is sent. So a test can simulate a newer server, with colours, cards or maps that the client
/// doesn't know.
/// </summary>
public static class NewerNames
{
    private static readonly ConcurrentDictionary<string, string> NAMES = [];

    /// <param name="newer">Null takes the old one back.</param>
    public static void Set(string name, string? newer)
    {
        if (newer == null)
            NAMES.TryRemove(name, out _);
        else
            NAMES[name] = newer;
    }

    public static void Clear() => NAMES.Clear();

    /// <summary>Also reaches into JSON that travels as a text within JSON, whose quotation marks are escaped.</summary>
    public static string Apply(string text) =>
        NAMES.Aggregate(text, (changed, name) => Regex.Replace(changed, $"""(?<="){name.Key}(?=\\*")""", name.Value));
}
