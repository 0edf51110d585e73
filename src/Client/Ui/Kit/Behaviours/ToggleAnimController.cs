namespace EmberAndOath.Client;

/// <summary>Animates a toggle between on and off. One that is shown again stands as it is, without replaying its way there.</summary>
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
