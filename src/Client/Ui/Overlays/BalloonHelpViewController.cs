using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A balloon that points at a place. It goes after a while, at a tap if it may, or when its owner hides it.</summary>
public class BalloonHelpViewController : Component
{
    private BalloonView? view;

    /// <summary>Runs whenever the balloon has gone, until another display replaces it.</summary>
    public Action? OnClose { get; set; }

    // Built when it is first needed: most screens never ask for help.
    protected BalloonView View
    {
        get
        {
            if (view is null)
            {
                view = BalloonView.Build(UIManager.Instance.overlayUI.SceneObject);
                view.hideButtonGraphic.onClick += ButtonClick_Hide;
            }

            return view;
        }
    }

    /// <param name="worldPosition">Where it points, on the screen.</param>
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

    // The balloon itself stands where nothing ends with this scene.
    protected override void OnDestroy() => view?.SceneObject.Destroy();

    protected void HideAfter(float seconds)
    {
        if (seconds > 0)
            StartRoutine(Routines.After(seconds, Hide));
    }
}
