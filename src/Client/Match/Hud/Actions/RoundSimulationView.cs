namespace EmberAndOath.Client;

/// <summary>The actions of the round that is played. Each one joins the list when it begins, and fades when it is done.</summary>
public sealed class RoundSimulationView : View
{
    public const float WIDTH = 900;

    public ScrollList roundActionsScroll = null!;
    public ObjectPool<ActionViewControllerListGroupItem, List<ActionViewController>> roundActionsPool = null!;
    public Caption roundLabel = null!;
    public SideList panel = null!;

    public required GameViewController GameViewController { get; init; }

    public static RoundSimulationView Build(SceneObject parent, GameViewController gameViewController, Edges around, float width = WIDTH)
    {
        var view = new RoundSimulationView
        {
            GameViewController = gameViewController, roundLabel = new Caption { LocalizesAlignment = true },
        };
        view.roundActionsScroll = new ScrollList(new Column { Across = Align.STRETCH, Padding = SideList.Padding }
            .Pool(out view.roundActionsPool, () => ActionViewControllerListGroupItem.Build(view)));
        view.panel = parent.AddChild(new SideList(view, gameViewController.cameraController, width, around,
            view.roundLabel, view.roundActionsScroll) { CanFold = true });
        return view;
    }

    public bool IsOpen() => SceneObject.ActiveInHierarchy;

    public void Show(int round, int maxAttackRounds, List<List<ActionViewController>> groups)
    {
        panel.IsFolded = false;
        roundActionsScroll.ScrollToStart();
        Show();
        roundActionsPool.Set(groups, sortItems: false);
        roundLabel.Text = RoundTitle.Write(round, maxAttackRounds);
        LayoutPass.ArrangeNow(roundActionsScroll.Content);   // the first action may begin in this frame, and its text must know its width
    }

    public void Hide() => Hide(null);

    /// <summary>Shows the action that has joined last.</summary>
    public void ScrollToEnd()
    {
        LayoutPass.ArrangeNow(roundActionsScroll.Content);
        roundActionsScroll.scrollView.VerticalPosition = 0;
    }
}
