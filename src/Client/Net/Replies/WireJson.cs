using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>Reads JSON in two steps, for texts in which one member says what the others are.</summary>
internal static class WireJson
{
    private static readonly JsonSerializer serializer = JsonSerializer.Create(SharedJson.CreateSettings());

    public static JToken Parse(string text)
    {
        // A chat line or a name that looks like a date is still a text.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        JToken token = JToken.ReadFrom(reader);
        return reader.Read() ? throw new JsonReaderException("Something follows the JSON.") : token;
    }

    public static object? Read(JToken token, Type type) => token.ToObject(type, serializer);
}
