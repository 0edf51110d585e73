/*
 * Shows one group of actions as rows from an inner pool, under a dividing line. Initialize binds
 * the group and hides the line; the event for the beginning of an action then uncovers it when
 * that action is the group's first.
 */
namespace EmberAndOath.Client;

/// <summary>The played actions of one phase. The line above them appears when the first one begins.</summary>
public sealed class ActionViewControllerListGroupItem : Component, IPoolObject<List<ActionViewController>>
{
    private const float LINE = 3, AROUND_LINE = 10;

    private ObjectPool<ActionViewControllerListItem, ActionViewController> roundActionsPool = null!;
    private Box dividerGo = null!;
    /// <summary>
    /// Null for an empty group, whose line therefore stays hidden.
    /// </summary>
    private PlayerAction? first;

    public static ActionViewControllerListGroupItem Build(RoundSimulationView list)
    {
        var item = new ActionViewControllerListGroupItem();
        Column actions = new Column { Across = Align.STRETCH }.Pool(out item.roundActionsPool, () => ActionViewControllerListItem.Build(list));
        _ = new Column
        {
            Across = Align.STRETCH, Behaviours = [item],
            Children =
            [
                item.dividerGo = new Box
                {
                    Height = LINE + 2 * AROUND_LINE, Children = [new Divider { Place = Place.Fill(0, AROUND_LINE, 0, AROUND_LINE) }],
                },
                actions,
            ],
        };
        return item;
    }

    public void Initialize(List<ActionViewController> views)
    {
        first = views.FirstOrDefault()?.Action;
        // A reused item may still show the line from its previous group.
        dividerGo.Active = false;
        roundActionsPool.Set(views, sortItems: false);
    }

    protected override void Awake() => WhileAlive.Listen(EventsManager.Instance.OnActionBeganExecution, OnActionBeganExecution);

    private void OnActionBeganExecution(Game game, PlayerAction action)
    {
        // The group at the top of the list has index 0 and gets no line, as nothing stands above
        // it.
        if (action == first)
            dividerGo.Active = SceneObject.SiblingIndex > 0;
    }
}
