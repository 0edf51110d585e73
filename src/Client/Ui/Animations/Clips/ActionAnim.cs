namespace EmberAndOath.Client;

/// <summary>Does one thing when it begins or ends.</summary>
public abstract class ActionAnim : BaseAnim
{
    protected override void InitializeAnimation() { }
}

/// <summary>Only takes its time.</summary>
public sealed class WaitAnim : ActionAnim;
