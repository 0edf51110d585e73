using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Arrows from a territory to all places that its troops can reach, until one of them is chosen.</summary>
internal sealed class TargetArrows(GameViewController match, bool goByLand = false)
{
    private readonly Dictionary<int, Arrow> arrows = [];

    private Vector3 Up => -match.mapViewController.mapTransform.Forward;

    public void Draw(Nation from, Nation to, bool offensive)
    {
        Arrow arrow = Arrow.Build(goByLand);
        match.Table.SceneObject.AddChild(arrow.SceneObject);
        arrow.AnimateTargetSelection(PlaceOf(from), PlaceOf(to), Up, offensive);
        arrows[to.NationId] = arrow;
    }

    /// <summary>Keeps only the arrow to the chosen territory, and shows the troops on it.</summary>
    public void Choose(Nation from, Nation to, int troops, Player player, bool offensive)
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
        chosen!.AnimateAttackPreview(PlaceOf(from), PlaceOf(to), Up, troops, player, offensive);
    }

    /// <summary>Changes the number of troops on the chosen arrow.</summary>
    public void ShowTroops(Nation to, int troops) => arrows.GetValueOrDefault(to.NationId)?.ShowSmallTroops(troops);

    public void Clear()
    {
        foreach (Arrow arrow in arrows.Values)
            arrow.SceneObject.Destroy();
        arrows.Clear();
    }

    private Vector3 PlaceOf(Nation nation) => match.mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition();
}
