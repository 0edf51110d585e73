namespace EmberAndOath.Server;

/// <summary>Much of the configuration travels as JSON inside a string. In game.json it may stand as plain JSON.</summary>
/// <param name="bareNames">A list of names without their quotes: [FREE,VIP].</param>
public sealed class AsText(bool bareNames) : JsonConverter
{
    public AsText() : this(bareNames: false) { }

    public override bool CanConvert(Type objectType) => true;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        writer.WriteValue(bareNames ? Json.Write(value).Replace("\"", "") : Json.Write(value));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        JToken token = JToken.Load(reader);
        if (token is JValue { Value: string text })
            token = bareNames ? new JArray(text.Trim('[', ']').Split(',')) : JToken.Parse(text);
        return token.ToObject(objectType, serializer);
    }
}
