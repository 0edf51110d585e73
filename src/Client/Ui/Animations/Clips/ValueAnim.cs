namespace EmberAndOath.Client;

/// <summary>Changes one value of its target from a start to an end, along a curve. Without a target it only takes its time.</summary>
public abstract class ValueAnim<TValue> : BaseAnim
{
    /// <summary>Its results are limited to 0 to 1, so that the value never goes beyond its end.</summary>
    public Curve curve = Curve.Straight;

    private TValue start = default!;
    private bool hasStart;

    protected abstract bool HasTarget { get; }

    protected abstract TValue From { get; }

    protected abstract TValue To { get; }

    protected abstract TValue Current { get; set; }

    protected abstract TValue Between(TValue start, TValue end, float share);

    protected virtual float Ease(float progress) => Math.Clamp(curve.Evaluate(progress), 0, 1);

    protected override void InitializeAnimation()
    {
        if (!HasTarget)
            return;

        if (!animationFromCurrentState)
            Current = From;
        start = animationFromCurrentState ? Current : From;
        hasStart = true;
    }

    protected override void Animate(float progress)
    {
        if (HasTarget)
            Current = Between(hasStart ? start : From, To, Ease(progress));
    }
}
