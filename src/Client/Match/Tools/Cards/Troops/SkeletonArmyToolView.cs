/*
 * Shows one slot for each territory the card can take, and reports a tap on a slot through
 * OnSetIndex with the slot's index. UpdateSelectedNations redraws the slots and hides those for
 * which there is no name entry.
 */
namespace EmberAndOath.Client;

public sealed class SkeletonArmyToolView : GenericToolView
{
    public readonly ToolSlot[] detailObjects = new ToolSlot[Card.SKELETON_ARMY_NATIONS];

    public Signal<int> OnSetIndex = new();

    public SkeletonArmyToolView()
    {
        // A foreach variable is new in each round, so each handler keeps its own index. The
        // variable of a for loop would be shared, and each slot would report its final value.
        foreach (int index in Enumerable.Range(0, detailObjects.Length))
        {
            detailObjects[index] = new ToolSlot("Territory", LocKey.SELECT_NATION);
            detailObjects[index].onClick += () => OnSetIndex.Invoke(index);
        }
    }

    protected override Widget[] Details => [.. detailObjects];

    /// <param name="names">The name of the territory in each slot; null for an empty one.</param>
    public void UpdateSelectedNations(string?[] names, int selectionIndex)
    {
        for (int i = 0; i < detailObjects.Length; i++)
        {
            detailObjects[i].Active = i < names.Length;
            // Past the end of names this yields null instead of throwing, so hidden slots are
            // simply emptied.
            detailObjects[i].Show(names.ElementAtOrDefault(i), isNext: i == selectionIndex);
        }
    }
}
