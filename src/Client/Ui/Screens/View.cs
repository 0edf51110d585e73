namespace EmberAndOath.Client;

/// <summary>
/// The widgets of a screen. It shows data and reports what the player does. A layout fills its fields and puts it into a
/// <see cref="ViewFrame"/>, which adds the animations.
/// </summary>
public abstract class View : Component
{
    public AnimController animController = null!;

    private Action? afterHide;

    /// <summary>Whether it is being hidden but still visible.</summary>
    public bool IsLeaving => animController is { IsPlaying: true, LastAnimation: AnimConstants.CloseKey };

    /// <summary>Whether it is visible and not being hidden.</summary>
    public bool IsShown => SceneObject.ActiveInHierarchy && !IsLeaving;

    public virtual void Show()
    {
        afterHide = null;
        animController.In();
    }

    /// <summary>Hides the view, then calls back. If the view is shown again before it has disappeared, the callback is dropped.</summary>
    public void Hide(Action? OnHidden)
    {
        afterHide += OnHidden;
        if (SceneObject.ActiveInHierarchy)
        {
            animController.Out(FinishHiding);
            return;
        }

        SceneObject.Active = false;
        FinishHiding();
    }

    internal void FinishHiding()
    {
        Action? finish = afterHide;
        afterHide = null;
        finish?.Invoke();
    }
}
