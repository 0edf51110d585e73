namespace EmberAndOath.Client.Tests;

/// <summary>A request that changes the player's account, sent from its own screen.</summary>
/// <param name="Request">The request's kind or path.</param>
/// <param name="Do">Opens the screen, if it isn't open, and lets it send the request.</param>
internal sealed record Deed(string Request, Action Do)
{
    /// <summary>What the account on the server must be changed to beforehand.</summary>
    public object? Given { get; init; }

    /// <summary>What the player is told after a success.</summary>
    public LocKey? Success { get; init; }

    /// <summary>The player's record doesn't show whether it was done, so the client never sends it again.</summary>
    public bool IsUncertain { get; init; }
}
