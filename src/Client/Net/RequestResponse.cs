namespace EmberAndOath.Client;

/// <summary>What came back from a server, or that nothing did.</summary>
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

    /// <summary>0 when there was no reply, 500 also when it took too long.</summary>
    public readonly int statusCode;
    public readonly string? text;
    public readonly byte[]? data;
}
