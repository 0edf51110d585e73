using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Arrows from a territory to everywhere its troops can go, until one of them is chosen.</summary>
internal sealed class TargetArrows(GameViewController match)
{
    private readonly Dictionary<int, Arrow> arrows = [];

    public int Count => arrows.Count;

    public void Draw(Nation from, Nation to, bool offensive)
    {
        MapViewController map = match.mapViewController;
        Arrow arrow = Arrow.Build();
        arrow.CameraController = match.cameraController;
        map.SceneObject.AddChild(arrow.SceneObject);
        arrow.AnimateTargetSelection(PlaceOf(from), PlaceOf(to), -map.mapTransform.Forward, offensive);
        arrows[to.NationId] = arrow;

        Vector3 PlaceOf(Nation nation) => map.GetNationViewController(nation.NationId)!.GetTroopPosition();
    }

    /// <summary>The others vanish.</summary>
    public void Choose(Nation to, int troops, Player player)
    {
        foreach ((int id, Arrow arrow) in arrows)
        {
            if (id != to.NationId)
                arrow.SceneObject.Destroy();
        }

        bool isReached = arrows.Remove(to.NationId, out Arrow? chosen);
        arrows.Clear();
        if (!isReached)
            return;

        arrows[to.NationId] = chosen!;
        chosen!.ShowSmallTroops(troops, player);
    }

    public void Clear()
    {
        foreach (Arrow arrow in arrows.Values)
            arrow.SceneObject.Destroy();
        arrows.Clear();
    }
}
