namespace EmberAndOath.Engine;

/// <summary>Fades, disables or makes untouchable everything on its object and below.</summary>
public sealed class Group : Component
{
    private float alpha = 1;
    private bool interactable = true;

    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value)
                return;

            alpha = value;
            SceneObject?.Rect?.Moved();
        }
    }

    /// <summary>Whether controls below can be used. Disabled ones still cover what lies behind them.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;

            interactable = value;
            foreach (Control control in SceneObject?.GetAllBelow<Control>(includeInactive: true) ?? [])
                control.UpdateState();
        }
    }

    /// <summary>
    /// Controls below can't be used, because all of it is about to be gone or has only just come: the second half of a double click
    /// must not press once more. They still cover what lies behind, and unlike disabled ones they keep their look.
    /// </summary>
    public bool IsLeaving { get; set; }

    /// <summary>Whether touches meet anything below at all.</summary>
    public bool Touchable { get; set; } = true;
}
