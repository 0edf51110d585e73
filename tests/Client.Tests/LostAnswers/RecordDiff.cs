/*
 * Writes both records as JSON through SharedJson, walks the two trees together and yields one line
 * for each path at which they part.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

/// <summary>Where two records differ, as "economyInfo.softCurrency: 5 / 10".</summary>
internal static class RecordDiff
{
    public static IEnumerable<string> Between(object? here, object? there) => Between(ToJson(here), ToJson(there), "");

    private static JToken? ToJson(object? record) => record is null ? null : JToken.Parse(SharedJson.Write(record));

    private static IEnumerable<string> Between(JToken? here, JToken? there, string path)
    {
        if (JToken.DeepEquals(here, there))
            return [];
        // Only objects are entered; arrays that differ are reported whole, at their own path.
        if (here is JObject a && there is JObject b)
        {
            // A member that one side lacks comes back as null from the indexer and is printed as
            // "nothing".
            return a.Properties().Concat(b.Properties()).Select(member => member.Name).Distinct()
                .SelectMany(name => Between(a[name], b[name], $"{path}.{name}"));
        }
        return [$"{path.TrimStart('.')}: {Short(here)} / {Short(there)}"];
    }

    private static string Short(JToken? token) =>
        (token?.ToString(Newtonsoft.Json.Formatting.None) ?? "nothing") is var text && text.Length > 70 ? $"{text[..70]}…" : text;
}
