namespace EmberAndOath.Client;

/// <summary>A wave on the sea, which <see cref="MapViewController"/> animates from time to time.</summary>
public sealed class WaveController : Component
{
    private AnimController? animController;

    private AnimController Animation => animController ??= SceneObject.Get<AnimController>()!;

    public void PlayAnimation()
    {
        if (!Animation.IsPlaying)
            Animation.PlayAnimation("wave", null, false, true);
    }

    public void StopAnimation() => Animation.Stop();
}
