namespace EmberAndOath.Client;

/// <summary>A modal: a screen in front of another one. The back key closes it.</summary>
public abstract class UIModalViewController : UIViewController, INavigatable
{
    /// <summary>The view's animations, among them "in" and "out".</summary>
    public AnimController? animController;

    public bool animationFromCurrentState = true;

    // Called when this modal has closed. If it is opened again before that, afterClose is dropped; afterCloseBelow is kept, as the
    // screen below is still closing.
    private Action? afterClose, afterCloseBelow;
    private bool isClosing;

    /// <summary>The screen over which this modal was opened. Not set yet during <see cref="Open"/>.</summary>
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
        afterClose = null;
        afterCloseBelow = null;
        OnFinish?.Invoke();
    }

    public virtual void HandleNavigationBack() => Close(null);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        viewGo?.Destroy();
        Presenter?.OnModalDestroyed(this);
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        Action? waiting = afterCloseBelow;
        afterCloseBelow = null;
        waiting?.Invoke();
    }

    /// <summary>
    /// Called when the screen below closes. The callback runs even if this modal is opened again or destroyed meanwhile.
    /// </summary>
    internal void CloseBelow(Action? OnFinish)
    {
        afterCloseBelow += OnFinish;
        Close(null);
    }
}
