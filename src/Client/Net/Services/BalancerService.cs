namespace EmberAndOath.Client;

public enum BalancerServiceResult { SUCCESS = 0, NO_SERVER_FOUND = 1, NEED_UPDATE = 2, CONNECTION_FAILED = 3, UNKNOWN_ERROR = 4 }

/// <summary>Says whether there is a server that speaks this version's language.</summary>
public static class BalancerService
{
    public const string CHECK_VERSION_URL = "/api/balancer/checkVersion";

    private const float TIMEOUT = 20;

    public static void CheckVersion(Action<BalancerServiceResult> callback, SceneObject? owner)
    {
        string url = RequestManager.ServicesUrlFor(CHECK_VERSION_URL, new Dictionary<string, string> { ["protocolVersion"] = Constants.PROTOCOL_VERSION });
        RequestManager.Instance.Send(WebRequest.Get(url),
            response => callback(response.statusCode == 200 ? BalancerServiceResult.SUCCESS : ServiceError<BalancerServiceResult>.Read(response)),
            owner, TIMEOUT);
    }
}
