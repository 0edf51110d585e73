using System.Net.Sockets;

namespace EmberAndOath.Engine;

/// <summary>
/// Opens connections that are reset when they are given up. Otherwise the system would go on delivering what was sent over them, and after a
/// short outage a request could arrive later than its repetition over the next connection. A purchase would then be carried out twice.
/// </summary>
internal static class Connection
{
    public static async ValueTask<Stream> Open(SocketsHttpConnectionContext context, CancellationToken token)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, LingerState = new LingerOption(true, 0) };
        try
        {
            await socket.ConnectAsync(context.DnsEndPoint, token);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
