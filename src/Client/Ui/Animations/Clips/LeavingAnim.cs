namespace EmberAndOath.Client;

/// <summary>Makes a group ignore touches while it disappears, and react to them again when it returns.</summary>
public sealed class LeavingAnim : BaseAnim
{
    public required Group group;
    public required bool isLeaving;

    public LeavingAnim() => duration = 0;

    protected override void InitializeAnimation() => group.IsLeaving = isLeaving;

    protected override void Animate(float progress) => group.IsLeaving = isLeaving;
}
