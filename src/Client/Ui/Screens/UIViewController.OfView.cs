namespace EmberAndOath.Client;

/// <summary>
/// Base of pages, which are shown within another screen, for example under a tab:
/// <c>class MembersViewController() : UIViewController&lt;MembersView&gt;(MembersLayout.Build)</c>.
/// </summary>
public abstract class UIViewController<TView>(Func<TView, ViewFrame> layout) : UIViewController where TView : View, new()
{
    private TView? built;

    /// <summary>Built when it is first used.</summary>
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

    /// <summary>Called once, after the view was built. Listen to its buttons here.</summary>
    protected virtual void Connect() { }

    internal override void PrepareView()
    {
        if (built is not null)
            return;

        built = new TView();
        ViewFrame frame = layout(built);
        viewGo = frame.SceneObject;
        if (!IsDestroyed)
            (Room ?? SceneObject.Parent!).AddChild(frame);
        Connect();
    }
}
