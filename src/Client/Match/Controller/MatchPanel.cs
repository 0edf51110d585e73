namespace EmberAndOath.Client;

/// <summary>Something that comes by itself, or because a card asks, and wants to stand before the map.</summary>
internal sealed class MatchPanel : IWait
{
    /// <summary>Asked while it waits and while it is open. Once it isn't due any more, it has missed its time, or closes.</summary>
    public required Func<bool> IsDue { get; init; }

    public required Action Open { get; init; }

    public required Func<bool> IsOpen { get; init; }

    public required Action Close { get; init; }

    /// <summary>It has closed, or has missed its time.</summary>
    public bool IsDone { get; set; }
}
