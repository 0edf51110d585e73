namespace EmberAndOath.Client;

/// <summary>A bar that uncovers a picture.</summary>
public sealed class ImageFillBar : Component
{
    public required Image fill;

    private float previousFillAmount;

    public void FillAmount(float progress) => fill.FillAmount = previousFillAmount = MathF.Min(progress, 1);

    protected override void OnEnable() => StartRoutine(Routines.NextFrame(() => FillAmount(previousFillAmount)));
}
