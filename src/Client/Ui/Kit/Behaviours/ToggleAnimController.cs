namespace EmberAndOath.Client;

/// <summary>Plays an animation when its toggle is switched on or off. When the toggle appears, only the animation's end is shown.</summary>
public sealed class ToggleAnimController : Component
{
    public required AnimController animationController;
    public required string onAnimation, offAnimation;

    private Toggle toggle = null!;

    private string Animation => toggle.IsOn ? onAnimation : offAnimation;

    protected override void Awake()
    {
        toggle = SceneObject.Get<Toggle>()!;
        toggle.onValueChanged += _ => animationController.PlayAnimation(Animation, null, animationFromCurrentState: true, disableOnFinish: false);
    }

    protected override void OnEnable() => animationController.PlayAnimationImmediate(Animation);
}
