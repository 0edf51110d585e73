using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows a number on a label, and counts up or down when it changes.</summary>
public sealed class NumericLabelAnimator : Component
{
    private const float FOLLOWING_SECONDS = 1;

    public required Label label;

    private SoundPlayer? audioSource;
    private Routine? counting;
    private int target;

    public Func<long, string> Wording { get; init; } = Formats.Number;

    public int CurrentValue { get; private set; }

    public void SetValue(int value)
    {
        StopCounting();
        Show(value);
    }

    /// <summary>Counts to a new value without a sound, or sets it at once if the label isn't visible.</summary>
    public void Follow(int value, bool immediate)
    {
        if (immediate || !IsActiveAndEnabled)
            SetValue(value);
        else
            Animate(value, null, FOLLOWING_SECONDS);
    }

    public Routine Animate(int value, SFX? sfx, float animationTime) => Animate(CurrentValue, value, sfx, animationTime);

    /// <summary>The sound is repeated until the counting ends.</summary>
    public Routine Animate(int originalValue, int value, SFX? sfx, float animationTime)
    {
        StopCounting();
        target = value;
        counting = StartRoutine(Count(originalValue, value, sfx, animationTime));
        return counting;
    }

    // A number that is hidden while it counts shows its final value when it appears again.
    protected override void OnDisable()
    {
        if (counting is not null)
            SetValue(target);
    }

    private IEnumerator Count(int originalValue, int value, SFX? sfx, float animationTime)
    {
        if (sfx is { } sound)
        {
            audioSource = SoundController.Instance?.PlayClip(sound);
            audioSource?.Loop = true;
        }

        for (float t = 0; t < animationTime; t += GameTime.Delta)
        {
            Show((int)(Math.Clamp(t / animationTime, 0, 1) * ((double)value - originalValue) + originalValue));
            yield return null;
        }

        audioSource?.Loop = false;   // instead of Stop, so that the sound isn't cut off
        audioSource = null;
        counting = null;
        Show(value);
    }

    private void Show(int value)
    {
        CurrentValue = value;
        label.Text = Wording(value);
    }

    private void StopCounting()
    {
        StopRoutine(counting);
        counting = null;
        audioSource?.Stop();
        audioSource = null;
    }
}
