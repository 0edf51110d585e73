namespace EmberAndOath.Client;

/// <summary>How a map shows its territories, whatever the player's settings.</summary>
public sealed class MapVisualConfig
{
    public bool ShowTerritoryNames = true;
}
