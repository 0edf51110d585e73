using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>What lies under the finger. The same record comes with every event, so nobody may keep it.</summary>
public sealed class CasualInputData
{
    /// <summary>On the map.</summary>
    public Vector3 position;

    /// <summary>None over the sea and over land that is out of play.</summary>
    public CasualTerritory? territory;

    /// <summary>Where the finger went down.</summary>
    public CasualTerritory? startTerritory;

    /// <summary>The finger is on or near the territory's chip.</summary>
    public bool territoryCenter;
}
