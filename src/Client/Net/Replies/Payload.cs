using System.Collections;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>
/// The JSON of a reply, or a part of it. The server puts JSON into strings inside other JSON, some of them packed with
/// <see cref="Gzip"/>. Here each level is one member access, as in <c>reply.Data.Unpacked["clanInfo"].Text</c>. A value that is missing
/// or can't be read throws.
/// </summary>
internal sealed class Payload(JToken? value)
{
    private JToken? json;
    private Payload? data, unpacked;

    public Payload this[string member] => new(((JObject)Json)[member]);

    /// <summary>The member in which every service replies.</summary>
    public Payload Data => data ??= this["data"];

    public Payload Unpacked => unpacked ??= new(Gzip.Decompress(Text) ?? throw new InvalidDataException("It can't be unpacked."));

    /// <summary>Null when the value is missing, null or empty: for what the server may leave out.</summary>
    public Payload? IfThere => value is null or JValue { Value: null or "" or "null" } ? null : this;

    /// <summary>A string without its quotes, anything else as JSON.</summary>
    public string Text => Value is JValue { Value: string text } ? text : Value.ToString(Newtonsoft.Json.Formatting.None);

    /// <summary>The text of a whole reply, unchanged.</summary>
    public string? Raw => (string?)value;

    private JToken Value => value is null or JValue { Value: null } ? throw new InvalidDataException("It is missing.") : value;

    private JToken Json => json ??= Value is JValue { Value: string text } ? WireJson.Parse(text) : Value;

    /// <summary>Reads a list or dictionary that is null as an empty one.</summary>
    public T As<T>() => value is JValue { Value: null } && typeof(T).IsAssignableTo(typeof(ICollection))
        ? Activator.CreateInstance<T>()
        : SharedJson.Read<T>(typeof(T).IsValueType ? Value : Json);
}
