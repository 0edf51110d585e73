namespace EmberAndOath.Client;

/// <summary>A clip that calls a function with its progress, for animations that no other clip covers.</summary>
public sealed class StepAnim : BaseAnim
{
    private readonly Action<float> step;

    /// <param name="step">Called with the progress, from 0 to 1.</param>
    public StepAnim(float seconds, Action<float> step) => (duration, this.step) = (seconds, step);

    protected override void InitializeAnimation() { }

    protected override void Animate(float progress) => step(progress);
}
