namespace EmberAndOath.Client;

/// <summary>Links that players send each other to a replay, a player or the game itself.</summary>
public interface ILinkService
{
    /// <summary>Calls back with each link that brought the player here, also with one from before the game was started.</summary>
    void Listen(Action<Uri> received);

    /// <summary>Calls back once, on the main thread, with a link to send, or with none if that failed.</summary>
    /// <param name="preview">What the link looks like in a chat: "title", "description" and "imageUrl".</param>
    void Shorten(Uri link, IReadOnlyDictionary<string, string>? preview, Action<string?> done);
}

/// <summary>Takes a link from the command line ("-link https://…") and sends links as they are.</summary>
public sealed class LocalLinks : ILinkService
{
    public void Listen(Action<Uri> received)
    {
        if (Uri.TryCreate(PersistentData.GetArg("-link"), UriKind.Absolute, out Uri? link))
            received(link);
    }

    public void Shorten(Uri link, IReadOnlyDictionary<string, string>? preview, Action<string?> done) => done(link.AbsoluteUri);
}
