namespace EmberAndOath.Client;

/// <summary>
/// The widgets of a screen: it shows data and reports what the player does. A layout fills its fields and stands it in a
/// <see cref="ViewFrame"/>, which brings its animations.
/// </summary>
public abstract class View : Component
{
    public AnimController animController = null!;

    private Action? afterHide;

    /// <summary>It was told to hide and can still be seen.</summary>
    public bool IsLeaving => animController is { IsPlaying: true, LastAnimation: AnimConstants.CloseKey };

    /// <summary>It can be seen, and wasn't told to hide.</summary>
    public bool IsShown => SceneObject.ActiveInHierarchy && !IsLeaving;

    public virtual void Show()
    {
        afterHide = null;
        animController.In();
    }

    /// <summary>Calls back once it is out of sight, however that came about; never if it is shown again before.</summary>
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
