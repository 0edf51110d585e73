namespace EmberAndOath.Client;

/// <summary>Says on a button that there is something to take: a dot on its corner, and a moment's pulse of its picture.</summary>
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
        button.AddChild(new Box { Behaviours = [new Ending(readyAnimController), readyAnimController] });
    }

    public bool IsReady => dot.Active;

    /// <summary>Moves only when the answer is a new one, so it may be asked every second.</summary>
    public void Show(bool isReady)
    {
        if (isReady == IsReady)
            return;

        dot.Active = isReady;
        readyAnimController.Play(isReady ? AnimConstants.ReadyKey : AnimConstants.ResetKey);
    }

    /// <summary>The button may be hidden at any moment, also in the middle of its pulse.</summary>
    private sealed class Ending(AnimController pulse) : Component
    {
        protected override void OnDisable() => pulse.PlayAnimationImmediate(AnimConstants.ResetKey);
    }
}
