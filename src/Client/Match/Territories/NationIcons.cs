using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Where a territory's troops stand, and how its chip and its figure share that place when there are both.</summary>
public sealed class NationIcons : Component
{
    // In units of the interface.
    public Vector2 troopIconOffset, chipOffset;
}
