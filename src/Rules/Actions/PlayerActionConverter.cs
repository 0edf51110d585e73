using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Rules;

/// <summary>Reads an action as the class that its "type" names. Actions are written without this converter.</summary>
public sealed class PlayerActionConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(PlayerAction).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        JObject json = JObject.Load(reader);
        string? name = json["type"]?.ToString();
        if (!Enum.TryParse(name, out PlayerActionType type) || type.ToString() != name
            || ActionFactory.GetActionClass(type) is not { } actionClass)
            throw new JsonSerializationException($"There is no action of type {name}");

        // Reading such a number into an int would throw an OverflowException, which callers don't expect from invalid JSON.
        if (json.Descendants().Any(token => token is JValue { Value: BigInteger }))
            throw new JsonSerializationException($"A number in {name} is too large");

        object action = Activator.CreateInstance(actionClass)!;
        using JsonReader members = json.CreateReader();
        serializer.Populate(members, action);
        return action;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
