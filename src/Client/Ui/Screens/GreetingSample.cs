namespace EmberAndOath.Client;

// A complete screen, as short as it gets: what it shows, what stands where, and what it does.

internal sealed class GreetingView : View
{
    public Label nameLabel = null!;
    public EmberButton closeButton = null!;

    public static GreetingView Build(SceneObject parent)
    {
        var view = new GreetingView();
        parent.AddChild(new Modal(view)
        {
            Title = Localization.Say(LocKey.FRIENDS),
            Content =
            [
                view.nameLabel = new Label { Format = TextStyle.PANEL_TITLE.Centred },
                view.closeButton = new EmberButton { Text = Localization.Say(LocKey.OK), Width = 640 },
            ],
        });
        return view;
    }
}

internal sealed class GreetingViewController : UIModalViewController
{
    private GreetingView view = null!;

    public void Show(string name)
    {
        view.nameLabel.Text = name;
        UIManager.PresentModal(this);
    }

    protected override void Awake()
    {
        base.Awake();
        view = GreetingView.Build(UIManager.Instance.modalUI.SceneObject);
        viewGo = view.SceneObject;
        animController = view.animController;
        view.closeButton.onClick += () => Close(null);
    }
}
