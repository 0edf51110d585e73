namespace EmberAndOath.Client;

/// <summary>A card that is aimed on the map, while its panel says what to pick.</summary>
public abstract class MapCardTool : CardTool
{
    private const float ALLY_WARNING_SECONDS = 3;

    public required GenericToolView toolView;

    protected virtual CardType Picture => card!.Type;

    /// <summary>What the panel says at the present step, ready to be read.</summary>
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

    /// <summary>Why this territory can't be picked next; none if it can.</summary>
    protected abstract ToolSelectionError? Check(Nation nation);

    protected abstract bool IsLit(Nation nation);

    protected abstract void Pick(Nation nation);

    /// <summary>For the tools whose panel has a seal.</summary>
    public virtual void ButtonClick_Confirm() { }

    protected override void OnEnable()
    {
        base.OnEnable();
        toolView.Initialize(Picture, gameViewController.CancelCardUsage, ButtonClick_Confirm);
        toolView.Show();
        ShowStep();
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
        {
            ViewOf(slot).ShrinkTroopLabel();
            ViewOf(slot).Mark = TerritoryMarkType.NONE;
        }

        slot = nation;
        if (nation is null)
            return;

        ViewOf(nation).EnlargeTroopLabel();
        ViewOf(nation).Mark = mark;
    }

    /// <summary>An alliance that is only planned doesn't stop the card, but the player should know.</summary>
    protected void WarnOfAlliance(Nation target)
    {
        if (PlayerUtils.HasAllianceWith(Game, Planned, UserId, target.Owner))
            gameViewController.gameToastViewController.Show(LocKey.WARN_FORCED_ALLIANCE, ALLY_WARNING_SECONDS);
    }

    protected bool IsOwn(Nation nation) => nation.Owner == LocalPlayer;

    protected bool IsOfTeam(Nation nation) => Player.SameTeam(nation.Owner, LocalPlayer);

    /// <summary>Those that could still leave it; one always stays. What the order takes that is being changed is free again.</summary>
    protected int GetSpareTroops(Nation nation) =>
        NationUtils.GetTroopsAfterActions(Game, Planned.FindAll(action => action != previousAction), nation.NationId) - 1;

    // The checks are joined with ??, so that the first one that fails gives the reason.
    protected static ToolSelectionError? Need(bool holds, ToolSelectionError otherwise) => holds ? null : otherwise;

    protected static ToolSelectionError? NeedVisible(Nation nation) => Need(nation.IsVisible(null), ToolSelectionError.INVALID);

    protected ToolSelectionError? NeedOwn(Nation nation) => Need(IsOwn(nation), ToolSelectionError.NOT_OWNED);

    protected ToolSelectionError? NeedHostile(Nation nation) =>
        Need(!IsOfTeam(nation), ToolSelectionError.ALLY) ?? Need(!LocalPlayer.HasAllianceWith(nation.Owner), ToolSelectionError.FORCED_ALLIANCE);
}
