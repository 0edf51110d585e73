namespace EmberAndOath.Client;

/// <summary>Contains the screens before a match, such as the choice of the mode and the lobby. The back key returns to the one before.</summary>
public sealed class PlayViewController() : UIModalViewController<PlayView>(PlayLayout.Build)
{
    public readonly UINavigationController navigationController = new();

    /// <summary>The first screen. Set it before this modal opens.</summary>
    public UIViewController rootViewController = null!;

    /// <summary>Opens this modal with its first screen. If it is open already, it closes first.</summary>
    public void Show(UIViewController root, UIViewController parent)
    {
        if (IsOpen())
        {
            Close(() => Show(root, parent));
            return;
        }

        rootViewController = root;
        parent.PresentOverAll(this);
    }

    /// <summary>Opens the next screen.</summary>
    public void Push(UIViewController screen)
    {
        screen.Room = view.content.SceneObject;
        navigationController.Push(screen);
    }

    public override void Open()
    {
        navigationController.Clear();
        base.Open();
        Push(rootViewController);
    }

    // Also closes the open screen, because a lobby has to give up the player's seat.
    public override void Close(Action? OnFinish) => base.Close(() =>
    {
        navigationController.Clear();
        OnFinish?.Invoke();
    });

    /// <summary>Returns to the screen before. If this was the first one, the modal closes.</summary>
    public override void HandleNavigationBack() => navigationController.Pop(() =>
    {
        if (navigationController.StackSize == 0)
            base.HandleNavigationBack();
    });

    protected override void Awake()
    {
        base.Awake();
        SceneObject.Add(navigationController);
        navigationController.OnActiveControllerChange += UpdateTitle;
    }

    protected override void Connect() => view.OnBack += HandleNavigationBack;

    private void UpdateTitle(UIViewController screen)
    {
        if (screen is ITitleProvider titled)
            view.SetTitle(titled.GetTitle());
    }
}
