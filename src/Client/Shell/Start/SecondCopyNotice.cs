namespace EmberAndOath.Client;

/// <summary>Says that the game is already open, then ends this copy.</summary>
public sealed class SecondCopyNotice : Component
{
    protected override void Start()
    {
        StartLayout.Build(SceneObject.Parent!).backgroundAnimController
            .PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        AlertViewController.Instance.Tell(LocKey.ERROR_ALREADY_OPEN, Desktop.Quit);
    }
}
