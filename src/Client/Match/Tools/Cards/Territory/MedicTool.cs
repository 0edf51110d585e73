/*
 * Plans a MedicAction on one of the player's own territories that has losses recorded in
 * PreviousTroopsLostInTurn. OnEnable builds a chip for each territory that passes Check, and the
 * list keeps their scene objects so that PutAway can destroy them.
 */
namespace EmberAndOath.Client;

/// <summary>Revives troops that were lost in the last round. Chips on the map show how many that would be in each territory.</summary>
public sealed class MedicTool : TerritoryCardTool
{
    private readonly List<SceneObject> chips = [];

    protected override TerritoryCardAction Create(int target) => new MedicAction(UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedOwn(nation) ?? Need(GetLosses(nation) != 0, ToolSelectionError.NO_TROOPS_TO_RECOVER);

    protected override bool IsLit(Nation nation) => IsOwn(nation) && GetLosses(nation) > 0;

    protected override void OnEnable()
    {
        foreach (Nation nation in Game.Map.Nations.Where(nation => Check(nation) is null))
        {
            ChipTroopChange chip = ChipTroopChange.Build();
            chips.Add(SceneObject.AddChild(chip.SceneObject));
            chip.Transform.Position = ViewOf(nation).GetTroopPosition();
            chip.Show(nation.Troops, MedicAction.GetRevivedTroops(LocalPlayer, nation, card!), LocalPlayer);
        }

        base.OnEnable();
    }

    protected override void PutAway()
    {
        chips.ForEach(chip => chip.Destroy());
        // Emptied as well, or the next PutAway would destroy the same objects again.
        chips.Clear();
        base.PutAway();
    }

    /// <summary>
    /// A territory without an entry counts as 0 losses, so Check refuses it and IsLit returns
    /// false.
    /// </summary>
    private int GetLosses(Nation nation) => LocalPlayer.PreviousTroopsLostInTurn.GetValueOrDefault(nation.NationId);
}
