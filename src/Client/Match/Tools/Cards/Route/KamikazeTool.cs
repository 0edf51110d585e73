/*
 * Picks an own territory with a troop to spare, then a connected hostile one, and plans the attack
 * or reroutes the one being edited.
 */
namespace EmberAndOath.Client;

/// <summary>Sends one pilot from a territory of the player into a neighbouring one.</summary>
public sealed class KamikazeTool : RouteCardTool
{
    protected override LocKey DestinationInstruction => CardType.KAMIKAZE.GetNextPhaseInstruction();

    /// <summary>
    /// The order of the tests sets the reason shown. A territory with one troop left after the
    /// other orders has none to spare, so it is refused with NOT_ENOUGH_TROOPS.
    /// </summary>
    protected override ToolSelectionError? CheckSource(Nation nation) =>
        NeedOwn(nation)
        ?? Need(nation.GeneralKilledDuration <= 0, ToolSelectionError.GENERAL_KILLED)
        ?? Need(!PlanCheck.IsBlockaded(Game, Planned, nation.NationId), ToolSelectionError.FROM_BLOCKADED)
        ?? Need(GetSpareTroops(nation) > 0, ToolSelectionError.NOT_ENOUGH_TROOPS);

    protected override ToolSelectionError? CheckDestination(Nation from, Nation to) =>
        NeedHostile(to)
        ?? Need(from.IsConnectedTo(to), ToolSelectionError.OUT_OF_REACH)
        ?? Need(to.BlockadeDuration <= 0, ToolSelectionError.TO_BLOCKADED);

    /// <summary>
    /// The chosen source stays lit beside its targets; before that, own territories need an enemy
    /// connection and a spare troop.
    /// </summary>
    protected override bool IsLit(Nation nation) => SelectedNation is { } from
        ? nation == from || (from.IsConnectedTo(nation) && LocalPlayer.CanAttackNation(nation))
        : IsOwn(nation) && nation.HasEnemyConnection() && GetSpareTroops(nation) > 0;

    protected override void ShowDestinations(Nation from)
    {
        foreach (Nation to in from.ConnectingNations.Where(LocalPlayer.CanAttackNationFromGround))
            Offer(from, to, offensive: true);
    }

    protected override void PickDestination(Nation from, Nation to)
    {
        // NeedHostile turns away an existing alliance, whereas a planned one only brings this
        // warning.
        WarnOfAlliance(to);
        Plan(() => new KamikazeAction(Game, UserId, from.NationId, to.NationId, CardId), action => Reroute(action, from, to));
    }
}
