/*
 * Gives tests a stage with a UI manager, and pages and modals that hold nothing but an empty view.
 * AddPage and AddModal wrap a controller in a named SceneObject under the stage's root, and the
 * controller's Awake then builds its view and hands it to the base class through viewGo.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Empty screens, and the services that every screen needs.</summary>
internal sealed class TestScreens : IDisposable
{
    public readonly TestStage Stage = new();

    /// <summary>
    /// Field initialisers run first, so the stage exists here. The manager has to be built before
    /// AddModal, since TestModal hangs its view under UIManager.Instance.modalUI.
    /// </summary>
    public TestScreens() => UIManager.Build(Scenes.Active.Root);

    public UIFocusController Focus => UIFocusController.Instance;

    public TestPage AddPage(string name) => Add(new TestPage(Stage.Root), name);

    public TestModal AddModal(string name) => Add(new TestModal(), name);

    public T Add<T>(T component, string name) where T : Component
    {
        Stage.Root.AddChild(new SceneObject(name, component));
        return component;
    }

    public void Dispose() => Stage.Dispose();
}

internal sealed class TestView : View;

internal sealed class TestPage(SceneObject parent) : UIViewController
{
    private readonly TestView view = new();

    protected override void Awake()
    {
        base.Awake();
        parent.AddChild(new Page(view));
        viewGo = view.SceneObject;
    }

    public override void Open()
    {
        base.Open();
        view.Show();
    }

    /// <summary>
    /// OnFinish is passed on to Hide, not to the base class, so the caller hears of the end from
    /// the view.
    /// </summary>
    public override void Close(Action? OnFinish) => base.Close(() => view.Hide(OnFinish));
}

internal sealed class TestModal : UIModalViewController
{
    protected override void Awake()
    {
        base.Awake();
        var view = new TestView();
        UIManager.Instance.modalUI.AddChild(new Modal(view) { Title = "Modal" });
        viewGo = view.SceneObject;
        animController = view.animController;
    }
}
