/*
 * Writes an objective as a numbered header over a row of its conquest targets. Build creates the
 * column and the pool of targets once, and Initialize fills them for a pair of objective id and
 * player. The targets are looked up on the map of that player's game, so a nonzero id must exist
 * there.
 */
namespace EmberAndOath.Client;

/// <summary>An objective in words. The id 0 stands for beating all opponents.</summary>
public sealed class ObjectiveItem : Component, IPoolObject<(int ObjectiveId, Player Player)>
{
    private readonly Caption headerLabel = new() { Format = TextStyle.SMALL.In(Palette.BRASS.Bright), Height = 60 };
    private ObjectPool<SubObjectiveItem, Objective.ConquestTarget> subObjectiveItems = null!;

    public required GameViewController gameViewController;

    public int ObjectiveId { get; private set; }

    public Player Player { get; private set; } = null!;

    public static ObjectiveItem Build(GameViewController match)
    {
        var item = new ObjectiveItem { gameViewController = match };
        // Each target item is built with a reference to this item, so the id and player are set
        // before the pool is filled in Initialize.
        Row subObjectivesContainer = new Row { Spacing = 70, Height = SubObjectiveItem.HEIGHT }
            .Pool(out item.subObjectiveItems, () => SubObjectiveItem.Build(item));
        // The column needs no variable: the item is one of its behaviours, and callers reach the
        // column through the item's scene object.
        _ = new Column
        {
            Grow = 1, Across = Align.STRETCH, Behaviours = [item],
            Children = [item.headerLabel, subObjectivesContainer],
        };
        return item;
    }

    public void Initialize((int ObjectiveId, Player Player) content)
    {
        (ObjectiveId, Player) = content;
        // Id 0 has no entry to look up. A single blank target takes its place, so the row still
        // gets one item.
        subObjectiveItems.Set(ObjectiveId == 0
            ? [new Objective.ConquestTarget()]
            : Player.game.Map.GetObjectiveWithId(ObjectiveId).ConquestTargets);
        // Ids 0 and 1 both give mission 1, and 3 gives mission 3, so the header never shows a
        // zero.
        headerLabel.Text = Localization.Say(LocKey.MISSION_X, Math.Max(ObjectiveId, 1));
    }
}
