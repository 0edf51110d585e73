namespace EmberAndOath.Client;

/// <summary>Marks a button behind which a reward can be claimed, with a dot at its corner and a short animation of its picture.</summary>
public sealed class ReadyMark
{
    private readonly AlertDot dot = new() { Active = false };
    private readonly AnimController readyAnimController;

    public ReadyMark(Widget button, Widget picture)
    {
        button.AddChild(dot);
        var pulse = new ScaleAnim
        {
            targetTransform = picture.Transform, fromScale = 1, toScale = 1.15f, duration = Motion.SLOW, curve = Motion.ThereAndBack,
        };
        readyAnimController = new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.ReadyKey) { pulse },
                new Anim(AnimConstants.ResetKey) { new ScaleAnim { targetTransform = picture.Transform, fromScale = 1, toScale = 1, duration = 0 } },
            },
        };
        button.AddChild(new Box { Behaviours = [new ResetWhenHidden(readyAnimController), readyAnimController] });
    }

    public bool IsReady => dot.Active;

    /// <summary>Can be called at any time, as it only plays the animation when the value changes.</summary>
    public void Show(bool isReady)
    {
        if (isReady == IsReady)
            return;

        dot.Active = isReady;
        readyAnimController.Play(isReady ? AnimConstants.ReadyKey : AnimConstants.ResetKey);
    }

    /// <summary>Resets the picture if the button is hidden during the animation.</summary>
    private sealed class ResetWhenHidden(AnimController pulse) : Component
    {
        protected override void OnDisable() => pulse.PlayAnimationImmediate(AnimConstants.ResetKey);
    }
}
