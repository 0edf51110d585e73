namespace EmberAndOath.Client;

/// <summary>Does nothing for its duration, so that the animation lasts longer.</summary>
public sealed class WaitAnim : ActionAnim;
