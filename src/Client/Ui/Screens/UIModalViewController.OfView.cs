namespace EmberAndOath.Client;

/// <summary>A modal with its view: <c>class GiftViewController() : UIModalViewController&lt;GiftView&gt;(GiftLayout.Build)</c>.</summary>
public abstract class UIModalViewController<TView>(Func<TView, ViewFrame> layout) : UIModalViewController where TView : View, new()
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

    /// <summary>Called once, when the view has been built: the place for its buttons.</summary>
    protected virtual void Connect() { }

    /// <summary>For a closed modal that outlives a change of language: its view is built anew when it is next asked for.</summary>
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

        ViewFrame frame = layout(built = new TView());
        viewGo = frame.SceneObject;
        animController = built.animController;
        if (!IsDestroyed)   // an answer of the server may still find its way here
            UIManager.Instance.modalUI.AddChild(frame);
        Connect();
    }
}
