namespace EmberAndOath.Client;

/// <summary>The answer to an HTTP request, also when no reply came.</summary>
public sealed class RequestResponse
{
    private const int TIMED_OUT = 500;

    /// <summary>Without a body.</summary>
    public RequestResponse(int statusCode) => this.statusCode = statusCode;

    public RequestResponse(WebReply reply) : this(reply.TimedOut ? TIMED_OUT : reply.Status)
    {
        if (reply.Status != 0)
        {
            text = reply.Text;
            data = reply.Data;
        }
    }

    /// <summary>The HTTP status; 0 when there was no reply, and 500 when it took too long.</summary>
    public readonly int statusCode;
    public readonly string? text;
    public readonly byte[]? data;
}
