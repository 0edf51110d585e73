/*
 * Converts a Vector2 to and from a JSON object with the members x and y, in place of the
 * serializer's default handling.
 */
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Rules;

public sealed class Vector2Converter : JsonConverter<Vector2>
{
    public override Vector2 ReadJson(JsonReader reader, Type type, Vector2 existing, bool hasExisting, JsonSerializer serializer)
    {
        // Loads the whole object first, so the members may come in any order and others are
        // ignored.
        var vector = JObject.Load(reader);
        return new Vector2(Member("x"), Member("y"));

        float Member(string name) => (float)(vector[name] ?? throw new JsonSerializationException($"A vector has no \"{name}\""));
    }

    public override void WriteJson(JsonWriter writer, Vector2 value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("x");
        writer.WriteValue(value.X);
        writer.WritePropertyName("y");
        writer.WriteValue(value.Y);
        writer.WriteEndObject();
    }
}
