namespace EmberAndOath.Client;

/// <summary>A seat of a casual game.</summary>
public sealed class CasualPlayerSlot
{
    public long userId;
    public ColorType colorType;

    /// <summary>Troops per second, for each territory.</summary>
    public float troopProductionRate;

    /// <summary>The territories on which the player starts. If null or empty, he starts on a random one.</summary>
    public List<int>? ownedTerritoryIds;

    public bool bot;
}
