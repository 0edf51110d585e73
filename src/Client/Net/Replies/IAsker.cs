namespace EmberAndOath.Client;

/// <summary>Follows the requests that are sent while it is <see cref="Current"/>, as the spinner over a screen does.</summary>
internal interface IAsker
{
    /// <summary>Set while requests are being sent. Each request remembers it until the answer arrives.</summary>
    static IAsker? Current { get; set; }

    /// <summary>Called in place of the callback, when the request's cancel object is destroyed or inactive.</summary>
    void OnAnswerDropped();

    /// <summary>May wrap the answer, to handle the reply before the callback gets it.</summary>
    /// <param name="request">The message's <see cref="GameMessageType"/>, or the path of a service.</param>
    /// <param name="members">The message, or the object whose members are sent to the service.</param>
    Answer<TResult> Guard<TResult>(Answer<TResult> answer, string request, object? members) where TResult : struct, Enum;
}
