namespace EmberAndOath.Client;

/// <summary>Does one thing when it begins or ends.</summary>
public abstract class ActionAnim : BaseAnim
{
    protected override void InitializeAnimation() { }
}
