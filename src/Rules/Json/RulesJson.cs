using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace EmberAndOath.Rules;

/// <summary>Writes and reads matches, actions and maps as JSON: enums by name, vectors as x and y.</summary>
public static class RulesJson
{
    private static readonly JsonSerializerSettings settings = CreateSettings();

    /// <summary>New settings with new converters, to which a caller may add its own in front.</summary>
    public static JsonSerializerSettings CreateSettings() => new()
    {
        Converters = [new LenientEnumConverter(), new Vector2Converter(), new StringEnumConverter()],
    };

    public static string Write(object? value) => JsonConvert.SerializeObject(value, settings);

    public static T Read<T>(string json) where T : class =>
        JsonConvert.DeserializeObject<T>(json, settings) ?? throw new JsonSerializationException($"No {typeof(T).Name} in the text");
}
