namespace EmberAndOath.Client;

/// <summary>A panel in the queue of <see cref="PanelLine"/>. As an <see cref="IWait"/> it lets a routine wait until the panel is done.</summary>
internal sealed class MatchPanel : IWait
{
    /// <summary>Checked while the panel waits and while it is open. Once it is false, the panel doesn't open any more, or closes.</summary>
    public required Func<bool> IsDue { get; init; }

    public required Action Open { get; init; }

    public required Func<bool> IsOpen { get; init; }

    public required Action Close { get; init; }

    /// <summary>The panel has closed, or was no longer due when its turn came.</summary>
    public bool IsDone { get; set; }
}
