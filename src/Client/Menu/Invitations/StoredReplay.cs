using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>A match as it is stored on the server: its initial state, and all actions that were played.</summary>
public sealed record StoredReplay(string GameJson, List<string> MatchActions)
{
    /// <summary>Returns null if the text contains no replay.</summary>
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
