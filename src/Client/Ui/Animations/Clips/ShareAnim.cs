namespace EmberAndOath.Client;

/// <summary>Hands its progress, from 0 to 1, to whatever no other clip can change.</summary>
public sealed class ShareAnim(Action<float> show) : BaseAnim
{
    protected override void InitializeAnimation() { }

    protected override void Animate(float progress) => show(progress);
}
