/*
 * Shows one phase's actions as rows in a column, with a divider on top. Build makes the scene
 * objects and the pool of rows; Initialize refills that pool, so a group can be reused for another
 * phase's list.
 */
namespace EmberAndOath.Client;

/// <summary>The planned actions of one phase of the round. A line separates them from the phase above.</summary>
public sealed class PlayerActionListGroupItem : Component, IPoolObject<List<PlayerAction>>
{
    private const float GAP = 8, ABOVE_LINE = 14;

    private ObjectPool<PlayerActionListItem, PlayerAction> playerActionsPool = null!;
    private Divider divider = null!;

    public List<PlayerActionListItem> ActiveItems => playerActionsPool.GetActiveItems();

    public static PlayerActionListGroupItem Build(TurnActionListViewController list)
    {
        var item = new PlayerActionListGroupItem();
        Column playerActionsListContainer = new Column { Spacing = GAP, Across = Align.STRETCH }
            .Pool(out item.playerActionsPool, () => PlayerActionListItem.Build(list));
        _ = new Column
        {
            Spacing = ABOVE_LINE, Across = Align.STRETCH, Padding = new Edges(0, 0, 0, ABOVE_LINE), Behaviours = [item],
            Children = [item.divider = new Divider(), playerActionsListContainer],
        };
        return item;
    }

    public void Initialize(List<PlayerAction> actions)
    {
        // Index 0 is the topmost group, which has nothing above it to be separated from. The group
        // must already stand in its place among its siblings here.
        divider.Active = SceneObject.SiblingIndex > 0;
        playerActionsPool.Set(actions, sortItems: false);
    }
}
