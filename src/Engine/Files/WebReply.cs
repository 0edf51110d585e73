using System.Net.Http.Headers;
using System.Text;

namespace EmberAndOath.Engine;

/// <summary>What came back: an answer, a time-out or nothing. Asking a server never throws.</summary>
public sealed class WebReply
{
    private readonly Dictionary<string, string[]> headers = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The status of a complete answer; otherwise 0.</summary>
    public int Status { get; private init; }

    public bool TimedOut { get; private init; }

    /// <summary>Why no complete answer came, for the log; null when one did.</summary>
    public string? Error { get; private init; }

    public byte[] Data { get; private init; } = [];

    public string Text => Encoding.UTF8.GetString(Data);

    public bool IsSuccess => Error == null && Status is >= 200 and < 300;

    /// <summary>All values that the server sent under this name, each as it was sent; the name's case doesn't matter.</summary>
    public IReadOnlyList<string> Header(string name) => headers.GetValueOrDefault(name, []);

    internal static WebReply Answer(HttpResponseMessage response, byte[] data)
    {
        var reply = new WebReply { Status = (int)response.StatusCode, Data = data };
        foreach (HttpHeaders part in (HttpHeaders[])[response.Headers, response.Content.Headers])
        {
            foreach ((string name, HeaderStringValues values) in part.NonValidated)
                reply.headers[name] = [.. values];
        }
        return reply;
    }

    internal static WebReply None(string error, bool timedOut = false) => new() { Error = error, TimedOut = timedOut };
}
