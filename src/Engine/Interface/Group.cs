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

    /// <summary>Whether touches meet anything below at all.</summary>
    public bool Touchable { get; set; } = true;
}
