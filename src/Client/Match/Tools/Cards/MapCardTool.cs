namespace EmberAndOath.Client;

/// <summary>A card whose targets are picked on the map, while its plate says what to pick.</summary>
public abstract class MapCardTool : CardTool
{
    private const float ALLY_WARNING_SECONDS = 3;

    public required GenericToolView toolView;

    protected virtual CardType Picture => card!.Type;

    /// <summary>The plate's text for the current step, as <see cref="Localization.Say"/> returns it.</summary>
    protected virtual string Instruction => Picture.HasInstruction() ? Localization.Say(Picture.GetInstructionKey()) : "";

    public override void OnTap(Nation? nation)
    {
        if (nation is null)
            return;

        if (IsSelectedNationValid(nation, LocalPlayer, out ToolSelectionError error))
            Pick(nation);
        else
            Refuse(error == ToolSelectionError.ALLY && IsOwn(nation) ? LocKey.GENERAL_TOOL_ERROR_OWN : error.GetLocKey());
    }

    public virtual bool IsSelectedNationValid(Nation? nation, Player localPlayer, out ToolSelectionError selectionError)
    {
        selectionError = nation is null ? ToolSelectionError.INVALID : Check(nation) ?? ToolSelectionError.NONE;
        return selectionError == ToolSelectionError.NONE;
    }

    /// <summary>Why this territory can't be picked next; null if it can.</summary>
    protected abstract ToolSelectionError? Check(Nation nation);

    protected abstract bool IsLit(Nation nation);

    protected abstract void Pick(Nation nation);

    /// <summary>Only for tools whose plate has a button that confirms the card.</summary>
    public virtual void ButtonClick_Confirm() { }

    protected override void OnEnable()
    {
        base.OnEnable();
        toolView.Initialize(Picture, gameViewController.CancelCardUsage, ButtonClick_Confirm);
        toolView.Show();
        ShowStep();
    }

    protected override void ShowCancelButtons()
    {
        base.ShowCancelButtons();
        toolView.cancelButton.Interactable = CanCancel();
    }

    protected override void PutAway()
    {
        base.PutAway();
        toolView.Hide(null);
    }

    protected virtual void ShowStep()
    {
        toolView.SetInstruction(Instruction);
        LightSelectable(IsLit);
    }

    /// <summary>Puts another territory into a slot of the tool, and shows on the map which one is chosen.</summary>
    protected void Choose(ref Nation? slot, Nation? nation, TerritoryMarkType mark = TerritoryMarkType.SELECTED)
    {
        if (slot is not null)
            Deselect(slot);
        slot = nation;
        if (nation is not null)
            Select(nation, mark);
    }

    /// <summary>Warns the player if he has an alliance with the target's owner, or has planned one. That doesn't prevent the card.</summary>
    protected void WarnOfAlliance(Nation target)
    {
        if (PlayerUtils.HasAllianceWith(Game, Planned, UserId, target.Owner))
            gameViewController.gameToastViewController.Show(LocKey.WARN_FORCED_ALLIANCE, ALLY_WARNING_SECONDS);
    }

    protected bool IsOwn(Nation nation) => nation.Owner == LocalPlayer && !PlanCheck.IsGivenAway(OtherOrders, nation.NationId);

    protected bool IsOfTeam(Nation nation) => Player.SameTeam(nation.Owner, LocalPlayer);

    /// <summary>The plan without the action that is being edited.</summary>
    private List<PlayerAction> OtherOrders => Planned.FindAll(action => action != previousAction);

    /// <summary>
    /// Troops that can still leave the territory, where one has to stay. Those of the action that is being edited count as free.
    /// </summary>
    protected int GetSpareTroops(Nation nation) => NationUtils.GetTroopsAfterActions(Game, OtherOrders, nation.NationId) - 1;

    // The checks are joined with ??, so that the first one that fails gives the reason.
    protected static ToolSelectionError? Need(bool holds, ToolSelectionError otherwise) => holds ? null : otherwise;

    protected static ToolSelectionError? NeedVisible(Nation nation) => Need(nation.IsVisible(null), ToolSelectionError.INVALID);

    protected ToolSelectionError? NeedOwn(Nation nation) => Need(IsOwn(nation), ToolSelectionError.NOT_OWNED);

    protected ToolSelectionError? NeedHostile(Nation nation) =>
        Need(!IsOfTeam(nation), ToolSelectionError.ALLY) ?? Need(!LocalPlayer.HasAllianceWith(nation.Owner), ToolSelectionError.FORCED_ALLIANCE);
}
