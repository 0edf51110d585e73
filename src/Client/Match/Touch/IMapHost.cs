namespace EmberAndOath.Client;

/// <summary>What the player's fingers and the music need to know of the match on the map.</summary>
public interface IMapHost
{
    /// <summary>None until the match is there.</summary>
    Game? Game { get; }

    /// <summary>The map shows continents and their bonuses.</summary>
    bool MapInfoMode { get; }

    /// <summary>The map shows a mission.</summary>
    bool ObjectiveInfoMode { get; }

    /// <summary>The tool that turns taps into plans.</summary>
    IMapTool? ActiveTool { get; }

    void ViewNormalMode();

    /// <summary>Whether the player may still plan in this round.</summary>
    bool CanMakeActions(Player player);
}

/// <summary>Hears which territory the player touches.</summary>
public interface IMapTool
{
    /// <param name="nation">None: beside all land.</param>
    void OnTap(Nation? nation);

    void OnLongPress(Nation? nation);
}
