using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Puts new troops on the player's own territories: one with each tap, any number with the wheel that a long press opens.
/// </summary>
public abstract class PlacementTool : LocalPlayerTool
{
    private static readonly Vector3 ABOVE_TROOPS = new(0, 30, 0);

    public required TerritoryPlate toolPlate;
    public required TroopsToDeployView hexTroopsToDeployView;
    public required TroopAmountSelectorController troopAmountWheelSelectorViewController;

    /// <summary>The territory for which the wheel is open.</summary>
    protected Nation? selectedNation;

    private int offered;

    protected List<PlayerAction> Planned => gameViewController.GetTurnActionsForPlayer(LocalPlayer.UserId);

    /// <summary>The troops that are still to be placed, and how many there were at first.</summary>
    protected abstract (int Left, int Total) Troops { get; }

    public override bool LeavesRoomForCards => !troopAmountWheelSelectorViewController.IsOpen;

    public override bool AllowEndTurn() => false;

    public override void UpdateUserInterface()
    {
        if (selectedNation is not null && GetAvailableTroops(selectedNation) < offered)
            SetSelectedNation(null);   // the wheel shows troops that are no longer there
        UpdateToolDetail();
        if (selectedNation is null)
            LightSelectable(nation => nation.Owner == LocalPlayer);
    }

    public override void OnTap(Nation? nation)
    {
        if (!IsSelectedNationValid(nation, LocalPlayer, out ToolSelectionError error))
        {
            if (nation is null)
                TapBesideLand();
            else
                Refuse(error);
            StopSelecting();
        }
        else if (selectedNation is not null)
        {
            StopSelecting();
        }
        else
        {
            mapBalloonHelpViewController.Hide();
            AddOne(nation!);
        }
    }

    public override void OnLongPress(Nation? nation)
    {
        if (IsSelectedNationValid(nation, LocalPlayer, out ToolSelectionError error))
            SetSelectedNation(nation);
        else
            Refuse(error);
    }

    public override void Edit(PlayerAction action)
    {
        base.Edit(action);
        SetSelectedNation(((PlacementAction)action).GetTarget(gameViewController.Game));
    }

    public virtual bool IsSelectedNationValid(Nation? nation, Player? localPlayer, out ToolSelectionError selectionError)
    {
        if (localPlayer is null)
            Log.Error($"{GetType().Name} localPlayer is null");
        selectionError = nation is null || localPlayer is null ? ToolSelectionError.INVALID
            : nation.Owner != localPlayer ? ToolSelectionError.NOT_OWNED
            : Troops.Left + GetPlannedTroops(nation) == 0 ? ToolSelectionError.INVALID
            : ToolSelectionError.NONE;
        return selectionError == ToolSelectionError.NONE;
    }

    /// <summary>Opens the wheel for a territory, or closes it.</summary>
    public virtual void SetSelectedNation(Nation? nation)
    {
        if (nation == selectedNation)
            return;

        Nation? before = selectedNation;
        selectedNation = nation;
        if (before is not null)
        {
            Deselect(before);
            ShowTroops(ViewOf(before));
        }

        if (nation is null)
        {
            toolPlate.Hide(null);
            troopAmountWheelSelectorViewController.Close();
            hexTroopsToDeployView.UpdateUI(Troops.Left, Troops.Total);
            return;
        }

        toolPlate.detailLabel.Text = NameOf(nation);
        toolPlate.Show();
        Select(nation);
        offered = GetAvailableTroops(nation);
        troopAmountWheelSelectorViewController.Open(1, offered, -1, OnItemChange, OnConfirm, StopSelecting, OnRemove);
        KeepInSight(nation);
    }

    /// <summary>Plans this number of new troops for a territory. It replaces an earlier number.</summary>
    protected abstract void Plan(Nation nation, int troops);

    protected abstract PlacementAction? FindPlanned(Nation nation);

    /// <summary>A territory has one placement: if there is one already, it takes the new amount.</summary>
    protected void PlanOrChange(Nation nation, PlacementAction wanted)
    {
        if (FindPlanned(nation) is not { } planned)
        {
            gameViewController.PlayAction(wanted);
            return;
        }

        planned.troops = wanted.troops;
        gameViewController.Planner.Edit(planned);
    }

    // Troops that are already planned for the territory count as available, because the new number replaces theirs.
    private int GetAvailableTroops(Nation nation) => Math.Max(0, Troops.Left + GetPlannedTroops(nation));

    protected int GetPlannedTroops(Nation nation) => FindPlanned(nation)?.troops ?? 0;

    /// <summary>Shows how many troops the territory would have with this number of new ones.</summary>
    protected abstract void ShowAmount(NationViewController view, Nation nation, int troops);

    protected virtual void ShowTroops(NationViewController view) => view.UpdateTroopLabel();

    protected virtual void TapBesideLand() { }

    protected override void OnEnable()
    {
        hexTroopsToDeployView.Show();
        UpdateUserInterface();
    }

    protected override void PutAway()
    {
        hexTroopsToDeployView.Hide(null);
        SetSelectedNation(null);
    }

    private void UpdateToolDetail()
    {
        hexTroopsToDeployView.UpdateUI(Troops.Left, Troops.Total);
        toolPlate.detailLabel.Text = selectedNation is null ? Localization.Say(LocKey.SELECT_TERRITORY) : NameOf(selectedNation);
    }

    private void AddOne(Nation nation)
    {
        NationViewController view = ViewOf(nation);
        view.PulseTroopLabel();
        TroopChange troopChange = TroopChange.Build();
        Scenes.Add(troopChange.SceneObject);
        troopChange.Transform.Position = view.GetTroopPosition() + ABOVE_TROOPS;
        troopChange.Animate(1, LocalPlayer);
        Plan(nation, GetPlannedTroops(nation) + 1);
    }

    private void OnItemChange(int value)
    {
        if (selectedNation is null)
            return;

        ShowAmount(ViewOf(selectedNation), selectedNation, value);
        hexTroopsToDeployView.UpdateUI(Troops.Left + GetPlannedTroops(selectedNation) - value, Troops.Total);
    }

    private void OnConfirm(int value)
    {
        if (!enabled || selectedNation is not { } nation)
            return;

        SetSelectedNation(null);
        Plan(nation, value);
    }

    private void OnRemove()
    {
        Nation nation = selectedNation!;
        SetSelectedNation(null);
        if (FindPlanned(nation) is { } planned)
            gameViewController.Planner.Remove(planned);
        gameViewController.UpdateUserInterface();
    }

    // If all troops are already placed, the player was only changing one of the orders, and the match activates the next tool.
    private void StopSelecting()
    {
        if (selectedNation is null)
            return;

        SetSelectedNation(null);
        gameViewController.UpdateUserInterface();
    }
}
