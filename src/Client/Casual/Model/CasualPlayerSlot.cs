namespace EmberAndOath.Client;

/// <summary>One seat of a casual game.</summary>
public sealed class CasualPlayerSlot
{
    public long userId;
    public ColorType colorType;

    /// <summary>Troops a second, on each territory.</summary>
    public float troopProductionRate;

    /// <summary>Without any, the player starts on a territory drawn at random.</summary>
    public List<int>? ownedTerritoryIds;

    public bool bot;
}
