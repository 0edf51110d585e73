using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>From where troops can go where, how many, and how the map shows it.</summary>
public partial class AttackOrTransferTool
{
    private bool CanReach(Nation from, Nation to) => from.IsConnectedTo(to)
        && (LocalPlayer.CanAttackNationFromGround(to) || (!attackOnly && LocalPlayer.CanTransferTroopsTo(to)));

    private AttackOrTransferAction? FindPlanned(Nation from, Nation to) =>
        Planned.OfType<AttackOrTransferAction>().FirstOrDefault(move => move.fromNationId == from.NationId && move.toNationId == to.NationId);

    // What is planned for the same way can be decided anew.
    private int GetAvailableTroops(Nation from, AttackOrTransferAction? planned) =>
        NationUtils.GetTroopsAfterActions(Game, Planned, from.NationId) - 1 + (planned?.troops ?? 0);

    private int GetTroopsNotPlannedAway(Nation from) => NationUtils.GetTroopsAfterActions(Game, Planned, from.NationId)
        + Planned.OfType<AttackOrTransferAction>().Where(move => move.fromNationId == from.NationId).Sum(move => move.troops);

    private void DrawArrows(Nation from)
    {
        foreach (Nation to in from.ConnectingNations)
        {
            if (CanReach(from, to) && GetAvailableTroops(from, FindPlanned(from, to)) > 0)
                arrows.Draw(from, to, offensive: to.Owner is null || !Player.SameTeam(to.Owner, LocalPlayer));
        }
    }

    private void UpdateHighlight()
    {
        if (nationFrom is null)
            LightSelectable(nation => nation.Owner == LocalPlayer && NationUtils.GetTroopsAfterActions(Game, Planned, nation.NationId) > 1);
        else if (nationTo is null)
            LightSelectable(nation => nation == nationFrom || CanReach(nationFrom, nation));
        else
            LightSelectable(nation => nation == nationFrom || nation == nationTo);
    }

    private void MarkSelection(TerritoryMarkType type)
    {
        if (nationFrom is not null)
            ViewOf(nationFrom).Mark = type;
        if (nationTo is not null)
            ViewOf(nationTo).Mark = type == TerritoryMarkType.NONE || !IsAttack ? type : TerritoryMarkType.TARGET;
    }

    private void FollowSelection()
    {
        CameraController camera = gameViewController.cameraController;
        if (nationFrom is null)
        {
            camera.ResetToUserDefinedZoom(animated: true);
            return;
        }

        Vector3 middle = ViewOf(nationFrom).GetNationIconsPosition();
        var bounds = new SKRect(middle.X, middle.Y, middle.X, middle.Y);
        foreach (Nation neighbour in nationFrom.ConnectingNations)
        {
            Vector3 place = ViewOf(neighbour).GetNationIconsPosition();
            bounds = new SKRect(MathF.Min(bounds.Left, place.X), MathF.Min(bounds.Top, place.Y), MathF.Max(bounds.Right, place.X), MathF.Max(bounds.Bottom, place.Y));
        }

        camera.FocusOn(bounds);
    }
}
