namespace EmberAndOath.Client;

/// <summary>Only takes its time.</summary>
public sealed class WaitAnim : ActionAnim;
