/*
 * Subscribes in Awake to the controls on the same object and plays the clip that buttonStyle
 * selects. Toggles, sliders and choices play when changed or used, while a button plays on press,
 * use or release as down, click and up allow. Releases are recognized by comparing each new button
 * state with the last one.
 */
namespace EmberAndOath.Client;

/// <summary>Plays a sound when its button is used, or when the value of its toggle or slider changes.</summary>
public sealed class PlayButtonSound : Component
{
    public const int PRIMARY = 0, SECONDARY = 1, TERTIARY = 2, QUATERNARY = 3, KNOB = 4, SOFT = 5;

    /// <summary>
    /// Indexed by the style constants above, so both must keep the same order.
    /// </summary>
    private static readonly SFX[] SOUNDS = [SFX.BUTTON_1, SFX.BUTTON_2, SFX.BUTTON_3, SFX.BUTTON_4, SFX.KNOB, SFX.BUTTON_SOFT];

    public bool down;
    public bool click = true;
    public bool up;
    public int buttonStyle;

    private ControlState lastState;

    protected override void Awake()
    {
        foreach (Component component in SceneObject.Components)
        {
            switch (component)
            {
                // In a group, the toggle that is switched off by another one is silent.
                case Toggle toggle: toggle.onValueChanged += isOn => PlayIf(isOn || toggle.Group is null); break;
                case Slider slider: slider.onValueChanged += _ => Play(); break;
                case ChoiceControl choice: choice.onUsed += Play; break;
                case Button button:
                    button.onUsed += () => PlayIf(click);
                    button.OnStateChanged += StateChanged;
                    break;
            }
        }
    }

    private void StateChanged(ControlState state)
    {
        PlayIf(down && state == ControlState.PRESSED);
        // Leaving PRESSED counts as a release, unless the button was disabled meanwhile. This must
        // read lastState before it is overwritten below.
        PlayIf(up && lastState == ControlState.PRESSED && state != ControlState.DISABLED);
        lastState = state;
    }

    private void PlayIf(bool wanted)
    {
        if (wanted)
            Play();
    }

    private void Play()
    {
        // Checked before the controller, so a wrong style throws even where no sound can play.
        if (buttonStyle < 0 || buttonStyle >= SOUNDS.Length)
            throw new InvalidOperationException("Unhandled button style");
        if (SoundController.HasInstance)
            SoundController.Instance.PlayClip(SOUNDS[buttonStyle]);
    }
}
