/*
 * Fills in the militia's side of PlacementTool: which troops are left, which planned action
 * belongs to a territory and how the map shows them. Taps and the wheel end in Plan, which adds a
 * PlaceMilitiaTroopAction or changes the one already there.
 */
namespace EmberAndOath.Client;

/// <summary>Places the militia that the card "Militia" brings.</summary>
public class PlaceMilitiaTroopTool : PlacementTool
{
    protected override (int Left, int Total) Troops => (PlayerUtils.GetMilitiaReinforcements(gameViewController.Game, Planned, LocalPlayer.UserId),
        MilitiaSupportAction.GetMilitiaTroops(LocalPlayer.GetCard(CardType.DEFENSE_BONUS)));

    /// <summary>
    /// A tap beside the land stops here, so an open wheel stays open. The base method would close
    /// it.
    /// </summary>
    public override void OnTap(Nation? nation)
    {
        if (nation is not null)
            base.OnTap(nation);
    }

    public virtual void CreatePlaceMilitiaTroopAction(Nation nation, Player localPlayer, int troops) =>
        PlanOrChange(nation, new PlaceMilitiaTroopAction(localPlayer.UserId, nation.NationId, troops));

    protected override PlacementAction? FindPlanned(Nation nation) =>
        Planned.OfType<PlaceMilitiaTroopAction>().FirstOrDefault(placement => placement.targetNationId == nation.NationId);

    protected override void Plan(Nation nation, int troops) => CreatePlaceMilitiaTroopAction(nation, LocalPlayer, troops);

    /// <summary>
    /// The wheel's number replaces the planned one. With 5 militia after all orders, 2 of them
    /// planned here, and the wheel at 4, the label gets 4 + 5 - 2 = 7.
    /// </summary>
    protected override void ShowAmount(NationViewController view, Nation nation, int troops)
    {
        Game game = gameViewController.Game;
        view.SetTroopLabel(NationUtils.GetVisualTroopsAfterActions(game, Planned, nation.NationId),
            troops + NationUtils.GetMilitiaTroopsAfterActions(game, Planned, nation.NationId) - GetPlannedTroops(nation));
    }

    protected override void ShowTroops(NationViewController view)
    {
        base.ShowTroops(view);
        view.UpdateChip();
    }
}
