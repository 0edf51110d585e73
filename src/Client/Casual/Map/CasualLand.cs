/*
 * Paints the parts of a territory with the cloth of its owner and outlines them on demand. Wear
 * shows the first cloth at once and a later one through Spread, which animates a temporary
 * material. Both ways end in Settle, which puts the shared material back and writes the current
 * cloth to each part.
 */
using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The area of a territory in the casual game. The pattern of a new owner spreads from its middle.</summary>
public sealed class CasualLand : Component
{
    private List<NationPartView> partViews = [];
    private TerritoryMark? mark;
    private (SKImage? Texture, float Tiling) cloth;

    /// <summary>Whether a bright line surrounds it.</summary>
    public bool IsMarked
    {
        set
        {
            // The mark is created at the first use and copies the outlines once, so Awake must
            // have filled partViews before.
            if (mark is null)
            {
                mark = new TerritoryMark { Outlines = [.. partViews.Select(part => part.outline)] };
                SceneObject.AddChild(new SceneObject("Mark", mark));
            }

            mark.Type = value ? TerritoryMarkType.SELECTED : TerritoryMarkType.NONE;
        }
    }

    public void Wear(SKImage? texture, float tiling)
    {
        bool isFirst = cloth.Texture is null;
        StopAllRoutines();
        // A stopped spread leaves its temporary material on the parts. Settling before cloth
        // changes completes the previous cloth, from which the new one then spreads.
        Settle();
        cloth = (texture, tiling);
        if (isFirst)
            Settle();
        else
            StartRoutine(Spread());
    }

    protected override void Awake() => partViews = SceneObject.GetAllBelow<NationPartView>(includeInactive: true);

    private IEnumerator Spread()
    {
        // FillTime belongs to the material, so each spread needs a copy. With the shared template,
        // territories conquered at different times would disturb each other's progress.
        Material front = GameAssetHelper.Instance.conqueredTerritoryMaterialTemplate.Copy();
        (front.Values.NextTexture, front.Values.NextTiling) = cloth;
        partViews.ForEach(part => part.meshRenderer.Material = front);
        yield return Routines.Over(Motion.SLOW, share => front.Values.FillTime = share);
        Settle();
    }

    private void Settle()
    {
        foreach (NationPartView part in partViews)
        {
            part.meshRenderer.Material = GameAssetHelper.Instance.territoryMaterialTemplate;
            (part.meshRenderer.Values.Texture, part.meshRenderer.Values.Tiling) = cloth;
        }
    }
}
