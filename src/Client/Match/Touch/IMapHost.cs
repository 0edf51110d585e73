namespace EmberAndOath.Client;

/// <summary>What the handling of touches and the music need to know of the match.</summary>
public interface IMapHost
{
    /// <summary>Null until the match has loaded.</summary>
    Game? Game { get; }

    /// <summary>Whether the map shows continents and their bonuses.</summary>
    bool MapInfoMode { get; }

    /// <summary>Whether the map shows an objective.</summary>
    bool ObjectiveInfoMode { get; }

    /// <summary>The tool that turns taps into plans.</summary>
    IMapTool? ActiveTool { get; }

    void ViewNormalMode();

    /// <summary>Whether the player may still plan in this round.</summary>
    bool CanMakeActions(Player player);
}

/// <summary>Is told which territory the player touches.</summary>
public interface IMapTool
{
    /// <param name="nation">Null if the tap hit no territory.</param>
    void OnTap(Nation? nation);

    void OnLongPress(Nation? nation);
}
