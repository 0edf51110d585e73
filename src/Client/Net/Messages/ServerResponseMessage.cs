using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The reply to one request.</summary>
/// <param name="code">The HTTP status that means the same.</param>
/// <param name="message">When the request was refused, the name of the module's result, such as "NOT_IN_LOBBY".</param>
/// <param name="data">JSON. The kind of request decides whether it is packed with <see cref="Gzip"/>.</param>
public sealed record ServerResponseMessage(long requestMessageId, int code, string? message, string? data) : Message
{
    public const int TIMED_OUT = 408;

    [JsonIgnore]
    public bool Successful => code is >= 200 and < 300;

    public static ServerResponseMessage CreateTimeoutMessage(long requestMessageId) =>
        new(requestMessageId, TIMED_OUT, "Message couldn't be sent and has timeouted", null);
}
