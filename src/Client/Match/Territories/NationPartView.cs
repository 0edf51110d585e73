using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One part of a territory's land, such as an island. A click on it counts for the territory.</summary>
public sealed class NationPartView : ClickableMapElement
{
    /// <summary>Relative to the territory's position.</summary>
    public required Vector2[] outline;

    public required MeshRenderer meshRenderer;
}
