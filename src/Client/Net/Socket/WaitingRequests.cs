namespace EmberAndOath.Client;

/// <summary>The requests that have no answer yet. Each gets at most one: the server's, or code 408.</summary>
internal sealed class WaitingRequests
{
    private readonly List<ClientMessage> requests = [];

    public int Count => requests.Count;

    public void Add(ClientMessage request) => requests.Add(request);

    /// <summary>Ignores a reply to a request that has already timed out.</summary>
    public void Match(ServerResponseMessage reply)
    {
        int index = requests.FindIndex(request => request.messageId == reply.requestMessageId);
        if (index >= 0)
            AnswerIfWanted(Take(index), reply);
    }

    public void TimeOut(float sentBefore)
    {
        // The requests are in the order of sending. The list is read anew each time, because a callback may send another request or
        // close the connection.
        while (requests.Count > 0 && requests[0].SentTime < sentBefore)
        {
            ClientMessage request = Take(0);
            Answer(request, ServerResponseMessage.CreateTimeoutMessage(request.messageId));
        }
    }

    /// <summary>Answers every request with code 408, because the connection is closed.</summary>
    public void GiveUp()
    {
        ClientMessage[] lost = [.. requests];
        requests.Clear();
        foreach (ClientMessage request in lost)
            AnswerIfWanted(request, ServerResponseMessage.CreateTimeoutMessage(request.messageId));
    }

    public void Forget() => requests.Clear();

    private ClientMessage Take(int index)
    {
        ClientMessage request = requests[index];
        requests.RemoveAt(index);
        return request;
    }

    private static void AnswerIfWanted(ClientMessage request, ServerResponseMessage reply)
    {
        if (!request.IsCancelled)
        {
            Answer(request, reply);
            return;
        }

        Log.Info($"Ignoring the response to {request.type}: its cancel object is destroyed or disabled");
        request.Asker?.End();
    }

    private static void Answer(ClientMessage request, ServerResponseMessage reply)
    {
        try
        {
            request.Callback?.Invoke(reply);
        }
        catch (Exception error)
        {
            Log.Error($"The callback of {request} failed", error);
        }
    }
}
