using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>Parses JSON first and converts it to a type later, for messages whose "type" member decides which type that is.</summary>
internal static class WireJson
{
    private static readonly JsonSerializer serializer = JsonSerializer.Create(SharedJson.CreateSettings());

    public static JToken Parse(string text)
    {
        // Otherwise a chat message or a name that looks like a date would be read as one.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        JToken token = JToken.ReadFrom(reader);
        return reader.Read() ? throw new JsonReaderException("Something follows the JSON.") : token;
    }

    public static object? Read(JToken token, Type type) => token.ToObject(type, serializer);
}
