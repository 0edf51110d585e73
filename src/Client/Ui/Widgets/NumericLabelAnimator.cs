using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Counts a number to its new value, so that a gain is seen and heard and not only read.</summary>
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

    /// <summary>Follows a balance: without a sound, and at once where nobody would see it count.</summary>
    public void Follow(int value, bool immediate)
    {
        if (immediate || !IsActiveAndEnabled)
            SetValue(value);
        else
            Animate(value, null, FOLLOWING_SECONDS);
    }

    public Routine Animate(int value, SFX? sfx, float animationTime) => Animate(CurrentValue, value, sfx, animationTime);

    /// <summary>The sound repeats until the count is over.</summary>
    public Routine Animate(int originalValue, int value, SFX? sfx, float animationTime)
    {
        StopCounting();   // or the longer of two counts would have the last word
        target = value;
        return counting = StartRoutine(Count(originalValue, value, sfx, animationTime));
    }

    // Whoever looks elsewhere meanwhile finds the number counted.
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

        audioSource?.Loop = false;   // it may end its last round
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
