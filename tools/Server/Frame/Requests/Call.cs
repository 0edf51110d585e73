namespace EmberAndOath.Server;

/// <summary>One request, whichever way it came. A handler that names it as a parameter gets it.</summary>
/// <param name="Name">The kind of a message, or the path of an HTTP request.</param>
/// <param name="Members">Null when they couldn't be read.</param>
public sealed record Call(string Name, JObject? Members)
{
    public string? Session { get; init; }

    /// <summary>Null for a request over HTTP.</summary>
    public Link? Link { get; init; }

    /// <summary>Set by signing in, and sent as the answer's cookie.</summary>
    public string? NewSession { get; set; }

    public bool IsSteering => Name.StartsWith("/control/", StringComparison.Ordinal);
}
