using System.IO.Compression;
using System.Text;
using Newtonsoft.Json.Converters;

namespace EmberAndOath.Server;

/// <summary>JSON as it travels. Unlike the client, the server is strict: a name that no enum has is an error.</summary>
public static class Json
{
    private static readonly JsonSerializerSettings SETTINGS = new()
    {
        Converters = [new Vector2Converter(), new StringEnumConverter()],
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        DateParseHandling = DateParseHandling.None,
    };

    public static string Write(object? value) => JsonConvert.SerializeObject(value, SETTINGS);

    public static T Read<T>(string text) => JsonConvert.DeserializeObject<T>(text, SETTINGS) ?? throw new JsonException("The text is empty.");

    public static JToken ToToken(object value) => JToken.FromObject(value, JsonSerializer.Create(SETTINGS));

    public static object? FromToken(JToken token, Type type) => token.ToObject(type, JsonSerializer.Create(SETTINGS));

    public static T FromToken<T>(JToken token) => (T)FromToken(token, typeof(T))!;

    /// <summary>As <see cref="FromToken{T}"/>, for what people write by hand: a misspelt member is an error.</summary>
    public static T FromTokenExactly<T>(JToken token)
    {
        var serializer = JsonSerializer.Create(SETTINGS);
        serializer.MissingMemberHandling = MissingMemberHandling.Error;
        return token.ToObject<T>(serializer)!;
    }

    public static T Copy<T>(T value) where T : notnull => FromToken<T>(ToToken(value));

    /// <summary>Null unless the text is a JSON object.</summary>
    public static JObject? ReadObject(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(text, SETTINGS) as JObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Base64 of gzip of the text.</summary>
    public static string Pack(string text)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }
}
