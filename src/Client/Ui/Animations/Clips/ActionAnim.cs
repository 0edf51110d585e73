namespace EmberAndOath.Client;

/// <summary>A clip that does something once, when it begins or ends.</summary>
public abstract class ActionAnim : BaseAnim
{
    protected override void InitializeAnimation() { }
}
