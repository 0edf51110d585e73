namespace EmberAndOath.Client;

/// <summary>A modal: a screen in front of another one. The back key closes it.</summary>
public abstract class UIModalViewController : UIViewController, INavigatable
{
    /// <summary>The view's animations, among them "in" and "out".</summary>
    public AnimController? animController;

    public bool animationFromCurrentState = true;

    // What follows when this modal has closed; null unless it is closing. If it is opened again, that is dropped. But what the screen below
    // waits for is kept, as that one is still closing.
    private Signal? closing;
    private Action? afterCloseBelow;

    /// <summary>The screen over which this modal was opened. Not set yet during <see cref="Open"/>.</summary>
    public UIViewController? Presenter { get; set; }

    public override void Open()
    {
        base.Open();
        closing = null;
        UIFocusController.Instance?.PushAnew(this);
        viewGo!.Active = true;
        animController?.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState, disableOnFinish: false);
    }

    public override void Close(Action? OnFinish)
    {
        closing ??= new Signal();
        if (OnFinish is not null)
            closing += OnFinish;
        base.Close(() =>
        {
            if (closing is null)
                return;   // opened again while the modal over it was still closing

            if (UIFocusController.HasInstance)
                UIFocusController.Instance.Remove(this);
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
        (Signal? followers, closing) = (closing, null);
        (Action? below, afterCloseBelow) = (afterCloseBelow, null);
        OnFinish?.Invoke();
        followers?.Invoke();
        below?.Invoke();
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
