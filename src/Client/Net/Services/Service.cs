using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>
/// What all services share: they send requests over HTTPS. A service has no state, never repeats a request, and calls back once, in a
/// later frame. Parameters are written as an anonymous object, whose members are sent under their names and in their order.
/// </summary>
internal static class Service
{
    /// <summary>Seconds.</summary>
    private const float TIMEOUT = 20;

    /// <summary>Posts JSON to the game's services; without members the body is empty.</summary>
    public static void Post<TResult>(string path, object? members, Answer<TResult> answer, SceneObject? cancelWithObject = null)
        where TResult : struct, Enum
    {
        string url = RequestManager.ServicesUrlFor(path);
        answer = Guarded(answer, path, members);
        if (members == null)
            RequestManager.Instance.PostJson(url, CallbackFor(url, answer), cancelWithObject, TIMEOUT);
        else
            RequestManager.Instance.PostJson(url, MembersOf(members), CallbackFor(url, answer), cancelWithObject, TIMEOUT);
    }

    /// <summary>For a reply that carries nothing but the result.</summary>
    public static void Post<TResult>(string path, object? members, Action<TResult>? callback) where TResult : struct, Enum =>
        Post(path, members, Answer.To(callback));

    public static void PostForReward<TResult>(string path, object? members, Action<TResult, RewardInfo?> callback)
        where TResult : struct, Enum => Post(path, members, Answer.To(callback, reply => reply.Data.As<RewardInfo>()));

    /// <summary>Posts a form, as everything is sent that has to do with signing in.</summary>
    public static void PostForm<TResult>(string path, object? fields, Answer<TResult> answer, SceneObject? cancelWithObject)
        where TResult : struct, Enum =>
        Send(WebRequest.PostForm(RequestManager.ServicesUrlFor(path), Texts(fields)), Guarded(answer, path, fields), cancelWithObject);

    public static void Send<TResult>(WebRequest request, Answer<TResult> answer, SceneObject? cancelWithObject) where TResult : struct, Enum =>
        Send(request, CallbackFor(request.Url, answer), cancelWithObject);

    public static void Send(WebRequest request, Action<RequestResponse> callback, SceneObject? cancelWithObject) =>
        RequestManager.Instance.Send(request, callback, cancelWithObject, TIMEOUT);

    /// <summary>The members of an object as texts, for a form or a query.</summary>
    public static Dictionary<string, string> Texts(object? members) =>
        MembersOf(members).ToDictionary(pair => pair.Key, pair => Convert.ToString(pair.Value, CultureInfo.InvariantCulture) ?? "");

    public static TResult GetResult<TResult>(RequestResponse response) where TResult : struct, Enum =>
        response.statusCode == 200 ? CommonResults<TResult>.SUCCESS : GetError<TResult>(response);

    public static TResult GetError<TResult>(RequestResponse? response) where TResult : struct, Enum => response?.statusCode switch
    {
        null or 0 or 500 or 502 or 503 or 504 => CommonResults<TResult>.CONNECTION_FAILED,   // nobody knows whether it was carried out
        400 or 404 => ReadResultCode<TResult>(response),
        401 => CommonResults<TResult>.AUTHENTICATION_FAILED,
        _ => CommonResults<TResult>.UNKNOWN_ERROR,
    };

    /// <summary>The data that a refusal may carry besides its result code.</summary>
    public static string? GetErrorData(Payload reply)
    {
        try
        {
            return reply.Data.Text;
        }
        catch (Exception)
        {
            return null;
        }
    }

    private static Answer<TResult> Guarded<TResult>(Answer<TResult> answer, string path, object? members) where TResult : struct, Enum =>
        IAsker.Current?.Guard(answer, path, members) ?? answer;

    private static Action<RequestResponse> CallbackFor<TResult>(string url, Answer<TResult> answer) where TResult : struct, Enum =>
        response => answer.Give(GetResult<TResult>(response), response.text, url.Split('?')[0]);

    // Each service has its own result codes. One that this version doesn't know is handed on unchanged.
    private static TResult ReadResultCode<TResult>(RequestResponse response) where TResult : struct, Enum
    {
        try
        {
            if (new Payload(response.text)["resultCode"].IfThere is { } code)
                return CommonResults<TResult>.Refusal((TResult)(object)int.Parse(code.Text, CultureInfo.InvariantCulture));
        }
        catch (Exception)
        {
            Log.Error($"Could not parse error of status {response.statusCode}, {response.text?.Length ?? 0} characters");
        }
        return CommonResults<TResult>.UNKNOWN_ERROR;
    }

    private static Dictionary<string, object?> MembersOf(object? members) =>
        (members?.GetType().GetProperties() ?? []).ToDictionary(member => member.Name, member => member.GetValue(members));
}
