using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>A match as the server keeps it: how it began, and every action that was played.</summary>
public sealed record StoredReplay(string GameJson, List<string> MatchActions)
{
    /// <summary>Null for a text that holds no replay.</summary>
    public static StoredReplay? Read(string? json)
    {
        try
        {
            JObject stored = SharedJson.Read<JObject>(json ?? "");
            return stored["gameJson"] is { Type: not JTokenType.Null } game && stored["matchActions"] is JArray actions
                ? new StoredReplay(TextOf(game), [.. actions.Select(TextOf)])
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static string TextOf(JToken token) => token.Type == JTokenType.String ? (string)token! : token.ToString(Formatting.None);
}
