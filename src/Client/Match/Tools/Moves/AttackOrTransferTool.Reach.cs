/*
 * Decides which territories the chosen source can send troops to and shows the answer with arrows,
 * marks and lit territories. Reach depends on the border, on blockades and on the actions already
 * planned, so it is worked out anew on each call. ShowTargets draws the choice for a source,
 * MarkOrder narrows it to one pair, and ClearMarks removes it. The views marked on the way are
 * collected, so that they can be reset without searching the map.
 */
namespace EmberAndOath.Client;

/// <summary>Which territories troops can reach, how many of them, and how the map shows it.</summary>
public partial class AttackOrTransferTool
{
    /// <summary>
    /// Views that carry a mark from this tool. The NationFrom setter also takes from it the places
    /// the camera must keep in sight.
    /// </summary>
    private readonly List<NationViewController> marked = [];

    /// <summary>
    /// A blockade of the source stops attacks only; a transfer to the team is still possible unless
    /// attackOnly is set.
    /// </summary>
    private bool CanReach(Nation from, Nation to) => from.IsConnectedTo(to)
        && ((LocalPlayer.CanAttackNationFromGround(to) && !IsBlockaded(from)) || (!attackOnly && LocalPlayer.CanTransferTroopsTo(to)));

    private bool IsBlockaded(Nation from) => PlanCheck.IsBlockaded(Game, Planned, from.NationId);

    private AttackOrTransferAction? FindPlanned(Nation from, Nation to) =>
        Planned.OfType<AttackOrTransferAction>().FirstOrDefault(move => move.fromNationId == from.NationId && move.toNationId == to.NationId);

    // Troops of an order between the same territories count as available, because the new number replaces theirs.
    private int GetAvailableTroops(Nation from, AttackOrTransferAction? planned) =>
        NationUtils.GetTroopsAfterActions(Game, Planned, from.NationId) - 1 + (planned?.troops ?? 0);

    /// <summary>
    /// Adds back the troops of every planned order out of the territory, so that a source can be
    /// picked again to change those orders. With 1 troop left after orders of 4 and 2, the result
    /// is 7.
    /// </summary>
    private int GetTroopsNotPlannedAway(Nation from) => NationUtils.GetTroopsAfterActions(Game, Planned, from.NationId)
        + Planned.OfType<AttackOrTransferAction>().Where(move => move.fromNationId == from.NationId).Sum(move => move.troops);

    private void ShowTargets(Nation from)
    {
        foreach (Nation to in from.ConnectingNations)
        {
            AttackOrTransferAction? planned = FindPlanned(from, to);
            // An order on this border keeps its target open: with 1 troop left and 3 planned
            // there, 1 - 1 + 3 = 3 can go. Without that order the result is 0 and no arrow is
            // drawn.
            if (!CanReach(from, to) || GetAvailableTroops(from, planned) <= 0)
                continue;

            bool isEnemy = !Player.SameTeam(to.Owner, LocalPlayer);
            arrows.Draw(from, to, offensive: isEnemy);
            Mark(to, isEnemy ? TerritoryMarkType.ATTACKABLE : TerritoryMarkType.ENTERABLE);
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

    // Gives no reason after a tap on one of the player's own territories, because that is the usual way to drop the selection.
    private void SayWhyNot(Nation nation)
    {
        if (nation.Owner == LocalPlayer)
            return;

        // The first matching reason wins, so a blockade is named only for a neighbour. The last
        // one covers what remains.
        ToolSelectionError reason = !nationFrom!.IsConnectedTo(nation) ? ToolSelectionError.OUT_OF_REACH
            : nation.BlockadeDuration > 0 ? ToolSelectionError.TO_BLOCKADED
            : IsBlockaded(nationFrom) ? ToolSelectionError.FROM_BLOCKADED
            : ToolSelectionError.FORCED_ALLIANCE;
        Say(reason.GetLocKey());
    }

    private void Mark(Nation nation, TerritoryMarkType type)
    {
        NationViewController view = ViewOf(nation);
        view.Mark = type;
        marked.Add(view);
    }

    private void MarkOrder()
    {
        // Takes off the marks but not the arrows, because SetNationTo still needs the arrow to the
        // target.
        Unmark();
        Mark(nationFrom!, TerritoryMarkType.SELECTED);
        Mark(nationTo!, IsAttack ? TerritoryMarkType.TARGET : TerritoryMarkType.SELECTED);
    }

    private void Unmark()
    {
        marked.ForEach(view => view.Mark = TerritoryMarkType.NONE);
        marked.Clear();
    }

    private void ClearMarks()
    {
        Unmark();
        arrows.Clear();
    }
}
