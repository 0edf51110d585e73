using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Shows a help balloon that points at a place, until it is hidden, its time is over, or it is tapped where that is allowed.
/// </summary>
public class BalloonHelpViewController : Component
{
    private BalloonView? view;

    /// <summary>Called when the balloon has been hidden.</summary>
    public Action? OnClose { get; set; }

    // Built when it is first used, as most screens show no help.
    protected BalloonView View
    {
        get
        {
            if (view is null)
            {
                view = BalloonView.Build(UIManager.Instance.overlayUI.SceneObject);
                view.SceneObject.SetAsFirstSibling();   // behind alerts
                view.hideButtonGraphic.onClick += ButtonClick_Hide;
            }

            return view;
        }
    }

    /// <param name="worldPosition">The point of the interface that the balloon points at.</param>
    public void Display(string text, Vector3 worldPosition, TooltipSide side, Vector2 offset)
    {
        StopAllRoutines();
        View.Show();
        View.ShowText(text);
        Vector3 place = UIManager.Instance.overlayUI.Transform.ToLocal(worldPosition + new Vector3(offset, 0));
        View.Stand(side, new Vector2(place.X, place.Y));
    }

    public void Display(string text, Vector3 worldPosition, TooltipSide side, Vector2 offset, float autoHideTime, float maxWidth)
    {
        Display(text, worldPosition, side, offset);
        HideAfter(autoHideTime);
    }

    public void Hide()
    {
        if (IsOpen() && !View.IsLeaving)
            View.Hide(() => OnClose?.Invoke());
    }

    public void ButtonClick_Hide() => Hide();

    public bool IsOpen() => view is { SceneObject.ActiveInHierarchy: true };

    // The balloon belongs to the start scene, which isn't unloaded together with this component's scene.
    protected override void OnDestroy() => view?.SceneObject.Destroy();

    protected void HideAfter(float seconds)
    {
        if (seconds > 0)
            StartRoutine(Routines.After(seconds, Hide));
    }
}
