namespace EmberAndOath.Client;

/// <summary>Base of modals: <c>class GiftViewController() : UIModalViewController&lt;GiftView&gt;(GiftLayout.Build)</c>.</summary>
public abstract class UIModalViewController<TView>(Func<TView, ViewFrame> layout) : UIModalViewController where TView : View, new()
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

    /// <summary>Called once, after the view was built. Listen to its buttons here.</summary>
    protected virtual void Connect() { }

    /// <summary>Destroys the view of a closed modal after a change of language. It is built again when it is next used.</summary>
    protected void DropView()
    {
        viewGo?.Destroy();
        built = null;
        viewGo = null;
        animController = null;
    }

    internal override void PrepareView()
    {
        if (built is not null)
            return;

        built = new TView();
        ViewFrame frame = layout(built);
        viewGo = frame.SceneObject;
        animController = built.animController;
        if (!IsDestroyed)   // a late answer of the server may use the view of a destroyed controller
            UIManager.Instance.modalUI.AddChild(frame);
        Connect();
    }
}
