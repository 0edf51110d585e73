using System.Text.RegularExpressions;

namespace EmberAndOath.Client.Tests;

/// <summary>Damages JSON as a faulty server or line would: mostly one value for another, sometimes the text itself.</summary>
internal sealed partial class Mutations(int seed)
{
    private static readonly string[] VALUES =
    [
        "null", "true", "0", "-1", "1.5", "1e400", "NaN", "2147483647", "-2147483648", "9223372036854775807", "99999999999999999999999",
        "\"\"", "\"UNHEARD_OF\"", "\"2024-01-02T03:04:05Z\"", "\"\\ud800\"", "[]", "{}", "[null]", "{\"x\":null}", "[[1]]", "undefined",
        "{\"$type\":\"System.Object\",\"$ref\":\"1\"}", new string('[', 200),
    ];

    public Random Chance { get; } = new(seed);

    public string Of(string json)
    {
        for (int times = Chance.Next(1, 3); times > 0 && json.Length > 0; times--)
        {
            int at = Chance.Next(json.Length), length = Chance.Next(Math.Min(20, json.Length - at));
            json = Chance.Next(12) switch
            {
                0 => json[..at],
                1 => json.Remove(at, length),
                2 => json.Insert(at, json.Substring(at, length)),
                3 => json.Remove(at, 1).Insert(at, $"{(char)Chance.Next(128)}"),
                4 => Value().Replace(json, "null", 1, at),
                _ => Value().Replace(json, _ => VALUES[Chance.Next(VALUES.Length)], 1, at),
            };
        }
        return json;
    }

    // A member's value: a text, a number or word, or a list or object with none inside.
    [GeneratedRegex("""(?<=":)("[^"\\]*"|[-\w.]+|\[[^\[\]]*\]|\{[^{}]*\})""")]
    private static partial Regex Value();
}
