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

    protected override void Awake() => ChangeSceneController.Instance?.startSceneChange += OnStartSceneChange;

    protected override void OnDestroy()
    {
        if (ChangeSceneController.HasInstance)
            ChangeSceneController.Instance.startSceneChange -= OnStartSceneChange;
    }

    public virtual void Open() { }

    /// <summary>Closes the modal over this screen, then calls back.</summary>
    public virtual void Close(Action? OnFinish)
    {
        UIModalViewController? modal = presentedModalViewController;
        presentedModalViewController = null;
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
    public void Present(UIModalViewController modalViewController)
    {
        if (IsPresentingModal())
            Log.Error($"Trying to present {modalViewController.SceneObject.Name} while {presentedModalViewController!.SceneObject.Name} is already presented");

        UIManager.PresentModal(modalViewController);
        presentedModalViewController = modalViewController;
        modalViewController.Presenter = this;
    }

    public bool IsPresentingModal() => presentedModalViewController != null;

    private void OnStartSceneChange(string newScene)
    {
        if (destroyOnSceneChange)
            SceneObject.Destroy();
    }
}
