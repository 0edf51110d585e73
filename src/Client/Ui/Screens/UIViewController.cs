namespace EmberAndOath.Client;

/// <summary>
/// Base of all screens' controllers. A controller opens and closes its screen and talks to the server; its view shows the data.
/// Closing takes time, so what has to happen afterwards is passed to <see cref="Close(Action)"/>. Overrides of
/// <see cref="Open"/> and <see cref="Close(Action)"/> call those of the base first.
/// </summary>
public abstract class UIViewController : Component
{
    public SceneObject? viewGo;

    /// <summary>Destroys the controller as soon as the game begins to leave its scene.</summary>
    public bool destroyOnSceneChange;

    protected UIModalViewController? presentedModalViewController;

    private readonly List<UITabBarController> tabBars = [];

    /// <summary>The parent of a page's view. Must be set before the page is first opened.</summary>
    public SceneObject? Room { get; set; }

    /// <summary>For listeners that <see cref="Open"/> adds. They are removed when the screen closes.</summary>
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

    /// <summary>Called when a modal over this screen has closed.</summary>
    public virtual void OnModalClosed(UIModalViewController modalViewController)
    {
        if (presentedModalViewController == modalViewController)
            presentedModalViewController = null;
    }

    /// <summary>Called when a modal over this screen is destroyed. What is still open over it, is now open over this screen.</summary>
    internal void OnModalDestroyed(UIModalViewController modalViewController)
    {
        if (presentedModalViewController != modalViewController)
            return;

        presentedModalViewController = modalViewController.presentedModalViewController;
        presentedModalViewController?.Presenter = this;
    }

    /// <summary>Opens a modal over this screen.</summary>
    public virtual void Present(UIModalViewController modalViewController)
    {
        if (IsPresentingModal())
            Log.Error($"Trying to present {modalViewController.SceneObject.Name} "
                + $"while {presentedModalViewController!.SceneObject.Name} is already presented");

        Adopt(modalViewController);
    }

    /// <summary>Opens a modal that can come at any time: over this screen or, if it has a modal already, over everything.</summary>
    public void PresentOverAll(UIModalViewController modalViewController)
    {
        if (IsPresentingModal())
            UIManager.PresentModal(modalViewController);
        else
            Adopt(modalViewController);
    }

    /// <summary>
    /// Opens a modal, and lets a routine wait until it has closed and, if the connection was lost meanwhile, until the next one can rely on the
    /// player's record again.
    /// </summary>
    public IWait PresentAndWait(UIModalViewController modalViewController)
    {
        PresentOverAll(modalViewController);
        return Wait.While(() => modalViewController.IsOpen() || RecordFetcher.Instance.IsBehind);
    }

    /// <summary>Opens the scene's modal of this type over this screen.</summary>
    public void Present<T>() where T : UIModalViewController, new() => Present(Screens.Get<T>());

    public bool IsPresentingModal() => presentedModalViewController != null;

    /// <inheritdoc cref="ServerCall"/>
    protected void CallServer(Action<ServerCall> request, Action? retry = null) => ServerCall.Start(this, request, retry);

    /// <summary>
    /// Puts a page under each tab. The pages close together with this screen, but its <see cref="Open"/> has to open one of them.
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
    /// Shows the player's record. Called after each frame in which the record has changed while this screen is open, so it must
    /// not disturb what the player is doing there. The screen's own <see cref="Open"/> has to call it too.
    /// </summary>
    protected virtual void ShowRecords() { }

    /// <summary>Builds the view, unless it exists already.</summary>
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
