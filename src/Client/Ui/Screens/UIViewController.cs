namespace EmberAndOath.Client;

/// <summary>
/// A screen: it opens, closes, asks the server and leads on, while its view shows. Closing takes time, so whoever goes on
/// afterwards hands over an action. <see cref="Open"/> and <see cref="Close"/> of a screen call those of its base first.
/// </summary>
public abstract class UIViewController : Component
{
    public SceneObject? viewGo;

    /// <summary>Ends with its scene's last moments instead of staying as long as the scene.</summary>
    public bool destroyOnSceneChange;

    protected UIModalViewController? presentedModalViewController;

    private readonly List<UITabBarController> tabBars = [];

    /// <summary>Where the view of a page stands. Set it before the page is first opened.</summary>
    public SceneObject? Room { get; set; }

    /// <summary>For listeners that <see cref="Open"/> adds; they end when it closes.</summary>
    protected Lifetime WhileOpen { get; } = new();

    protected override void Awake() => ChangeSceneController.Instance?.startSceneChange += OnStartSceneChange;

    protected override void OnDestroy()
    {
        WhileOpen.End();
        if (ChangeSceneController.HasInstance)
            ChangeSceneController.Instance.startSceneChange -= OnStartSceneChange;
    }

    public virtual void Open()
    {
        WhileOpen.End();
        PrepareView();
        if (InformationController.Instance is { } records)
            WhileOpen.Listen(records.OnRecordsChanged, ShowRecords);
    }

    public void Close() => Close(null);

    /// <summary>Closes the modal over this screen or over its open tab, then calls back.</summary>
    public virtual void Close(Action? OnFinish)
    {
        WhileOpen.End();
        UIViewController presenter = tabBars.Select(bar => bar.OpenTab).Prepend(this)
            .FirstOrDefault(screen => screen?.IsPresentingModal() == true) ?? this;
        UIModalViewController? modal = presenter.presentedModalViewController;
        presenter.presentedModalViewController = null;
        if (modal != null && modal.IsOpen())
            modal.CloseBelow(OnFinish);
        else
            OnFinish?.Invoke();
    }

    public virtual bool IsOpen() => viewGo is { ActiveInHierarchy: true };

    /// <summary>A modal over this screen has closed.</summary>
    public virtual void OnModalClosed(UIModalViewController modalViewController)
    {
        if (presentedModalViewController == modalViewController)
            presentedModalViewController = null;
    }

    /// <summary>Opens a modal over this screen.</summary>
    public virtual void Present(UIModalViewController modalViewController)
    {
        if (IsPresentingModal())
            Log.Error($"Trying to present {modalViewController.SceneObject.Name} "
                + $"while {presentedModalViewController!.SceneObject.Name} is already presented");

        Adopt(modalViewController);
    }

    /// <summary>For what may come at any time: if this screen has a modal already, the new one stands over that by itself.</summary>
    public void PresentOverAll(UIModalViewController modalViewController)
    {
        if (IsPresentingModal())
            UIManager.PresentModal(modalViewController);
        else
            Adopt(modalViewController);
    }

    /// <summary>For a routine, which goes on when the modal has closed.</summary>
    public IWait PresentAndWait(UIModalViewController modalViewController)
    {
        PresentOverAll(modalViewController);
        return Wait.While(modalViewController.IsOpen);
    }

    /// <summary>Opens the scene's modal of this kind over this screen.</summary>
    public void Present<T>() where T : UIModalViewController, new() => Present(Screens.Get<T>());

    public bool IsPresentingModal() => presentedModalViewController != null;

    /// <inheritdoc cref="ServerCall"/>
    protected void CallServer(Action<ServerCall> request) => ServerCall.Start(this, request);

    /// <summary>
    /// Puts a page under each tab. They close with this screen; which one opens with it is for <see cref="Open"/> to say.
    /// </summary>
    protected UITabBarController AddTabs(TabSet tabs, Widget room, params UIViewController[] pages) =>
        AddTabs<UITabBarController>(tabs, room, pages);

    /// <inheritdoc cref="AddTabs(TabSet, Widget, UIViewController[])"/>
    protected TBar AddTabs<TBar>(TabSet tabs, Widget room, params UIViewController[] pages) where TBar : UITabBarController, new()
    {
        var bar = new TBar { viewControllers = [.. pages] };
        foreach (UIViewController page in pages)
        {
            page.Room = room.SceneObject;
            if (page.SceneObject is null)
                SceneObject.AddChild(new SceneObject(page.GetType().Name, page));
        }

        bar.UseTabs(tabs.Tabs);
        tabBars.Add(SceneObject.Add(bar));
        return bar;
    }

    /// <summary>
    /// Shows the player's record as it is now. Called in each frame in which it has changed while this screen is open, so it may
    /// run at any time and leaves alone what the player is doing. <see cref="Open"/> calls it itself.
    /// </summary>
    protected virtual void ShowRecords() { }

    /// <summary>Builds the view, where that waits until it is needed.</summary>
    internal virtual void PrepareView() { }

    private protected void CloseTabs()
    {
        foreach (UITabBarController bar in tabBars)
            bar.Close(null);
    }

    private void Adopt(UIModalViewController modalViewController)
    {
        UIManager.PresentModal(modalViewController);
        presentedModalViewController = modalViewController;
        modalViewController.Presenter = this;
    }

    private void OnStartSceneChange(string newScene)
    {
        if (destroyOnSceneChange)
            SceneObject.Destroy();
    }
}
