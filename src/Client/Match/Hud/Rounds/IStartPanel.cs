namespace EmberAndOath.Client;

/// <summary>A panel at the start of a match or of a round. The match waits until it is no longer open.</summary>
public interface IStartPanel
{
    bool IsOpen { get; }

    void Show(Player player);

    /// <summary>Closes it early.</summary>
    void Dismiss();
}
