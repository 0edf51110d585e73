using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Sets the progress of a <see cref="ProgressBar"/>, or of any bar whose fill is a rectangle of its own, at once or with an
/// animation.
/// </summary>
public sealed class RectTransformFillBar : Component
{
    public Axis orientation;

    /// <summary>Null for a <see cref="ProgressBar"/>, which draws its own fill.</summary>
    public RectTransform? fill;

    public Label? progressLabel;

    private float previousFillAmount;
    private Action? finish;

    private float Length => orientation == Axis.HORIZONTAL ? SceneObject.Rect!.Width : SceneObject.Rect!.Height;

    private float Share => fill is null ? previousFillAmount : (orientation == Axis.HORIZONTAL ? fill.Width : fill.Height) / Length;

    public void FillAmount(float progress)
    {
        previousFillAmount = MathF.Min(progress, 1);
        if (fill is not null)
            fill.SetSize(orientation, previousFillAmount * Length);
        else
            SceneObject.Get<ProgressBar>()?.Share = previousFillAmount;
    }

    /// <summary>Also moves the fill, by a fraction of the bar's length.</summary>
    public void FillAmount(float progress, float offset)
    {
        FillAmount(progress);
        fill?.AnchoredPosition = orientation == Axis.HORIZONTAL ? new Vector2(Length * offset, 0) : new Vector2(0, Length * offset);
    }

    public void FillAmount(int amount, int ceiling, bool showCeiling)
    {
        FillAmount(ceiling == 0 ? 1 : (float)amount / ceiling);
        string text = ceiling != 0 && showCeiling ? Formats.Write($"{amount} / {ceiling}") : Formats.Number(amount);
        if (progressLabel is not null)
            progressLabel.Text = text;
        else
            SceneObject.Get<ProgressBar>()?.Text = text;
    }

    public void Animate(float progress, float duration) => AnimateFromTo(Share, progress, duration, null);

    public void AnimateFromTo(float fromProgress, float toProgress, float duration, SFX? sfx) =>
        Animate(duration, share => FillAmount(float.Lerp(fromProgress, toProgress, share)), () => FillAmount(toProgress));

    /// <summary>Counts from one amount to another, with a sound each time the number grows.</summary>
    public void Animate(int from, int to, int ceiling, float duration, SFX? sfx)
    {
        int counted = from;
        Animate(duration, Count, () => FillAmount(to, ceiling, showCeiling: true));

        void Count(float share)
        {
            int amount = (int)(from + share * (to - from));
            FillAmount(amount, ceiling, showCeiling: true);
            if (amount <= counted || sfx is not { } sound)
                return;

            SoundController.Instance?.PlayClipSpaced(sound);
            counted = amount;
        }
    }

    // The amount may have been set before the layout has given the bar its length.
    protected override void OnEnable() => StartRoutine(Routines.NextFrame(() => FillAmount(previousFillAmount)));

    // A bar that is hidden during its animation shows the final amount when it appears again.
    protected override void OnDisable() => Finish();

    private void Animate(float duration, Action<float> show, Action finish)
    {
        StopAllRoutines();
        this.finish = finish;
        StartRoutine(Run());

        IEnumerator Run()
        {
            for (float t = 0; t < duration; t += GameTime.Delta)
            {
                show(t / duration);
                yield return null;
            }

            Finish();
        }
    }

    private void Finish()
    {
        finish?.Invoke();
        finish = null;
    }
}
