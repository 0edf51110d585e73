namespace EmberAndOath.Client;

/// <summary>A wave that rolls over the open sea now and then.</summary>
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
