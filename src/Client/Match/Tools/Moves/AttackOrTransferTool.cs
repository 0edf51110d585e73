/*
 * Turns taps on the map into a planned attack or transfer. OnTap first sets NationFrom, which
 * shows the targets; the next tap goes through Aim, which checks reach, the order limit and troops
 * before SetNationTo opens the troop wheel. CreateAttackOrTransferAction then changes the planned
 * order between the two territories or plays a new one. Edit enters the same path with both
 * territories known. DropSelection and ReInit lead back to the start, and both restore the preview
 * of an order that was being changed.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Sends troops over a border. The player picks a territory, then a neighbouring one, then the number of troops. The same steps change
/// or remove an order that is already planned.
/// </summary>
public partial class AttackOrTransferTool : LocalPlayerTool
{
    public required OrderPlate toolPlate;
    public required AttacksToMakeView hexAttacksToMakeView;
    public required TroopAmountSelectorController troopAmountWheelSelectorController;

    /// <summary>Allows attacks, but no moves between territories of the same team.</summary>
    public bool attackOnly;

    /// <summary>
    /// These two are the tool's state: both null while a source is awaited, only nationFrom set
    /// while a target is awaited, both set once an order is aimed. A target needs a source, because
    /// the code behind it reads nationFrom without a check.
    /// </summary>
    private Nation? nationFrom, nationTo;
    private TargetArrows arrows = null!;
    /// <summary>
    /// The planned order whose preview is hidden while the wheel is open for it; StopChanging shows
    /// it again.
    /// </summary>
    private AttackOrTransferAction? changing;
    /// <summary>
    /// The greatest number given to SetNationTo, kept to notice when the plan leaves fewer troops.
    /// </summary>
    private int offered;

    /// <summary>The territory that the troops leave; null before one is chosen.</summary>
    public virtual Nation? NationFrom
    {
        get => nationFrom;
        set
        {
            // Arrows are stored by target, so old ones must be destroyed before ShowTargets draws
            // new ones. The setter leaves nationTo alone; a caller that gives up the whole order
            // must clear the target first.
            ClearMarks();
            nationFrom = value;
            if (value is not null)
            {
                Mark(value, TerritoryMarkType.SELECTED);
                ShowTargets(value);
                toolPlate.detail1Label.Text = NameOf(value);
            }

            UpdateHighlight();
            if (value is not null && SettingsController.SelectionAutofocus)   // a quick next click must still hit what the player has aimed at
                gameViewController.cameraController.KeepInSight([.. marked.Select(view => view.GetTroopPosition())]);
        }
    }

    protected Nation? NationTo => nationTo;

    protected Game Game => gameViewController.Game;

    private List<PlayerAction> Planned => gameViewController.GetTurnActionsForPlayer(LocalPlayer.UserId);

    // Attacks and moves of this round.
    protected int Used => PlayerUtils.GetAttackOrMoveCount(Game, Planned, LocalPlayer.UserId);

    protected int Allowed => PlayerUtils.GetMaxAttackOrMoveCount(Game, Planned, LocalPlayer.UserId);

    /// <summary>
    /// Needs both territories to be set.
    /// </summary>
    private bool IsAttack => !Player.SameTeam(nationFrom!.Owner, nationTo!.Owner);

    public override bool LeavesRoomForCards => !troopAmountWheelSelectorController.IsOpen;

    public override bool AllowEndTurn() => !troopAmountWheelSelectorController.IsOpen;

    public override void UpdateUserInterface()
    {
        hexAttacksToMakeView.UpdateUI(Used, Allowed);
        // If the wheel was opened for 6 troops and another planned action leaves only 4, the
        // selection is dropped. If more become available, it stays open with the old limit.
        if (nationTo is not null && GetAvailableTroops(nationFrom!, FindPlanned(nationFrom!, nationTo)) < offered)
            DropSelection();   // the wheel shows troops that are no longer there
    }

    public override void OnTap(Nation? nation)
    {
        // Once a source is chosen, this check fails only for a tap that hits no territory, and
        // such a tap drops the selection.
        if (!IsSelectedNationValid(nation, LocalPlayer, out ToolSelectionError error))
        {
            if (nationFrom is null)
                RefuseSource(nation, error);
            DropSelection();
        }
        else if (nationFrom is null)
        {
            NationFrom = nation;
            Acknowledge(nation!);
            if (CanHideBalloon())
                mapBalloonHelpViewController.Hide();
        }
        else if (nationTo is null)
        {
            Aim(nation!);
        }
        else
        {
            // With an order aimed, a tap on any territory only drops it; choosing a new source
            // takes another tap.
            DropSelection();
        }
    }

    public override bool StepBack()
    {
        if (nationFrom is null)
            return false;

        DropSelection();
        return true;
    }

    public override void Edit(PlayerAction action)
    {
        base.Edit(action);
        var move = (AttackOrTransferAction)action;
        // The source must be set first, because SetNationTo reads it and needs the arrows that
        // this setter draws. The troops of the edited order count as available, so its number can
        // also be raised.
        NationFrom = move.GetFromNation(Game);
        SetNationTo(move.GetToNation(Game), GetAvailableTroops(nationFrom!, move), openTroopSelector: true);
    }

    /// <summary>Chooses the target, or gives it up.</summary>
    /// <param name="troops">The greatest number that can go there.</param>
    public virtual void SetNationTo(Nation? nation, int troops, bool openTroopSelector)
    {
        // Shows the preview of an order changed before, as its reference is about to be replaced.
        StopChanging();
        nationTo = nation;
        offered = troops;
        UpdateHighlight();
        if (nation is null)
        {
            HideOrder();
            return;
        }

        MarkOrder();
        // Works only on an arrow that ShowTargets has drawn; for a target without one, no arrow
        // remains.
        arrows.Choose(nationFrom!, nation, troops, LocalPlayer, IsAttack);
        if (!openTroopSelector)
            return;

        AttackOrTransferAction? planned = FindPlanned(nationFrom!, nation);
        toolPlate.detail2Label.Text = NameOf(nation);
        toolPlate.Show();
        // The wheel runs from 1 to the available troops. It gets a remove callback only if an
        // order exists that could be removed.
        troopAmountWheelSelectorController.Open(1, troops, AttackChance.GetMinTroopsRequiredToConquer(troops, nation.Troops),
            OnItemChange, OnConfirm, OnCancel, planned is null ? null : OnRemove);
        if (planned is not null)
        {
            changing = planned;
            // Hides the planned order's own preview, so that it does not show beside the arrow
            // being adjusted.
            gameViewController.Previews.SetShown(planned, false);
        }

        KeepInSight(nationFrom!, nation);
    }

    public virtual bool IsSelectedNationValid(Nation? nation, Player localPlayer, out ToolSelectionError selectionError)
    {
        // The first matching case decides, so ownership is checked before the state of the
        // territory. The last check counts troops already ordered away, and needs at least 2
        // because one has to stay.
        selectionError = nation is null ? ToolSelectionError.INVALID
            : nationFrom is not null ? ToolSelectionError.NONE   // the target is checked later, in Aim
            : nation.Owner != localPlayer || PlanCheck.IsGivenAway(Planned, nation.NationId) ? ToolSelectionError.NOT_OWNED
            : nation.GeneralKilledDuration > 0 ? ToolSelectionError.GENERAL_KILLED
            : nation.BlockadeDuration > 0 ? ToolSelectionError.FROM_BLOCKADED
            : !localPlayer.CanUseNationToAttack(nation) && (attackOnly || !localPlayer.CanUseNationToTransfer(nation)) ? ToolSelectionError.INVALID
            : GetTroopsNotPlannedAway(nation) > 1 ? ToolSelectionError.NONE
            : ToolSelectionError.NOT_ENOUGH_TROOPS;
        return selectionError == ToolSelectionError.NONE;
    }

    public virtual void CreateAttackOrTransferAction(int troops, Player localPlayer)
    {
        // Looks the order up by its two territories, so there is one order per pair and direction.
        // Both territories must still be selected when this is called.
        if (FindPlanned(nationFrom!, nationTo!) is { } planned)
        {
            planned.troops = troops;
            gameViewController.Planner.Edit(planned);
        }
        else
        {
            gameViewController.PlayAction(new AttackOrTransferAction(Game, localPlayer.UserId, nationFrom!.NationId, nationTo!.NationId, troops));
        }
    }

    /// <summary>Whether taps may hide the balloon on the map.</summary>
    public virtual bool CanHideBalloon() => true;

    protected override void Awake() => arrows = new TargetArrows(gameViewController, goByLand: true);

    protected override void OnEnable()
    {
        hexAttacksToMakeView.Show();
        UpdateUserInterface();
        ReInit();
    }

    protected override void PutAway()
    {
        hexAttacksToMakeView.Hide(null);
        ReInit();
    }

    private void Aim(Nation nation)
    {
        // An unreachable target drops the source too. The refusals further down keep it, so that
        // the player can tap another target at once.
        if (!CanReach(nationFrom!, nation))
        {
            SayWhyNot(nation);
            DropSelection();
            return;
        }

        AttackOrTransferAction? planned = FindPlanned(nationFrom!, nation);
        int troops = GetAvailableTroops(nationFrom!, planned);
        // The limit holds only for new orders. With 3 of 3 used, an existing order can still be
        // opened, since changing it adds none.
        if (planned is null && !CheckMaxAttacks())
            return;

        if (troops <= 0)
        {
            Refuse(ToolSelectionError.NOT_ENOUGH_TROOPS);
            return;
        }

        Acknowledge(nation);
        SetNationTo(nation, troops, openTroopSelector: true);
    }

    private void RefuseSource(Nation? nation, ToolSelectionError error)
    {
        // A tap beside all territories just closes the balloon and is not treated as a mistake.
        if (nation is null && CanHideBalloon())
            mapBalloonHelpViewController.Hide();
        else
            Refuse(error);
    }

    private void DropSelection()
    {
        // The target goes first, so that the wheel is closed and nationTo is null before the
        // setter updates the highlight for a missing source.
        SetNationTo(null, 0, openTroopSelector: true);
        NationFrom = null;
    }

    protected void ReInit()
    {
        // Sets the fields and not NationFrom or SetNationTo, so overrides of those do not run when
        // the tool is enabled or put away.
        ClearMarks();
        nationFrom = null;
        nationTo = null;
        HideOrder();
        UpdateHighlight();
    }

    private void HideOrder()
    {
        StopChanging();
        toolPlate.Hide(null);
        troopAmountWheelSelectorController.Close();
    }

    private void StopChanging()
    {
        // Does nothing if no order is being changed, so the paths that reach it twice, such as
        // SetNationTo with null, do no harm.
        if (changing is not null)
            gameViewController.Previews.SetShown(changing, true);
        changing = null;
    }
}
