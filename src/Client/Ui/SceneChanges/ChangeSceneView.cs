namespace EmberAndOath.Client;

/// <summary>
/// Keeps the doors as high as the screen, so that they cover it when they are closed and are outside of it when they are
/// open.
/// </summary>
public sealed class ChangeSceneView : Component
{
    public required RectTransform doorTransform;
    public required AnchoredPositionYAnim inPositionYAnim;
    public required AnchoredPositionYAnim outPositionYAnim;

    protected override void OnEnable()
    {
        Screen.Resized += FitResized;
        Fit();
    }

    protected override void OnDisable() => Screen.Resized -= FitResized;

    private void Fit()
    {
        float height = ScreenScaler.ReferenceResolution.Y;
        doorTransform.SetSize(Axis.VERTICAL, height);
        inPositionYAnim.toPosition = -height;
        outPositionYAnim.fromPosition = -height;
    }

    private void FitResized()
    {
        bool areClosed = doorTransform.AnchoredPosition.Y == inPositionYAnim.toPosition;
        Fit();
        if (areClosed)
            doorTransform.AnchoredPosition = doorTransform.AnchoredPosition with { Y = inPositionYAnim.toPosition };
    }
}
