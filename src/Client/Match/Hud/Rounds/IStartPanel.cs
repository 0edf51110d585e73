namespace EmberAndOath.Client;

/// <summary>Receives a player at the start of a match or of a round. The match goes on once it has closed.</summary>
public interface IStartPanel
{
    /// <summary>Set before it shows.</summary>
    Player? Player { get; set; }

    bool IsOpen { get; }

    void Show();
}
