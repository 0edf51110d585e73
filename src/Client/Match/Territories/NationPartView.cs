using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One piece of land of a territory, such as an island. A finger that lies on it finds the territory.</summary>
public sealed class NationPartView : ClickableMapElement
{
    /// <summary>Seen from the territory's own place.</summary>
    public required Vector2[] outline;

    public required MeshRenderer meshRenderer;
    public MeshRenderer? borderMeshRenderer;

    // Built when it is first needed: most pieces of land are never pointed at.
    public void ShowBorder()
    {
        if (borderMeshRenderer is null)
        {
            borderMeshRenderer = new MeshRenderer(GameAssetHelper.Instance.nationBorderMaterial, BorderStrip.Build(outline))
            {
                SortingLayer = SortingLayer.OVERLAY, SortingOrder = MapOrder.MARKS,
            };
            SceneObject.AddChild(new SceneObject("Border", borderMeshRenderer)).Layer = SceneObject.Layer;
        }

        borderMeshRenderer.enabled = true;
    }

    public void HideBorder()
    {
        if (borderMeshRenderer is not null)
            borderMeshRenderer.enabled = false;
    }
}
