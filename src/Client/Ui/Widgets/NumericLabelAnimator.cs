using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Counts a number to its new value, so that a gain is seen and heard and not only read.</summary>
public sealed class NumericLabelAnimator : Component
{
    public required Label label;

    private SoundPlayer? audioSource;

    public int CurrentValue { get; private set; }

    public void SetValue(int value)
    {
        CurrentValue = value;
        label.Text = value.ToString();
    }

    public Routine Animate(int value, SFX? sfx, float animationTime) => Animate(CurrentValue, value, sfx, animationTime);

    /// <summary>The sound repeats until the count is over.</summary>
    public Routine Animate(int originalValue, int value, SFX? sfx, float animationTime) =>
        StartRoutine(Count(originalValue, value, sfx, animationTime));

    protected override void OnDisable() => Silence();

    private IEnumerator Count(int originalValue, int value, SFX? sfx, float animationTime)
    {
        Silence();
        if (sfx is { } sound)
        {
            audioSource = SoundController.Instance?.PlayClip(sound);
            audioSource?.Loop = true;
        }

        for (float t = 0; t < animationTime; t += GameTime.Delta)
        {
            SetValue((int)(Math.Clamp(t / animationTime, 0, 1) * ((double)value - originalValue) + originalValue));
            yield return null;
        }

        audioSource?.Loop = false;   // it may end its last round
        audioSource = null;
        SetValue(value);
    }

    private void Silence()
    {
        audioSource?.Stop();
        audioSource = null;
    }
}
