using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Shows the whole interface smaller in windows narrower than 16:9, so that everything fits. All canvases share one scaler, so
/// there must be only one adapter.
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
