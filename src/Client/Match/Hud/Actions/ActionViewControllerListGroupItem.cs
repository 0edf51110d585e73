namespace EmberAndOath.Client;

/// <summary>The played actions of one phase. The line above them comes with the first.</summary>
public sealed class ActionViewControllerListGroupItem : Component, IPoolObject<List<ActionViewController>>
{
    private const float LINE = 3, AROUND_LINE = 10;

    private ObjectPool<ActionViewControllerListItem, ActionViewController> roundActionsPool = null!;
    private Box divider = null!;
    private PlayerAction? first;

    public static ActionViewControllerListGroupItem Build(RoundSimulationView list)
    {
        var item = new ActionViewControllerListGroupItem();
        Column actions = new Column { Across = Align.STRETCH }.Pool(out item.roundActionsPool, () => ActionViewControllerListItem.Build(list));
        _ = new Column
        {
            Across = Align.STRETCH, Behaviours = [item],
            Children = [item.divider = new Box { Height = LINE + 2 * AROUND_LINE, Children = [new Divider { Place = Place.Fill(0, AROUND_LINE, 0, AROUND_LINE) }] }, actions],
        };
        return item;
    }

    public void Initialize(List<ActionViewController> views)
    {
        first = views.FirstOrDefault()?.Action;
        divider.Active = false;
        roundActionsPool.Set(views, sortItems: false);
    }

    protected override void Awake() => EventsManager.Instance.OnActionBeganExecution += OnActionBeganExecution;

    protected override void OnDestroy()
    {
        if (EventsManager.HasInstance)
            EventsManager.Instance.OnActionBeganExecution -= OnActionBeganExecution;
    }

    private void OnActionBeganExecution(Game game, PlayerAction action)
    {
        if (action == first)
            divider.Active = SceneObject.SiblingIndex > 0;
    }
}
