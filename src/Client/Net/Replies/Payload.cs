using System.Collections;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>
/// What a reply carries, or a part of it. The server nests texts in texts: JSON inside a JSON string, packed or not. Here each
/// step inwards is one word, as in <c>reply.Data.Unpacked["clanInfo"].Text</c>. Whatever isn't there as asked for throws.
/// </summary>
internal sealed class Payload(JToken? value)
{
    private JToken? json;
    private Payload? data, unpacked;

    public Payload this[string member] => new(((JObject)Json)[member]);

    /// <summary>Where a service puts its payload.</summary>
    public Payload Data => data ??= this["data"];

    public Payload Unpacked => unpacked ??= new(Gzip.Decompress(Text) ?? throw new InvalidDataException("It can't be unpacked."));

    /// <summary>None when it is missing or null, for what the server may leave out.</summary>
    public Payload? IfThere => value is null or JValue { Value: null or "" or "null" } ? null : this;

    /// <summary>A string as it is, anything else as its JSON.</summary>
    public string Text => Value is JValue { Value: string text } ? text : Value.ToString(Newtonsoft.Json.Formatting.None);

    /// <summary>Of a whole reply: whatever it holds, unread.</summary>
    public string? Raw => (string?)value;

    private JToken Value => value is null or JValue { Value: null } ? throw new InvalidDataException("It is missing.") : value;

    private JToken Json => json ??= Value is JValue { Value: string text } ? WireJson.Parse(text) : Value;

    /// <summary>A list or table that is there, but null, is an empty one.</summary>
    public T As<T>() => value is JValue { Value: null } && typeof(T).IsAssignableTo(typeof(ICollection))
        ? Activator.CreateInstance<T>()
        : SharedJson.Read<T>(typeof(T).IsValueType ? Value : Json);
}
