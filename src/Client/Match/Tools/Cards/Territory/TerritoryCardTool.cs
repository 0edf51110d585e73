namespace EmberAndOath.Client;

/// <summary>A card that is planned with one tap on a territory: one of the player's own, unless a subclass changes the checks.</summary>
public abstract class TerritoryCardTool : MapCardTool
{
    protected Nation selectedNation = null!;

    /// <summary>Whether the card harms the owner of its target.</summary>
    protected virtual bool IsHostile => false;

    public virtual void CreateAction(Player localPlayer) => Plan(() => Create(selectedNation.NationId), Retarget);

    protected abstract TerritoryCardAction Create(int target);

    protected virtual void Retarget(TerritoryCardAction action) => action.targetNationId = selectedNation.NationId;

    protected override ToolSelectionError? Check(Nation nation) => NeedOwn(nation);

    protected override bool IsLit(Nation nation) => IsHostile ? !IsOfTeam(nation) : IsOwn(nation);

    protected override void Pick(Nation nation)
    {
        if (IsHostile)
            WarnOfAlliance(nation);
        selectedNation = nation;
        Acknowledge(nation);
        CreateAction(LocalPlayer);
    }
}
