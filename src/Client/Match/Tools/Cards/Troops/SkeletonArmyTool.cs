/*
 * Collects the territories in an array with one place for each. selectionIndex is the place that
 * the next pick fills: Pick writes there and moves on by one, while a tap on a slot of the view
 * moves it to that slot. ButtonClick_Confirm refuses with a sound while a place is null, and
 * otherwise plans the action or changes the planned one.
 */
namespace EmberAndOath.Client;

/// <summary>Chooses three of the player's territories, or all if he has fewer. Each can be changed until the choice is confirmed.</summary>
public sealed class SkeletonArmyTool : MapCardTool
{
    private Nation?[] selectedNations = [];
    private int selectionIndex;

    protected override string Instruction =>
        selectedNations.Length < 2
            ? Localization.Say(LocKey.SELECT_TERRITORY)
            : Localization.Say(LocKey.SELECT_X_TERRITORIES, selectedNations.Length);

    private SkeletonArmyToolView View => (SkeletonArmyToolView)toolView;

    public override void OnTap(Nation? nation)
    {
        // After the last place is filled, the index equals the length, so taps on the map do
        // nothing until a slot is tapped: with three places, the picks take it from 0 to 3. While
        // a place is empty, Contains also finds null, so a tap that hit no territory is ignored
        // too.
        if (selectionIndex < selectedNations.Length && !selectedNations.Contains(nation))
            base.OnTap(nation);
    }

    public void ButtonClick_SetIndex(int index)
    {
        selectionIndex = index;
        ShowStep();
    }

    public override void ButtonClick_Confirm()
    {
        if (!enabled || selectedNations.Contains(null))
        {
            SoundController.Instance.PlayClip(SFX.ERROR);
            return;
        }

        List<int> nationIds = [.. selectedNations.Select(nation => nation!.NationId)];
        Plan(() => new SkeletonArmyAction(UserId, nationIds, CardId), action => action.nationIds = nationIds);
    }

    protected override void Awake() => View.OnSetIndex += ButtonClick_SetIndex;

    protected override void OnEnable()
    {
        // Sized anew each time, as the number of owned territories changes: a player with two gets
        // two places, and can confirm once both are filled.
        selectedNations = new Nation?[Math.Min(LocalPlayer.NationsOwnedIds.Count, Card.SKELETON_ARMY_NATIONS)];
        selectionIndex = 0;
        base.OnEnable();
    }

    protected override void PutAway()
    {
        for (int i = 0; i < selectedNations.Length; i++)
            Choose(ref selectedNations[i], null);
        base.PutAway();
    }

    protected override ToolSelectionError? Check(Nation nation) => Need(IsOwn(nation), ToolSelectionError.INVALID);

    protected override bool IsLit(Nation nation) => IsOwn(nation) && !selectedNations.Contains(nation);

    protected override void Pick(Nation nation)
    {
        Choose(ref selectedNations[selectionIndex], nation);
        selectionIndex++;
        SoundController.Instance.PlayClip(SFX.SELECT_NATION_TAP);
        ShowStep();
    }

    protected override void ShowStep()
    {
        base.ShowStep();
        View.UpdateSelectedNations(Array.ConvertAll(selectedNations, nation => nation is null ? null : NameOf(nation)), selectionIndex);
    }
}
