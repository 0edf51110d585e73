namespace EmberAndOath.Client;

/// <summary>Lets nothing in a group be pressed any more once it goes, and again once it comes back.</summary>
public sealed class LeavingAnim : BaseAnim
{
    public required Group group;
    public required bool isLeaving;

    public LeavingAnim() => duration = 0;

    protected override void InitializeAnimation() => group.IsLeaving = isLeaving;

    protected override void Animate(float progress) => group.IsLeaving = isLeaving;
}
