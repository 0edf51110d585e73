namespace EmberAndOath.Client;

/// <summary>Whoever waits for the answers to the requests that are sent while it is <see cref="Current"/>. See ServerCall.</summary>
internal interface IAsker
{
    static IAsker? Current { get; set; }

    /// <summary>Also called when the answer is dropped, because the request's cancel object is destroyed or inactive.</summary>
    void End();

    /// <summary>May wrap the answer, to handle the reply before the callback gets it.</summary>
    /// <param name="request">The message's <see cref="GameMessageType"/>, or the path of a service.</param>
    /// <param name="members">The message, or the object whose members are sent to the service.</param>
    Answer<TResult> Guard<TResult>(Answer<TResult> answer, string request, object? members) where TResult : struct, Enum;
}
