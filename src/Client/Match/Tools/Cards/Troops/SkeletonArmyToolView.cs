namespace EmberAndOath.Client;

public sealed class SkeletonArmyToolView : GenericToolView
{
    public readonly ToolSlot[] slots = new ToolSlot[Card.SKELETON_ARMY_NATIONS];

    public Signal<int> OnSetIndex = new();

    public SkeletonArmyToolView()
    {
        foreach (int index in Enumerable.Range(0, slots.Length))
        {
            slots[index] = new ToolSlot("Territory", LocKey.SELECT_NATION);
            slots[index].onClick += () => OnSetIndex.Invoke(index);
        }
    }

    protected override Widget[] Details => [.. slots];

    /// <param name="names">Of the territory in each slot, ready to be read; none for an empty one.</param>
    public void UpdateSelectedNations(string?[] names, int selectionIndex)
    {
        for (int i = 0; i < slots.Length; i++)
        {
            slots[i].Active = i < names.Length;
            slots[i].Show(names.ElementAtOrDefault(i), isNext: i == selectionIndex);
        }
    }
}
