using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Makes everything a little smaller on windows narrower than 16:9, so that nothing has to wrap. One of it serves the scaler
/// that all canvases share, through every change of the window.
/// </summary>
public sealed class ScreenResolutionAdapter : Component
{
    private Vector2 lastReferenceResolution;

    public void Resize()
    {
        lastReferenceResolution = ScreenScaler.ReferenceResolution;
        ScreenScaler.ReferenceResolution = lastReferenceResolution * ScreenHelper.GetResolutionScaleFactor();
    }

    public void Unresize() => ScreenScaler.ReferenceResolution = lastReferenceResolution;

    public void AdaptToResolution(ScreenResolution resolution) => Adapt();

    protected override void Awake()
    {
        Resize();
        Screen.Resized += Adapt;
        EventsManager.Instance?.OnResolutionChanged += AdaptToResolution;
    }

    protected override void OnDestroy()
    {
        Unresize();
        Screen.Resized -= Adapt;
        if (EventsManager.HasInstance)
            EventsManager.Instance.OnResolutionChanged -= AdaptToResolution;
    }

    private void Adapt()
    {
        Unresize();
        Resize();
    }
}
