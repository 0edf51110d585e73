namespace EmberAndOath.Client;

/// <summary>
/// Shows small menus beside widgets. A choice, a tap elsewhere or the back key shows the next menu in the list, or closes
/// the last.
/// </summary>
public sealed class TooltipViewController : Singleton<TooltipViewController>, INavigatable
{
    private List<TooltipNode> nodes = [];
    private TooltipView? built;

    private TooltipView View => built ??= Build();

    /// <summary>Opens one menu above or below a widget.</summary>
    public void Open(RectTransform beside, params TooltipOption[] options) => Open(
        [new TooltipNode { transform = beside, autoSide = true, options = options }], showBackground: true, interceptsTouch: true,
            autoCloseAfterSeconds: 0);

    /// <param name="nodes">The menus, shown one after the other. Each is removed from this list afterwards.</param>
    public void Open(List<TooltipNode> nodes, bool showBackground, bool interceptsTouch, float autoCloseAfterSeconds)
    {
        this.nodes = nodes;
        StopAllRoutines();
        UIFocusController.Instance.PushAnew(this);
        View.tooltipCanvasGroup.Touchable = interceptsTouch;
        View.Show(nodes[0]);
        View.backgroundGo.Active = showBackground;
        if (autoCloseAfterSeconds > 0)
            StartRoutine(Routines.After(autoCloseAfterSeconds, Close));
    }

    public void Close()
    {
        built?.Hide(null);
        UIFocusController.Instance.Remove(this);
    }

    /// <summary>Closes the menu if it stands beside this widget.</summary>
    public void CloseBeside(RectTransform widget)
    {
        if (nodes is [var shown, ..] && shown.transform == widget)
            Close();
    }

    public bool IsOpen() => built is { SceneObject.ActiveInHierarchy: true };

    public void HandleNavigationBack()
    {
        if (nodes.Count == 0)
            return;

        nodes.RemoveAt(0);
        if (nodes.Count > 0)
            View.Show(nodes[0]);
        else
            Close();
    }

    // The widget beside the menu is destroyed with its scene.
    protected override void Start() => WhileAlive.Listen(Scenes.Unloaded, Close);

    private TooltipView Build()
    {
        var view = new TooltipView();
        UIManager.Instance.overlayUI.AddChild(TooltipView.Build(view)).SceneObject.SetAsFirstSibling();   // behind alerts
        view.backgroundGo.onClick += HandleNavigationBack;
        view.OnChosen += option =>
        {
            HandleNavigationBack();
            option.callback?.Invoke();
        };
        return view;
    }
}
