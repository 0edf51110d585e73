namespace EmberAndOath.Client;

/// <summary>A screen over another one. The back key closes it.</summary>
public abstract class UIModalViewController : UIViewController, INavigatable
{
    /// <summary>Of the view; it knows how to come "in" and go "out".</summary>
    public AnimController? animController;

    public bool animationFromCurrentState = true;

    // What waits for this modal to be gone. Opening it again forgets the first; a screen below that closes waits on.
    private Action? afterClose, afterCloseBelow;
    private bool isClosing;

    /// <summary>The screen that this modal was opened over. Not known yet while it opens.</summary>
    public UIViewController? Presenter { get; set; }

    public override void Open()
    {
        base.Open();
        afterClose = null;
        isClosing = false;
        UIFocusController.Instance?.PushAnew(this);
        viewGo!.Active = true;
        animController?.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState, disableOnFinish: false);
    }

    public override void Close(Action? OnFinish)
    {
        isClosing = true;
        base.Close(() =>
        {
            if (!isClosing)
                return;   // opened again while the modal over it was still closing

            if (UIFocusController.HasInstance)
                UIFocusController.Instance.Remove(this);
            afterClose += OnFinish;
            if (animController == null || !IsOpen())
                CloseFinish(null);
            else
                animController.PlayAnimation(AnimConstants.CloseKey, () => CloseFinish(null), animationFromCurrentState: true,
                    disableOnFinish: false);
        });
    }

    public void CloseFinish(Action? OnFinish)
    {
        if (viewGo != null)
            viewGo.Active = false;
        CloseTabs();
        if (Presenter != null)
            Presenter.OnModalClosed(this);
        OnFinish += afterClose;
        OnFinish += afterCloseBelow;
        afterClose = afterCloseBelow = null;
        OnFinish?.Invoke();
    }

    public virtual void HandleNavigationBack() => Close(null);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        viewGo?.Destroy();
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        Action? waiting = afterCloseBelow;
        afterCloseBelow = null;
        waiting?.Invoke();
    }

    /// <summary>Closes for a screen below, which must always be able to go on.</summary>
    internal void CloseBelow(Action? OnFinish)
    {
        afterCloseBelow += OnFinish;
        Close(null);
    }
}
