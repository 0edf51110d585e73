namespace EmberAndOath.Client.Tests;

/// <summary>Something that changes the player's account, as it is done on its own screen.</summary>
/// <param name="Request">What it asks the server.</param>
/// <param name="Do">Leads to the screen, if it isn't open, and sends the request.</param>
internal sealed record Deed(string Request, Action Do)
{
    /// <summary>What must be so before, on the server.</summary>
    public object? Given { get; init; }

    /// <summary>The record can't tell whether it was done, so it is never asked for twice.</summary>
    public bool IsUncertain { get; init; }
}
