using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One piece of land of a territory, such as an island. A finger that lies on it finds the territory.</summary>
public sealed class NationPartView : ClickableMapElement
{
    /// <summary>Seen from the territory's own place.</summary>
    public required Vector2[] outline;

    public required MeshRenderer meshRenderer;
}
