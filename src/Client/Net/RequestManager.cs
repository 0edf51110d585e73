using System.Collections;
using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>
/// Sends requests over HTTP. Each callback is called once, in a later frame and on the main thread, unless its cancel object is
/// destroyed or inactive by then. Only the game's own servers get the session cookie, and only they may replace it.
/// </summary>
public sealed class RequestManager : Singleton<RequestManager>
{
    private const float DEBUG_DELAY_TIME = 1;

    public bool ShowLog = true;

    /// <summary>Delays every request, to see how screens behave while they wait.</summary>
    public bool debugDelayTime;

    private int running;
    private int? doubted;

    /// <summary>For tests, which compare screens once everything has loaded.</summary>
    public bool IsAwaitingAnswer => running > 0;

    public static string ServicesUrlFor(string path, IReadOnlyDictionary<string, string>? query = null) =>
        ServiceSettings.Current.SERVICES_URL + path + HttpUtils.GetQueryString(query);

    public static string ReplaysUrlFor(string path, IReadOnlyDictionary<string, string>? query = null) =>
        ServiceSettings.Current.REPLAYS_URL + path + HttpUtils.GetQueryString(query);

    public static string LeaderboardsUrlFor(string path, IReadOnlyDictionary<string, string>? query = null) =>
        ServiceSettings.Current.LEADERBOARDS_URL + path + HttpUtils.GetQueryString(query);

    public static string AnalyticsUrlFor(string path, IReadOnlyDictionary<string, string>? query = null) =>
        ServiceSettings.Current.ANALYTICS_URL + path + HttpUtils.GetQueryString(query);

    /// <summary>"https" becomes "wss", and "http" becomes "ws".</summary>
    public static string WebSocketUrlFor(string path, IReadOnlyDictionary<string, string>? query = null) =>
        Regex.Replace(GameHosts.GameServer, "^http", "ws") + path + HttpUtils.GetQueryString(query);

    /// <param name="timeout">Seconds.</param>
    public void PostJson(string url, Action<RequestResponse>? callback, SceneObject? cancelWithObject, float timeout) =>
        Send(WebRequest.PostJson(url, ""), callback, cancelWithObject, timeout);

    /// <inheritdoc cref="PostJson(string, Action{RequestResponse}, SceneObject, float)"/>
    public void PostJson(
        string url, IReadOnlyDictionary<string, object?> members, Action<RequestResponse>? callback,
        SceneObject? cancelWithObject, float timeout) =>
        Send(WebRequest.PostJson(url, SharedJson.Write(members)), callback, cancelWithObject, timeout);

    /// <param name="cancelWithObject">The callback isn't called when this object is destroyed or inactive by then.</param>
    /// <param name="timeout">Seconds, after which the answer is status 500 without a body.</param>
    public void Send(WebRequest request, Action<RequestResponse>? callback, SceneObject? cancelWithObject, float timeout) =>
        StartRoutine(Run(request, callback, cancelWithObject, timeout));

    private IEnumerator Run(WebRequest request, Action<RequestResponse>? callback, SceneObject? cancelWithObject, float timeout)
    {
        bool canBeCancelled = cancelWithObject is not null;
        IAsker? asker = IAsker.Current;
        string name = request.Url.Split('?')[0];   // the query may hold keys, which mustn't be logged
        if (ShowLog)
            Log.Info($"=> {name} ({request.Method})");
        if (debugDelayTime)
            yield return Wait.Seconds(DEBUG_DELAY_TIME);

        bool isOurs = GameHosts.Contains(request.Url);
        if (isOurs && SessionCookie.Whole is { } session)
            request.SetHeader("Cookie", session);
        int endings = SessionCookie.Endings;
        request.Patience = TimeSpan.FromSeconds(timeout);
        request.Send();
        running++;
        yield return Wait.Until(() => request.IsDone);
        running--;

        if (canBeCancelled && cancelWithObject is not { IsDestroyed: false, ActiveInHierarchy: true })
        {
            Log.Info($"Ignoring the response of {name}: its cancel object is destroyed or disabled");
            asker?.End();
            yield break;
        }

        WebReply reply = request.Reply!;
        if (isOurs && endings == SessionCookie.Endings)
            SessionCookie.KeepFrom(reply);
        var response = new RequestResponse(reply);
        if (isOurs && response.statusCode == 401 && endings == SessionCookie.Endings)
            DoubtSession();
        if (ShowLog)
            Log.Info($"<= {name} {response.statusCode}, {reply.Data.Length} bytes");
        callback?.Invoke(response);
    }

    // The next link finds out whether the session is over. Only once, because a service may also refuse a session that the link accepts.
    private void DoubtSession()
    {
        if (doubted == SessionCookie.Endings || !WebSocketManager.Instance.IsLinkOpen)
            return;

        doubted = SessionCookie.Endings;
        WebSocketManager.Instance.Disconnect();
    }
}
