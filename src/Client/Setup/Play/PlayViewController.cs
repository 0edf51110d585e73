namespace EmberAndOath.Client;

/// <summary>Leads through the screens before a match, one deeper than the other, until the player is back out of the first.</summary>
public sealed class PlayViewController : UIModalViewController
{
    public readonly UINavigationController navigationController = new();

    /// <summary>Where the way begins. Whoever presents this sets it before.</summary>
    public UIViewController rootViewController = null!;

    private PlayView view = null!;

    /// <summary>Where the screens build their views.</summary>
    public SceneObject Content => view.content.SceneObject;

    public override void Open()
    {
        navigationController.Clear();
        base.Open();
        navigationController.Push(rootViewController);
    }

    /// <summary>Goes back by one screen; behind the first there is nothing left to show.</summary>
    public override void HandleNavigationBack() => navigationController.Pop(() =>
    {
        if (navigationController.StackSize == 0)
            base.HandleNavigationBack();
    });

    protected override void Awake()
    {
        base.Awake();
        view = PlayLayout.Build(UIManager.Instance.modalUI.SceneObject);
        viewGo = view.SceneObject;
        animController = view.animController;
        SceneObject.Add(navigationController);
        navigationController.OnActiveControllerChange += UpdateTitle;
        view.OnBack += HandleNavigationBack;
    }

    private void UpdateTitle(UIViewController screen)
    {
        if (screen is ITitleProvider titled)
            view.SetTitle(titled.GetTitle());
    }
}
