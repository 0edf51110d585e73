namespace EmberAndOath.Client;

/// <summary>Keeps the doors as high as the screen, whatever its shape, so that they cover all of it and hide behind its edge.</summary>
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
        inPositionYAnim.toPosition = outPositionYAnim.fromPosition = -height;
    }

    private void FitResized()
    {
        bool areClosed = doorTransform.AnchoredPosition.Y == inPositionYAnim.toPosition;
        Fit();
        if (areClosed)
            doorTransform.AnchoredPosition = doorTransform.AnchoredPosition with { Y = inPositionYAnim.toPosition };
    }
}
