namespace EmberAndOath.Client;

/// <summary>Receives a player at the start of a match or of a round. The match goes on once it has closed.</summary>
public interface IStartPanel
{
    bool IsOpen { get; }

    void Show(Player player);

    /// <summary>Lets it go before the player has read it to its end.</summary>
    void Dismiss();
}
