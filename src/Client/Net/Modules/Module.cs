namespace EmberAndOath.Client;

/// <summary>
/// What all modules share: they send requests over the websocket. A module has no state, and leaves it to the caller to apply an answer
/// to the player's records. "Gives" in a summary means the values that the callback gets after the result. Each operation returns its
/// request, for <see cref="ClientMessage.CancelWith"/>, and calls back at once when there is no connection.
/// </summary>
internal static class Module
{
    public static ClientMessage Ask<TResult>(ClientMessage request, Answer<TResult> answer) where TResult : struct, Enum
    {
        answer = IAsker.Current?.Guard(answer, $"{request.type}", request) ?? answer;
        request.Callback += reply =>
        {
            TResult result = reply.Successful ? CommonResults<TResult>.SUCCESS : GetError<TResult>(reply.code, reply.message);
            answer.Give(result, reply.data, $"{request.type}");
        };
        return Tell(request);
    }

    /// <summary>For a reply that carries nothing but the result.</summary>
    public static ClientMessage Ask<TResult>(ClientMessage request, Action<TResult>? callback) where TResult : struct, Enum =>
        Ask(request, Answer.To(callback));

    public static ClientMessage AskForReward<TResult>(ClientMessage request, Action<TResult, RewardInfo?> callback)
        where TResult : struct, Enum => Ask(request, Answer.To(callback, data => data.As<RewardInfo>()));

    /// <summary>Gives the player's whole record as JSON, for <see cref="InformationController.SetUserInfo"/>.</summary>
    public static ClientMessage AskForUserInfo<TResult>(ClientMessage request, Action<TResult, string?> callback)
        where TResult : struct, Enum => Ask(request, Answer.To(callback, data => data.Unpacked.Text));

    public static ClientMessage Tell(ClientMessage request)
    {
        request.Send();
        return request;
    }

    public static TResult GetError<TResult>(int responseCode, string? message) where TResult : struct, Enum => responseCode switch
    {
        >= 500 or 0 or ServerResponseMessage.TIMED_OUT => CommonResults<TResult>.CONNECTION_FAILED,
        400 or 404 when Enum.GetNames<TResult>().Contains(message) => CommonResults<TResult>.Refusal(Enum.Parse<TResult>(message!)),
        _ => CommonResults<TResult>.UNKNOWN_ERROR,
    };
}
