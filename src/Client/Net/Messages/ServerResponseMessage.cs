using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The reply to one request.</summary>
/// <param name="code">Means what the same HTTP status means.</param>
/// <param name="message">Of a refusal: the name of the result.</param>
/// <param name="data">JSON, plain or packed as the kind of the request decides.</param>
public sealed record ServerResponseMessage(long requestMessageId, int code, string? message, string? data) : Message
{
    public const int TIMED_OUT = 408;

    [JsonIgnore]
    public bool Successful => code is >= 200 and < 300;

    public static ServerResponseMessage CreateTimeoutMessage(long requestMessageId) =>
        new(requestMessageId, TIMED_OUT, "Message couldn't be sent and has timeouted", null);
}
