namespace EmberAndOath.Client;

/// <summary>A progress bar that shows a part of an image.</summary>
public sealed class ImageFillBar : Component
{
    public required Image fill;

    private float previousFillAmount;

    public void FillAmount(float progress)
    {
        previousFillAmount = MathF.Min(progress, 1);
        fill.FillAmount = previousFillAmount;
    }

    protected override void OnEnable() => StartRoutine(Routines.NextFrame(() => FillAmount(previousFillAmount)));
}
