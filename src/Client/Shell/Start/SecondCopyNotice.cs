namespace EmberAndOath.Client;

/// <summary>Says that the game is already open, then ends this copy.</summary>
public sealed class SecondCopyNotice : Component
{
    protected override void Start()
    {
        StartView view = StartLayout.Build(SceneObject.Parent!);
        foreach (AnimController piece in new[] { view.backgroundAnimController, view.logoAnimController })
            piece.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        AlertViewController.Instance.Tell(LocKey.ERROR_ALREADY_OPEN, Desktop.Quit);
    }
}
