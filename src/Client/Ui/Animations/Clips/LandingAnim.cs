namespace EmberAndOath.Client;

/// <summary>
/// Grows an object slightly beyond its final size and back, which <see cref="ScaleAnim"/> can't do as it limits its curve.
/// </summary>
public sealed class LandingAnim : NumberAnim
{
    public Transform? targetTransform;
    public float fromScale, toScale = 1;

    public LandingAnim()
    {
        duration = Motion.NORMAL;
        curve = Motion.Landing;
    }

    protected override bool HasTarget => targetTransform != null;

    protected override float From => fromScale;

    protected override float To => toScale;

    protected override float Current
    {
        get => targetTransform!.LocalScale.X;
        set => targetTransform!.LocalScale = new System.Numerics.Vector3(value);
    }

    protected override float Ease(float progress) => curve.Evaluate(progress);
}
