/*
 * Converts a rectangle to and from an object with its left, top, width and height.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace EmberAndOath.Client;

public sealed class RectConverter : JsonConverter<SKRect>
{
    public override SKRect ReadJson(JsonReader reader, Type type, SKRect existing, bool hasExisting, JsonSerializer serializer)
    {
        var rect = JObject.Load(reader);
        return SKRect.Create(Member("x"), Member("y"), Member("w"), Member("h"));

        // A missing member is an error instead of counting as 0.
        float Member(string name) => (float)(rect[name] ?? throw new JsonSerializationException($"A rectangle has no \"{name}\""));
    }

    /// <summary>
    /// Left 10 and right 40 are written as x 10 and w 30.
    /// </summary>
    public override void WriteJson(JsonWriter writer, SKRect value, JsonSerializer serializer) =>
        new JObject { ["x"] = value.Left, ["y"] = value.Top, ["w"] = value.Width, ["h"] = value.Height }.WriteTo(writer);
}
