/*
 * Fills in PlacementTool for the round's reinforcements and adds the panel that explains their
 * number. Taps and the wheel end in Plan, which adds a PlaceTroopAction or changes the one already
 * there. The panel's buttons are connected when the tool is enabled, and PutAway closes the panel
 * together with the wheel.
 */
namespace EmberAndOath.Client;

/// <summary>Places the reinforcements of the round.</summary>
public class PlaceTroopTool : PlacementTool
{
    public required ReinforcementPlate breakdown;

    protected override (int Left, int Total) Troops => (NewTroops.CountLeft(gameViewController.Game, Planned, LocalPlayer.UserId),
        NewTroops.CountAll(gameViewController.Game, Planned, LocalPlayer.UserId));

    public virtual void CreatePlaceTroopAction(Nation nation, Player localPlayer, int troops) =>
        PlanOrChange(nation, new PlaceTroopAction(localPlayer.UserId, nation.NationId, troops));

    /// <summary>Whether a tap that hits no territory hides the balloon on the map.</summary>
    public virtual bool CanHideBalloon() => true;

    public virtual void PopulateBreakdown(List<(string title, string value)> items, out int totalReinforcements) =>
        ReinforcementBreakdown.Populate(items, out totalReinforcements, LocalPlayer, Planned, gameViewController.mapViewController.GetContinentName);

    public void HideBreakdown() => breakdown.Hide(null);

    protected override void OnEnable()
    {
        base.OnEnable();
        breakdown.breakdownButton.onClick.SetListener(ToggleBreakdown);
        breakdown.breakdownHideButton.onClick.SetListener(HideBreakdown);
    }

    protected override void PutAway()
    {
        base.PutAway();
        HideBreakdown();
    }

    protected override PlacementAction? FindPlanned(Nation nation) =>
        Planned.OfType<PlaceTroopAction>().FirstOrDefault(placement => placement.targetNationId == nation.NationId);

    protected override void Plan(Nation nation, int troops) => CreatePlaceTroopAction(nation, LocalPlayer, troops);

    protected override void ShowAmount(NationViewController view, Nation nation, int troops)
    {
        // The planned troops are taken out before the wheel's number goes in. With 3 troops on the
        // territory, 2 more planned and the wheel at 4, this is 4 + 5 - 2 = 7, and PlannedTroops
        // becomes 7 - 3 = 4.
        int all = troops + NationUtils.GetVisualTroopsAfterActions(gameViewController.Game, Planned, nation.NationId) - GetPlannedTroops(nation);
        view.SetTroopLabel(all);
        view.TerritoryView.PlannedTroops = all - nation.Troops;
    }

    protected override void TapBesideLand()
    {
        if (CanHideBalloon())
            mapBalloonHelpViewController.Hide();
    }

    private void ToggleBreakdown()
    {
        if (breakdown.SceneObject.ActiveInHierarchy)
        {
            HideBreakdown();
            return;
        }

        // Hiding comes before Show, so that it can't close the panel being opened.
        gameViewController.HideAllBreakdowns();
        breakdown.Show();
        List<(string title, string value)> items = [];
        PopulateBreakdown(items, out _);
        ReinforcementBreakdown.AddExtras(items, LocalPlayer, Planned);
        // The rows are built anew at each opening. Without sorting they keep their order, with the
        // extras last.
        breakdown.breakdownPool.Set(items, sortItems: false);
    }
}
