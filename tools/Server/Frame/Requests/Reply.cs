using System.Text;

namespace EmberAndOath.Server;

/// <summary>An answer in one of the protocol's forms. Its JSON is written at once, so later changes don't reach it.</summary>
public sealed record Reply
{
    public static readonly Reply Ok = new();
    public static readonly Reply Unauthorized = new() { Status = 401 };
    public static readonly Reply Broken = new() { Status = 500 };

    private bool isPacked;
    private byte[]? wholeBody;

    public int Status { get; private init; } = 200;
    public string ContentType { get; private init; } = "application/json";
    public Result Result { get; private init; }

    /// <summary>The payload before it is packed.</summary>
    public string? Payload { get; private init; }

    private string? Data => isPacked ? Json.Pack(NewerNames.Apply(Payload!)) : Payload;

    /// <summary>"data" is the JSON text of the value.</summary>
    public static Reply Plain(object value) => Text(Json.Write(value));

    /// <summary>"data" is base64 of gzip of the JSON text of the value.</summary>
    public static Reply Packed(object value) => new() { Payload = Json.Write(value), isPacked = true };

    /// <summary>"data" is this very text, such as a token.</summary>
    public static Reply Text(string text) => new() { Payload = text };

    /// <summary>The value is the whole body, as replays and leaderboards answer.</summary>
    public static Reply Body(object value)
    {
        string text = Json.Write(value);
        return new() { Payload = text, wholeBody = Encoding.UTF8.GetBytes(NewerNames.Apply(text)) };
    }

    public static Reply File(byte[] content, string contentType) => new() { wholeBody = content, ContentType = contentType };

    public Reply Refusing(Result result) => this with { Status = 400, Result = result };

    /// <summary>The members of the message that answers a request on the websocket.</summary>
    public object ToMessage(JToken? requestMessageId) => new { requestMessageId, code = Status, message = Result.ToString(), data = Data };

    public byte[] ToBody(string path) => wholeBody ?? Encoding.UTF8.GetBytes(Result == Result.SUCCESS
        ? Json.Write(new { data = Data })
        : Json.Write(new { resultCode = ResultCodes.Find(path, Result) ?? ResultCodes.Find(path, Result.UNKNOWN_ERROR), data = Data }));
}
