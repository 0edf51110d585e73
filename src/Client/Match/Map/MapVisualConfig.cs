namespace EmberAndOath.Client;

/// <summary>Options for the look of a map that don't depend on the player's settings.</summary>
public sealed class MapVisualConfig
{
    public bool ShowTerritoryNames = true;
}
