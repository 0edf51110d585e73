namespace EmberAndOath.Client;

/// <summary>Receives a player at the start of a match or of a round. The match goes on once it has closed.</summary>
public interface IStartPanel
{
    /// <summary>Set before it shows.</summary>
    Player? Player { get; set; }

    bool IsOpen { get; }

    /// <summary>It will show in a moment. What it is going to hand over must not lie there already.</summary>
    void Announce(Player player) { }

    void Show();
}
