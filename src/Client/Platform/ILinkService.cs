namespace EmberAndOath.Client;

/// <summary>Links that players send each other to a replay, a player or the game itself.</summary>
public interface ILinkService
{
    /// <summary>Calls back with each link that opens the game, also with the one that has started it.</summary>
    void Listen(Action<Uri> received);

    /// <summary>Gives the short link that players send to others.</summary>
    Task<string> Shorten(SharedLink link);
}

/// <param name="FallbackPage">Opens on a device without the game; may be empty.</param>
/// <param name="Preview">What the link looks like in a chat: "title", "description" and "imageUrl".</param>
public sealed record SharedLink(Uri Address, string FallbackPage, IReadOnlyDictionary<string, string>? Preview);

/// <summary>Takes a link from the command line ("-link https://…") and sends links at their full length.</summary>
public sealed class LocalLinks : ILinkService
{
    public void Listen(Action<Uri> received)
    {
        if (Uri.TryCreate(PersistentData.GetArg("-link"), UriKind.Absolute, out Uri? link))
            received(link);
    }

    public Task<string> Shorten(SharedLink link) => Task.FromResult(link.FallbackPage.Length == 0
        ? link.Address.AbsoluteUri
        : $"{link.Address.AbsoluteUri}{(link.Address.Query.Length > 0 ? '&' : '?')}ofl={Uri.EscapeDataString(link.FallbackPage)}");
}
