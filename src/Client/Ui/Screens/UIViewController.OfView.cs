namespace EmberAndOath.Client;

/// <summary>
/// A screen that stands in a room of another one, such as the page under a tab:
/// <c>class MembersViewController() : UIViewController&lt;MembersView&gt;(MembersLayout.Build)</c>.
/// </summary>
public abstract class UIViewController<TView>(Func<TView, ViewFrame> layout) : UIViewController where TView : View, new()
{
    private TView? built;

    /// <summary>Built when it is first asked for, so that a screen which nobody opens costs nothing.</summary>
    public TView view
    {
        get
        {
            PrepareView();
            return built!;
        }
    }

    public override void Open()
    {
        base.Open();
        view.Show();
    }

    public override void Close(Action? OnFinish) => base.Close(() =>
    {
        if (built is null)
            OnFinish?.Invoke();
        else
            built.Hide(CloseTabs + OnFinish);
    });

    /// <summary>Called once, when the view has been built: the place for its buttons.</summary>
    protected virtual void Connect() { }

    internal override void PrepareView()
    {
        if (built is not null)
            return;

        ViewFrame frame = layout(built = new TView());
        viewGo = frame.SceneObject;
        if (!IsDestroyed)
            (Room ?? SceneObject.Parent!).AddChild(frame);
        Connect();
    }
}
