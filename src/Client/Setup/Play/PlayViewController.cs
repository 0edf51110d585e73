namespace EmberAndOath.Client;

/// <summary>Leads through the screens before a match, one deeper than the other, until the player is back out of the first.</summary>
public sealed class PlayViewController() : UIModalViewController<PlayView>(PlayLayout.Build)
{
    public readonly UINavigationController navigationController = new();

    /// <summary>Where the way begins. Whoever presents this sets it before.</summary>
    public UIViewController rootViewController = null!;

    /// <summary>Begins a way over a screen. One that is open ends first.</summary>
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

    /// <summary>Goes one screen deeper.</summary>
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

    // Closed from outside, the screen on top still has to hear of it: a lobby gives up its seat.
    public override void Close(Action? OnFinish) => base.Close(() =>
    {
        navigationController.Clear();
        OnFinish?.Invoke();
    });

    /// <summary>Goes back by one screen; behind the first there is nothing left to show.</summary>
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
