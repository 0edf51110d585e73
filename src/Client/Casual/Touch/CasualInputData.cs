using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>What is under the finger. Handlers must not keep this object, because every event uses the same one.</summary>
public sealed class CasualInputData
{
    /// <summary>The position on the map.</summary>
    public Vector3 position;

    /// <summary>Null on the sea, and on territories that don't belong to the game.</summary>
    public CasualTerritory? territory;

    /// <summary>The territory on which the finger was put down.</summary>
    public CasualTerritory? startTerritory;

    /// <summary>Whether the finger is on the territory's chip or close to it.</summary>
    public bool territoryCenter;
}
