namespace EmberAndOath.Client;

/// <summary>A clip that is written as a function of its progress, for motions that change several things along one path.</summary>
public sealed class StepAnim : BaseAnim
{
    private readonly Action<float> step;

    /// <param name="step">Gets a share that grows from 0 to 1.</param>
    public StepAnim(float seconds, Action<float> step) => (duration, this.step) = (seconds, step);

    protected override void InitializeAnimation() { }

    protected override void Animate(float progress) => step(progress);
}
