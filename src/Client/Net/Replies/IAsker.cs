namespace EmberAndOath.Client;

/// <summary>Whoever waits for the answers to the requests that it sends, as a screen does under its spinner.</summary>
internal interface IAsker
{
    /// <summary>The one that is sending just now. Its requests take it along.</summary>
    static IAsker? Current { get; set; }

    /// <summary>An answer whose cancel object has gone reaches no callback.</summary>
    void OnAnswerDropped();

    /// <summary>Hears an answer before the callback does, and may hold it back.</summary>
    /// <param name="request">The kind of the message, or the path.</param>
    /// <param name="members">The message, or the object with what is sent.</param>
    Answer<TResult> Guard<TResult>(Answer<TResult> answer, string request, object? members) where TResult : struct, Enum;
}
