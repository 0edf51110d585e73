namespace EmberAndOath.Engine;

/// <summary>Fades, disables or makes untouchable everything on its object and below.</summary>
public sealed class Group : Component
{
    /// <summary>Nobody clicks on something quicker than this after it has appeared.</summary>
    private const double SECONDS_TO_SEE = 0.2;

    private float alpha = 1;
    private bool interactable = true;
    private bool isLeaving;
    private double shownAt = double.MinValue;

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
    public bool IsLeaving
    {
        get => isLeaving;
        set
        {
            if (isLeaving && !value)
            {
                shownAt = double.MaxValue;
                MainThread.Post(() => shownAt = GameTime.ExactRealNow);   // the next frame begins when this one has been drawn
            }

            isLeaving = value;
        }
    }

    /// <summary>Whether it has just come back from leaving, so that a press now was meant for what was there before.</summary>
    public bool IsUnseen => GameTime.ExactRealNow < shownAt + SECONDS_TO_SEE;

    /// <summary>Whether touches meet anything below at all.</summary>
    public bool Touchable { get; set; } = true;
}
