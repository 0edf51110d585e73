/*
 * Sends the protocol version in the query of a GET request and reports the service's verdict as a
 * result without further data.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum BalancerServiceResult { SUCCESS = 0, NO_SERVER_FOUND = 1, NEED_UPDATE = 2, CONNECTION_FAILED = 3, UNKNOWN_ERROR = 4 }

/// <summary>Asks whether there is a server for this version's protocol.</summary>
public static class BalancerService
{
    /// <summary>
    /// Only the path, despite its name: ServicesUrlFor puts the server's address before it.
    /// </summary>
    public const string CHECK_VERSION_URL = "/api/balancer/checkVersion";

    public static void CheckVersion(Action<BalancerServiceResult> callback, SceneObject? cancelWithObject = null) =>
        Send(WebRequest.Get(RequestManager.ServicesUrlFor(CHECK_VERSION_URL, Texts(new { protocolVersion = Constants.PROTOCOL_VERSION }))),
            Answer.To(callback), cancelWithObject);
}
